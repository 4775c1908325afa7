#include "app/Scene.h"

#include "app/MenuConfirmPopup.h"
#include "app/NewsTicker.h"
#include "app/Root.h"
#include "base/Settings.h"
#include "online/GoogleAnalytics.h"
#include "stage/Device.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "velos/InAppBrowser.h"

#include <utility>

namespace {

constexpr const char* NOT_YET = "This page isn't on the web yet.";

}

Scene::Scene(const std::string& className, const std::string& chapter)
{
    setName(className);
    addEventListener(Event::REMOVED_FROM_STAGE, this, &Scene::closePage);
    trackGaView(chapter);
}

std::shared_ptr<Quad> Scene::addBackground(double alpha)
{
    const auto background = addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0));
    background->setAlpha(alpha);
    return background;
}

void Scene::trackGaView(const std::string& chapter)
{
    std::string view = name();
    if (const auto word = view.find("Scene"); word != std::string::npos)
        view.erase(word, 5);
    GoogleAnalytics::trackView(view + chapter);
}

void Scene::openPage(const std::string& url, std::function<void(const std::string& lastUrl)> whenClosed)
{
    if (!isAddress(url)) {
        Root::confirmPopup().tell(NOT_YET, whileAlive(this, [whenClosed] { whenClosed(""); }));
    } else if (!_page) {
        const bool hadNews = Root::newsTicker().stage();
        Root::newsTicker().hide();
        _page = std::make_shared<InAppBrowser>(url, whileAlive(this, [this, hadNews, whenClosed] {
            const auto page = std::exchange(_page, nullptr);
            if (hadNews)
                Root::newsTicker().show();
            if (page)
                whenClosed(page->lastUrl());
        }));
        Stage::instance().addChild(_page);
    }
}

void Scene::askToOpen(const std::string& question, const std::string& url)
{
    if (isAddress(url))
        Root::confirmPopup().setData(question, [url] { Device::openAddress(url); });
    else
        Root::confirmPopup().tell(NOT_YET);
}

void Scene::closePage()
{
    if (const auto page = std::exchange(_page, nullptr))
        page->destroy();
}
