#include "events/scenes/StoryScene.h"

#include "base/Log.h"
#include "events/pages/EventPopup.h"
#include "events/scenes/Tableau.h"
#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/clock/GameTimeline.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"
#include "world/Background.h"

#include <utility>

void StoryScene::show()
{
    CutScene::show();
    _soundBefore = SoundManager::ambientName();
    start([this] { goOn(); }, _fades);
}

bool StoryScene::coversTopTray() const
{
    const auto* page = dynamic_cast<const PopupPersist*>(_picture.get());
    return page && page->coversTopTray();
}

void StoryScene::goOn()
{
    if (_steps.empty()) {
        hide();
        return;
    }
    const Step step = std::move(_steps.front());
    _steps.pop_front();
    step(whileAlive(this, [this] { goOn(); }));
}

StoryScene& StoryScene::step(Step step)
{
    _steps.push_back(std::move(step));
    return *this;
}

StoryScene& StoryScene::then(const Next& what)
{
    return step([what](const Next& next) {
        if (what)
            what();
        next();
    });
}

StoryScene& StoryScene::wait(double seconds)
{
    return step([this, seconds](const Next& next) { seconds == UNTIL_TAPPED ? addTouch(next) : pause(seconds, next); });
}

StoryScene& StoryScene::picture(const std::shared_ptr<DisplayObject>& picture)
{
    return step([this, picture](const Next& next) {
        removePicture();
        _picture = addChild(picture);
        fadeIn(next);
    });
}

void StoryScene::removePicture()
{
    if (const auto picture = std::exchange(_picture, nullptr))
        picture->removeFromParent();
}

StoryScene& StoryScene::caption(const std::string& text, double seconds)
{
    return picture(makeCaption(text)).wait(seconds).darken();
}

std::shared_ptr<DisplayObject> StoryScene::makeCaption(const std::string& text)
{
    constexpr double MARGIN = 25, SIZE = 44;
    const auto caption = makeText(text, Stage::WIDTH - 2 * MARGIN, Stage::HEIGHT - 2 * MARGIN, SIZE, 0xFFFFFF);
    caption->setPosition(MARGIN, MARGIN);
    return caption;
}

StoryScene& StoryScene::play(const std::string& eventId, int data, const Arrange& arrange)
{
    const auto getTalk = [eventId, data]() -> Talk {
        Talk talk = life().chapter().getEventViewData(eventId, data);
        if (!talk)
            logWarning("Scene: there is no event \"" + eventId + "\"");
        return talk;
    };
    return play(getTalk, arrange);
}

StoryScene& StoryScene::play(const std::function<Talk()>& getTalk, const Arrange& arrange)
{
    return step([this, getTalk, arrange](const Next& next) {
        const Talk talk = getTalk();
        if (!talk)
            return next();
        const auto popup = std::make_shared<EventPopup>(talk);
        popup->closedSignal().addOnce(this, next);
        if (arrange)
            arrange(*popup);
        popup->show();
    });
}

StoryScene& StoryScene::walk(const std::shared_ptr<DisplayObject>& person, double distance, double secondsAStep)
{
    return step([=, this](const Next& next) { follow(Tableau::walk(*person, distance, secondsAStep, next)); });
}

StoryScene& StoryScene::darken()
{
    return step([this](const Next& next) { fadeOut(next); });
}

// The scene that `whileDark` may begin has its own sounds already when this one
// fades away beneath it.
StoryScene& StoryScene::uncover(const Next& whileDark)
{
    return step([this, whileDark](const Next& next) {
        SoundManager::playAmbient(_soundBefore);
        if (_isMusicStopped)
            life().gameTimeline().startChapterBgm();
        if (whileDark)
            whileDark();
        removePicture();
        end(next);
    });
}

StoryScene& StoryScene::listenTo(int background)
{
    return then([background] {
        if (const std::string sound = Background::getBackgroundAmbientName(background); !sound.empty())
            SoundManager::playAmbient(sound);
    });
}

StoryScene& StoryScene::stopMusic()
{
    _isMusicStopped = true;
    return then([] { SoundManager::stopBgm(); });
}

StoryScene& StoryScene::silence()
{
    return stopMusic().then([] { SoundManager::stopAmbient(); });
}
