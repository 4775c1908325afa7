#pragma once
#include "stage/Quad.h"
#include "velos/Popup.h"

#include <functional>

class Tween;
class TouchEvent;

// A scene that tells itself while the clock stands still. It is made of timed
// steps; each does what follows when it is done, and a new step takes the place
// of the one that runs, whose end then never comes. A tap has no patience: what
// is on its way arrives at once.
class CutScene : public Popup {
public:
    using Next = std::function<void()>;

    CutScene();
    ~CutScene() override;

    bool isFlow() const override { return true; }
    bool isLit() const { return _cover && !_cover->parent(); } // neither dark nor on the way there
    bool isDark() const; // there is hardly anything to see

    // While the player shares a moment with friends.
    void pauseScene();
    void resumeScene();

protected:
    void start(const Next& next, bool fades = true); // to black; at once and within the call if it doesn't fade
    void end(const Next& next); // uncovers the game again
    virtual void pause(double seconds, const Next& next);
    void fadeIn(const Next& next); // shows what was put on the stage meanwhile
    void fadeOut(const Next& next); // hides it behind black
    void follow(const std::shared_ptr<Tween>& tween); // a step of another kind, which has begun

    void addTouch(const Next& next, bool withLabel = true); // at the next tap
    void activateManualTouch(); // as if it had come
    void addContinueLabel();
    void removeContinueLabel();

    double _fadeTime = 2; // seconds

private:
    void run(DisplayObject& target, double alpha, double seconds, const Next& next);
    Quad& cover();
    void onTouch(TouchEvent& event);
    void hurry();

    std::shared_ptr<Tween> _step;
    Next _runFaster; // the same step
    int _numSteps = 0, _touchedStep = 0;
    std::shared_ptr<Quad> _fader, _cover;
    Next _onTap;
    bool _isPlaying = false;
};
