#include "velos/InAppBrowser.h"

#include "base/Log.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Button.h"
#include "stage/Device.h"
#include "stage/DeviceServices.h"
#include "stage/Http.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/StageWebHandler.h"

#include <utility>

namespace {

constexpr double BAR_HEIGHT = 35, BAR_Y = Stage::HEIGHT - BAR_HEIGHT;

}

InAppBrowser::InAppBrowser(const std::string& url, std::function<void()> onClose)
    : _onClose(std::move(onClose))
{
    const auto& makeWebView = DeviceServices::instance().makeWebView;
    if (Http::isWebAddress(url))
        _webView = makeWebView ? makeWebView() : nullptr;
    if (!_webView) {
        if (Http::isWebAddress(url))
            Device::openAddress(url);
        else
            logWarning("This is no web page: " + url);
        // The caller may not even hold this browser yet.
        _closing.reset(0);
        _closing.setOnComplete([this] { close(); });
        _closing.start();
        return;
    }

    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0));
    constexpr double MARGIN = 15, GAP = 50;
    const auto back = addButton(Textures::BROWSER_BACK), forward = addButton(Textures::BROWSER_BACK);
    const auto closeButton = addButton(Textures::BROWSER_CLOSE);
    back->setX(MARGIN);
    forward->setX(MARGIN + back->width() + GAP);
    forward->setPivotX(forward->width());
    forward->setScaleX(-1);
    closeButton->setX(Stage::WIDTH - MARGIN - closeButton->width());
    back->addEventListener(Event::TRIGGERED, this, [this](Event&) { _webView->back(); });
    forward->addEventListener(Event::TRIGGERED, this, [this](Event&) { _webView->forward(); });
    closeButton->addEventListener(Event::TRIGGERED, this, &InAppBrowser::close);

    const auto spinner
        = addChild(std::make_shared<Image>(AssetManager::instance().getTexture(Textures::BROWSER_SPINNER)));
    spinner->setPivot(spinner->width() / 2, spinner->height() / 2);
    spinner->setPosition(Stage::WIDTH / 2, BAR_Y + BAR_HEIGHT / 2);
    spinner->setTouchable(false);
    _handler = std::make_unique<StageWebHandler>(_webView, spinner, back, forward);

    fitPage();
    _webView->setOnStage(true);
    _webView->load(url);
    addEventListener(Event::ENTER_FRAME, this, &InAppBrowser::onFrame);
}

InAppBrowser::~InAppBrowser() = default;

std::shared_ptr<Button> InAppBrowser::addButton(const char* picture)
{
    const auto button = addChild(std::make_shared<Button>(AssetManager::instance().getTexture(picture)));
    button->setScaleWhenDown(1);
    button->setAlphaWhenDisabled(0.3);
    button->setY(BAR_Y + (BAR_HEIGHT - button->height()) / 2);
    return button;
}

void InAppBrowser::fitPage()
{
    Rectangle page = Stage::instance().viewport();
    page.height *= BAR_Y / Stage::HEIGHT;
    if (std::exchange(_page, page) != page)
        _webView->setViewPort(page);
}

// The page is the system's own and lies over all that we draw.
void InAppBrowser::onFrame()
{
    if (!_webView)
        return;
    fitPage();
    const DisplayObject* top = Stage::instance().Container::hitTest({Stage::WIDTH / 2, BAR_Y / 2});
    _webView->setOnStage(top && contains(*top));
}

void InAppBrowser::close()
{
    _closing.destroy();
    removeFromParent();
    _handler.reset();
    if (const auto webView = std::exchange(_webView, nullptr)) {
        _lastUrl = webView->location();
        webView->setOnStage(false);
    }
    if (const auto call = std::exchange(_onClose, nullptr))
        call();
}

void InAppBrowser::destroy()
{
    close();
}
