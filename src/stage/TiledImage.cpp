#include "stage/TiledImage.h"

#include "stage/Painter.h"

TiledImage::TiledImage(const Texture& texture)
    : _texture(texture)
    , _width(texture.width())
    , _height(texture.height())
{
}

double TiledImage::width() const
{
    return _width * std::abs(scaleX());
}

double TiledImage::height() const
{
    return _height * std::abs(scaleY());
}

void TiledImage::setWidth(double width)
{
    _width = scaleX() != 0 ? width / std::abs(scaleX()) : width;
}

void TiledImage::setHeight(double height)
{
    _height = scaleY() != 0 ? height / std::abs(scaleY()) : height;
}

void TiledImage::draw(Painter& painter)
{
    if (!_texture)
        return;
    for (double y = 0; y < _height; y += _texture.height()) {
        for (double x = 0; x < _width; x += _texture.width()) {
            const Rectangle tile{
                0, 0, std::min(_texture.width(), _width - x), std::min(_texture.height(), _height - y)};
            painter.picture(_texture.region(tile), {x, y, tile.width, tile.height});
        }
    }
}
