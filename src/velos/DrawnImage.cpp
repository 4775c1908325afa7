#include "velos/DrawnImage.h"

#include "stage/Stage.h"

DrawnImage::DrawnImage()
    : Image({})
{
}

double DrawnImage::textureScale(double width, double height)
{
    constexpr double LARGEST = 2048, STEP = 0.1;
    double scale = Stage::instance().contentScale();
    while (std::max(width, height) * scale > LARGEST && scale > STEP)
        scale -= STEP;
    return scale;
}

void DrawnImage::repaint(double width, double height)
{
    setSize(width, height);
    _windowScale = Stage::instance().contentScale();
    setTexture(paint());
}

void DrawnImage::draw(Painter& painter)
{
    if (_windowScale != Stage::instance().contentScale())
        repaint(localBounds().width, localBounds().height);
    Image::draw(painter);
}
