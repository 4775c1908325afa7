#include "flows/SharedFlow.h"

#include "events/SocialHandler.h"
#include "life/Outside.h"

#include <utility>

void SharedFlow::askToShare(const std::string& question)
{
    removeCloseButton();
    if (!SocialHandler::isSupported()) {
        addEventListener(Event::ENTER_FRAME, this, &SharedFlow::tellNobody); // once whoever opens the flow has done so
        return;
    }
    addPopup();
    addText(question, 15, 84, 18);
    addYesNoButtons();
}

void SharedFlow::tellNobody()
{
    removeEventListener(Event::ENTER_FRAME, this, &SharedFlow::tellNobody);
    onBack();
}

void SharedFlow::share(const char* step, const std::vector<std::string>& details, std::function<void()> whenShared)
{
    const auto tellOnce = [this, whenShared] {
        if (!std::exchange(_isDecided, true))
            whenShared();
    };
    SocialHandler::shareEvent(step, details, whileAlive(this, tellOnce));
}

void SharedFlow::keepToMyself(const char* step, const std::function<void()>& goOn)
{
    if (std::exchange(_isDecided, true))
        return;
    SocialHandler::rejectShare(step);
    goOn();
}

void SharedFlow::receive(int background, int npc, const std::string& eventId, std::function<void()> goOn)
{
    Outside::Scene scene;
    scene.background = background;
    scene.npc = npc;
    scene.eventId = eventId;
    scene.whenBlack = whileAlive(this, once(std::move(goOn)));
    Outside::instance().playScene(scene);
}
