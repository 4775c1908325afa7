#include "app/CutScene.h"

#include "stage/Fonts.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/RoundedQuad.h"
#include "velos/TweenUtils.h"

#include <utility>

namespace {

constexpr const char* CONTINUE_QUAD = "continueQuad";
constexpr const char* CONTINUE_LABEL = "continueLabel";

}

// The fader takes every touch on the stage, also while it can't be seen.
CutScene::CutScene()
    : _fader(addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0)))
{
    _fader->setAlpha(0);
    addEventListener(TouchEvent::TOUCH, this, &CutScene::onTouch);
}

CutScene::~CutScene()
{
    TweenUtils::clearTween(_step);
}

bool CutScene::isDark() const
{
    const Quad& curtain = _cover ? *_cover : *_fader;
    return curtain.parent() && curtain.alpha() > 0.5;
}

void CutScene::run(DisplayObject& target, double alpha, double seconds, const Next& next)
{
    constexpr double AT_ONCE = 0.2;
    ++_numSteps;
    _step = TweenUtils::addAlphaTween(_step, target, alpha, seconds, next);
    _runFaster = [=, this, &target] {
        run(target, alpha, AT_ONCE, next);
        _runFaster = nullptr; // a second tap can't
    };
}

void CutScene::follow(const std::shared_ptr<Tween>& tween)
{
    ++_numSteps;
    TweenUtils::clearTween(std::exchange(_step, tween));
    _runFaster = [tween] { tween->advance(INFINITY); };
}

void CutScene::hurry()
{
    const Next faster = std::exchange(_runFaster, nullptr);
    if (!faster || !AnimationClock::instance().contains(_step.get()))
        return;
    faster();
}

void CutScene::pauseScene()
{
    if (!_isPlaying)
        return;
    _isPlaying = false;
    TweenUtils::clearTween(_step);
}

void CutScene::resumeScene()
{
    if (_isPlaying)
        return;
    _isPlaying = true;
    if (_step && !_step->isComplete())
        AnimationClock::instance().add(_step);
}

void CutScene::start(const Next& next, bool fades)
{
    _isPlaying = true;
    if (fades) {
        run(*_fader, 1, _fadeTime, next);
        return;
    }
    _fader->setAlpha(1);
    if (next)
        next();
}

void CutScene::end(const Next& next)
{
    run(*this, 0, _fadeTime, next);
}

void CutScene::pause(double seconds, const Next& next)
{
    run(*_fader, _fader->alpha(), seconds, next);
}

void CutScene::fadeIn(const Next& next)
{
    cover().setAlpha(1);
    run(*_cover, 0, _fadeTime, [this, next] {
        _cover->removeFromParent();
        if (next)
            next();
    });
}

void CutScene::fadeOut(const Next& next)
{
    cover().setAlpha(0);
    run(*_cover, 1, _fadeTime, next);
}

Quad& CutScene::cover()
{
    if (!_cover) {
        _cover = std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0);
        _cover->setTouchable(false);
    }
    return *addChild(_cover);
}

void CutScene::addTouch(const Next& next, bool withLabel)
{
    if (withLabel)
        addContinueLabel();
    _onTap = next;
    ++_numSteps;
}

// A tap means what was there when it began, not what it has led to.
void CutScene::onTouch(TouchEvent& event)
{
    if (event.touch().phase == Touch::BEGAN)
        _touchedStep = _numSteps;
    if (event.touch().phase == Touch::ENDED && _touchedStep == _numSteps)
        _onTap ? activateManualTouch() : hurry();
}

void CutScene::activateManualTouch()
{
    removeContinueLabel();
    if (const Next next = std::exchange(_onTap, nullptr))
        next();
}

void CutScene::addContinueLabel()
{
    constexpr double WIDTH = 90, HEIGHT = 20, ROUNDING = 8, MARGIN = 5;
    const auto place = [&](DisplayObject& object, const char* name) {
        object.setName(name);
        object.setTouchable(false);
        object.setPosition(Stage::WIDTH - WIDTH - MARGIN, Stage::HEIGHT - HEIGHT - MARGIN);
    };
    removeContinueLabel();
    const auto quad = addChild(std::make_shared<RoundedQuad>(WIDTH, HEIGHT, ROUNDING));
    quad->setAlpha(0.7);
    place(*quad, CONTINUE_QUAD);
    place(*addChild(std::make_shared<TextField>(WIDTH, HEIGHT, "Continue", Fonts::POETSEN, 18, 0x1A1A1A)),
        CONTINUE_LABEL);
}

void CutScene::removeContinueLabel()
{
    for (const char* name : {CONTINUE_QUAD, CONTINUE_LABEL}) {
        if (DisplayObject* part = childByName(name))
            part->removeFromParent();
    }
}
