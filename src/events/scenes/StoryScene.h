#pragma once
#include "app/CutScene.h"

#include <deque>

class EventPopup;
class EventViewData;

// A moment of the story. It is written down like a storyboard, and then shown:
//
//     scene->wait(1).picture(home).play("petDeath", pet).darken().uncover();
//     scene->show();
//
// It begins in the dark, and every picture comes out of it. After its last step
// the scene is over.
class StoryScene : public CutScene {
public:
    static constexpr double UNTIL_TAPPED = -1; // seconds

    void show() override;
    bool coversTopTray() const override; // with a picture that is a page
    void setFadeTime(double seconds) { _fadeTime = seconds; } // long ones are for farewells
    void beginInTheDark() { _fades = false; } // where the scene before has ended

    // Calls what it is given once it is done.
    using Step = std::function<void(const Next& next)>;
    StoryScene& step(Step step);
    StoryScene& then(const Next& what); // is done at once

    StoryScene& wait(double seconds);
    StoryScene& picture(const std::shared_ptr<DisplayObject>& picture); // in the place of the last one
    StoryScene& caption(const std::string& text, double seconds); // out of the dark, and back into it
    using Arrange = std::function<void(EventPopup& popup)>; // before it is shown
    StoryScene& play(const std::string& eventId, int data = 0, const Arrange& arrange = {});
    using Talk = std::shared_ptr<const EventViewData>;
    StoryScene& play(
        const std::function<Talk()>& getTalk, const Arrange& arrange = {}); // decided only then; it may be none
    // On foot, within the picture: to the right, or by less than nothing to the left.
    StoryScene& walk(const std::shared_ptr<DisplayObject>& person, double distance, double secondsAStep = 0.2);
    StoryScene& darken();
    StoryScene& uncover(const Next& whileDark = {}); // the game, which sounds as before

    // What is heard until then: the sound of a place, unless it is a quiet one; no music.
    StoryScene& listenTo(int background);
    StoryScene& stopMusic();
    StoryScene& silence(); // not even that

    static std::shared_ptr<DisplayObject> makeCaption(const std::string& text);

private:
    void goOn();
    void removePicture();

    std::deque<Step> _steps;
    std::shared_ptr<DisplayObject> _picture;
    std::string _soundBefore;
    bool _isMusicStopped = false;
    bool _fades = true;
};
