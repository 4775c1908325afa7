#include "velos/ScrubberCustom.h"

#include "base/Constants.h"
#include "base/Money.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "velos/ScrubberColorBar.h"

namespace {

Texture picture(const char* name)
{
    return AssetManager::instance().getTexture(name);
}

}

ScrubberCustom::ScrubberCustom(const Texture& knob, int min, int point1, int point2, int max, int step, int value,
    double fontSize, int shift, const std::string& title1, const std::string& title2, const std::string& title3)
    : Scrubber({picture(Textures::SCRUBBER_BAR_BG), knob, Fonts::POETSEN, fontSize, Constants::SUBTITLE_FONT_COLOR,
                   picture(Textures::SCRUBBER_BAR_ORANGE).width()},
        min, max, step, value, shift)
    , _point1(point1)
    , _point2(point2)
{
    const auto share = [&](int from, int to) {
        return max <= min ? 0 : std::clamp((double(to) - from) / (double(max) - min), 0.0, 1.0);
    };
    _scrubberOrange = std::make_shared<ScrubberColorBar>(share(min, point1), ORANGE, title1);
    _scrubberGreen = std::make_shared<ScrubberColorBar>(share(point1, point2), GREEN, title2);
    _scrubberPink = std::make_shared<ScrubberColorBar>(share(point2, max), PINK, title3);

    const double frame = (_bg->width() - _bgWidth) / 2;
    _circle->setPivotX(_circle->pivotX() - frame);
    double x = frame;
    for (const auto& zone : {_scrubberOrange, _scrubberGreen, _scrubberPink}) {
        addChildAt(zone, childIndex(*_circle));
        zone->setPosition(x, (_bg->height() - zone->clipRect()->height) / 2);
        zone->setTouchable(false);
        x += zone->clipWidth();
    }
    setHideValueLabel(true);
}

const std::string& ScrubberCustom::title1() const
{
    return _scrubberOrange->text();
}

const std::string& ScrubberCustom::title2() const
{
    return _scrubberGreen->text();
}

const std::string& ScrubberCustom::title3() const
{
    return _scrubberPink->text();
}

int ScrubberCustom::barWidth() const
{
    return clampToInt(_bg->width() * scaleX());
}

int ScrubberCustom::getCurrentPartition() const
{
    if (_min <= value() && value() <= _point1)
        return ORANGE;
    return _point1 < value() && value() <= _point2 ? GREEN : PINK;
}
