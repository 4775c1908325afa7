#include "world/FireworksArea.h"

#include "base/Random.h"
#include "stage/Image.h"
#include "velos/TweenUtils.h"
#include "velos/Velos.h"

#include <numbers>

namespace {

constexpr int MAX_FIREWORKS = 7, SPARKS = 12;
constexpr double SECONDS = 0.65, REACH = 45; // over before its turn comes again

}

FireworksArea::FireworksArea(double width, double height, double inset)
    : _width(width)
    , _height(height)
    , _inset(inset)
{
    setTouchable(false);
    for (int i = 0; i < MAX_FIREWORKS; ++i) {
        _bursts.push_back(std::make_shared<Container>());
        for (int spark = 0; spark < SPARKS; ++spark) {
            const auto image = _bursts.back()->addChild(std::make_shared<Image>(Velos::getTexture(Velos::SPARK)));
            image->setPivot(image->width() / 2, image->height() / 2);
        }
    }
}

void FireworksArea::start()
{
    constexpr double INTERVAL = 0.1;
    constexpr int UNTIL_STOPPED = 0;
    _timer.reset(INTERVAL, UNTIL_STOPPED);
    _timer.setOnTick([this] { burst(); });
    _timer.start();
}

void FireworksArea::stop()
{
    _timer.stop();
    removeChildren();
}

void FireworksArea::burst()
{
    constexpr std::array<uint32_t, 5> COLORS{0xFFD24A, 0xFF7A59, 0x7FD1FF, 0xB6F36B, 0xF3A6FF};
    Random& chance = Random::looks();
    const auto burst = addChild(_bursts[_next]);
    _next = (_next + 1) % _bursts.size();
    burst->setPosition(
        _inset + chance.between(0, int(_width - 2 * _inset)), _inset + chance.between(0, int(_height - 2 * _inset)));
    const uint32_t color = COLORS[std::size_t(chance.between(0, int(COLORS.size()) - 1))];
    for (int i = 0; i < SPARKS; ++i) {
        const double angle = 2 * std::numbers::pi * i / SPARKS;
        auto& spark = static_cast<Image&>(*burst->childAt(i));
        spark.setColor(color);
        spark.setPosition(0, 0);
        spark.setAlpha(1);
        TweenUtils::addTween(spark, REACH * std::cos(angle), REACH * std::sin(angle), SECONDS);
        TweenUtils::addAlphaTween(nullptr, spark, 0, SECONDS);
    }
}
