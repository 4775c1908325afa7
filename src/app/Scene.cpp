#include "app/Scene.h"

#include "online/GoogleAnalytics.h"
#include "stage/Quad.h"
#include "stage/Stage.h"

Scene::Scene(const std::string& className, const std::string& chapter)
{
    setName(className);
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
