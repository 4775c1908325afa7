#include "world/Avatar.h"

#include "base/Constants.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/MovieClip.h"
#include "stage/Touch.h"
#include "velos/Counter.h"
#include "velos/Parts.h"
#include "velos/TouchUtils.h"

namespace {

std::shared_ptr<MovieClip> clipOf(const char* pictures, double framesPerSecond)
{
    const auto clip = std::make_shared<MovieClip>(AssetManager::instance().getTextures(pictures), framesPerSecond);
    clip->setVisible(false);
    return clip;
}

// One that shows already goes on, and isn't begun anew.
void play(const std::shared_ptr<MovieClip>& clip)
{
    if (clip->visible())
        return;
    clip->setVisible(true);
    clip->play();
    AnimationClock::instance().add(clip);
}

void stop(const std::shared_ptr<MovieClip>& clip)
{
    if (!clip->visible())
        return;
    clip->setVisible(false);
    clip->stop();
    AnimationClock::instance().remove(clip.get());
}

}

Avatar::Avatar()
{
    constexpr double BUBBLE_SPEED = 3, BUBBLE_INSET = 25, ICON_INSET = 20, ICON_TOP = 5, COUNTER_MARGIN = 7;
    update();
    const double right = _figure->x() + _figure->width(), top = _figure->y();
    _thoughtBubble = addChild(clipOf(Textures::THOUGHT_BUBBLE, BUBBLE_SPEED));
    _thoughtBubble->setAlpha(0.5);
    _thoughtBubble->setPosition(right - BUBBLE_INSET, top);
    _counter = addChild(std::make_shared<Counter>());
    _counter->setAlpha(0.9);
    _counter->setPosition(_thoughtBubble->x() + _thoughtBubble->width() - COUNTER_MARGIN - _counter->width(),
        top + _thoughtBubble->height() - COUNTER_MARGIN - _counter->height());
    _sickIcon = addChild(makePicture(Textures::ICON_SICK));
    _sickIcon->setScale(0.5);
    _sickIcon->setAlpha(0.6);
    _overtimeIcon = addChild(makePicture(Textures::ICON_OVERTIME));
    for (const auto& icon : {_sickIcon, _overtimeIcon})
        icon->setPosition(right - ICON_INSET, top + ICON_TOP);
    setState(NON);
}

// The clock would hold a clip that moves, and all pictures of its atlas.
Avatar::~Avatar()
{
    idle();
    stop(_thoughtBubble);
}

void Avatar::init()
{
    life().player().onStateChangedSignal.add(this, [this](int) { followPlayer(); });
    life().thoughts().thoughtsChangedSignal.add(this, &Avatar::onThoughtsChanged);
    addEventListener(TouchEvent::TOUCH, this, &Avatar::onTouch);
}

void Avatar::deinit()
{
    life().player().onStateChangedSignal.removeAll(this);
    life().thoughts().thoughtsChangedSignal.removeAll(this);
    removeEventListener(TouchEvent::TOUCH, this, &Avatar::onTouch);
}

void Avatar::update()
{
    constexpr double STEPS = 10; // frames a second
    const bool isWalking = _walk && _walk->visible();
    unload();
    _figure = addChildAt(makePicture(Textures::avatarIdle()), 0);
    _figure->setPosition(Constants::AVATAR_POS_X, Constants::AVATAR_GROUND - _figure->height());
    _walk = addChildAt(clipOf(Textures::AVATAR_WALK, STEPS), 0);
    _walk->setScale(_figure->height() / _walk->height());
    _walk->setPosition(_figure->x() + (_figure->width() - _walk->width()) / 2, _figure->y());
    setSad(_isSad);
    if (isWalking)
        walk();
}

void Avatar::unload()
{
    if (!_figure)
        return;
    idle();
    _figure->removeFromParent();
    _walk->removeFromParent();
    _figure.reset();
    _walk.reset();
}

void Avatar::idle()
{
    if (!_figure)
        return; // its new pictures are on their way
    _figure->setVisible(true);
    stop(_walk);
}

void Avatar::walk()
{
    if (!_figure)
        return;
    _figure->setVisible(false);
    play(_walk);
}

void Avatar::setState(State state)
{
    _state = state;
    const int turns = life().thoughts().turnsLeft();
    state == THOUGHTS ? play(_thoughtBubble) : stop(_thoughtBubble);
    _counter->update(turns);
    _counter->setVisible(state == THOUGHTS && turns > 1);
    _sickIcon->setVisible(state == SICK);
    _overtimeIcon->setVisible(state == OVERTIME);
    setTouchable(state == THOUGHTS);
}

void Avatar::onShowEvent()
{
    setState(NON);
}

void Avatar::onHideEvent()
{
    followPlayer();
}

void Avatar::setSad(bool isSad)
{
    _isSad = isSad;
    if (!_figure)
        return;
    AssetManager& assets = AssetManager::instance();
    _figure->setTexture(assets.getTexture(isSad ? Textures::avatarSad() : Textures::avatarIdle()));
    _walk->setFrames(assets.getTextures(isSad ? Textures::AVATAR_SAD_WALK : Textures::AVATAR_WALK));
}

void Avatar::followPlayer()
{
    switch (life().player().state()) {
    case Player::STATE_SICK: return setState(SICK);
    case Player::STATE_OVERTIME: return setState(OVERTIME);
    case Player::STATE_NORMAL: return setState(life().thoughts().getThoughts().empty() ? NON : THOUGHTS);
    default: return setState(NON);
    }
}

void Avatar::onThoughtsChanged()
{
    if (_state == THOUGHTS && life().thoughts().getThoughts().empty())
        setState(NON);
}

void Avatar::onTouch(TouchEvent& event)
{
    if (TouchUtils::checkTouchEnded(event, *this))
        touchedSignal.dispatch();
}
