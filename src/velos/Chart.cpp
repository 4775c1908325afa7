#include "velos/Chart.h"

#include "stage/Drawing.h"
#include "stage/Image.h"
#include "stage/Stage.h"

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
    // A long life has a wide chart, and phones refuse pictures that are too wide.
    constexpr double WIDEST = 4096;
    const double scale
        = std::min(std::max(2.0, std::ceil(Stage::instance().contentScale())), WIDEST / std::max(_width, 1.0));
    Drawing drawing;
    draw(drawing);
    _texture = Texture(drawing.paint(int(_width * scale), int(_height * scale), scale), scale);
    addChild(std::make_shared<Image>(_texture))->setTouchable(false);
    const auto alive = shared_from_this(); // the listener may drop it
    if (const auto call = std::exchange(_onComplete, nullptr))
        call(*this);
    onDrawComplete();
}
