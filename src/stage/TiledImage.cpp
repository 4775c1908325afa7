#include "stage/TiledImage.h"

#include "stage/Painter.h"

TiledImage::TiledImage(const Texture& texture)
    : SizedObject(texture.width(), texture.height())
    , _texture(texture)
{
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
