#include "velos/BlinkEffect.h"

#include "stage/Stage.h"

BlinkEffect::~BlinkEffect()
{
    stop();
}

void BlinkEffect::init(DisplayObject& target)
{
    destroy();
    _target = target.weak_from_this();
    _frameRate = Stage::instance().frameRate();
    _frame = 1;
    play();
}

void BlinkEffect::play()
{
    if (const auto target = _target.lock())
        target->addEventListener(Event::ENTER_FRAME, this, &BlinkEffect::onFrame);
}

void BlinkEffect::stop()
{
    if (const auto target = _target.lock())
        target->removeEventListener(Event::ENTER_FRAME, this, &BlinkEffect::onFrame);
}

void BlinkEffect::destroy()
{
    stop();
    _target.reset();
}

void BlinkEffect::onFrame()
{
    if (++_frame > _frameRate)
        _frame = 1;
    if (const auto target = _target.lock())
        target->setVisible(_frame <= _frameRate / 2);
}
