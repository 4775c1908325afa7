#include "velos/Chart.h"

#include "stage/Drawing.h"
#include "stage/Image.h"

#include <utility>

Chart::Chart(double width, double height)
    : _width(width)
    , _height(height)
    , _redraw(0)
{
    _redraw.setOnComplete([this] { drawOnce(); });
    _redraw.start();
}

void Chart::drawOnce()
{
    constexpr double WIDEST = 4096; // for a year and a half of bars
    Drawing drawing;
    plot(drawing);
    _texture = drawing.texture(_width, _height, WIDEST);
    addChild(std::make_shared<Image>(_texture))->setTouchable(false);
    const auto alive = shared_from_this(); // the listener may drop it
    if (const auto call = std::exchange(_onComplete, nullptr))
        call(*this);
    onDrawComplete();
}
