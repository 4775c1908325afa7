#include "velos/FlashEffect.h"

#include "velos/FilterUtils.h"

FlashEffect::~FlashEffect()
{
    stop();
}

void FlashEffect::init(DisplayObject& target, int framesPerCycle, double brightness, int count, uint32_t color)
{
    stop();
    _target = target.weak_from_this();
    _filter = FilterUtils::brighten(brightness, int(color));
    _framesPerCycle = framesPerCycle;
    _count = count;
    _frame = 1;
    _flashes = 0;
    play();
}

void FlashEffect::play()
{
    const auto target = _target.lock();
    if (_isPlaying || !target)
        return;
    _isPlaying = true;
    target->addEventListener(Event::ENTER_FRAME, this, &FlashEffect::onFrame);
}

void FlashEffect::stop()
{
    const auto target = _target.lock();
    if (_isPlaying && target) {
        target->removeEventListener(Event::ENTER_FRAME, this, &FlashEffect::onFrame);
        target->setFilter(nullptr);
    }
    _isPlaying = false;
}

void FlashEffect::destroy()
{
    stop();
    _target.reset();
    _onComplete = nullptr;
}

void FlashEffect::onFrame()
{
    const auto target = _target.lock();
    if (++_frame > _framesPerCycle)
        _frame = 1;
    if (_frame <= _framesPerCycle / 2.0) {
        if (!target->filter())
            target->setFilter(_filter);
    } else if (target->filter()) {
        target->setFilter(nullptr);
        ++_flashes;
    }
    if (_count == 0 || _flashes < _count)
        return;
    stop();
    if (const auto call = _onComplete)
        call();
}
