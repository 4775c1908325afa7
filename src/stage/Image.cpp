#include "stage/Image.h"

#include "stage/Painter.h"

Image::Image(Texture texture)
    : Quad(texture.width(), texture.height())
    , _texture(std::move(texture))
{
}

void Image::setTexture(Texture texture)
{
    _texture = std::move(texture);
}

void Image::readjustSize()
{
    setSize(_texture.width(), _texture.height());
}

void Image::draw(Painter& painter)
{
    painter.picture(_texture, localBounds(), _colors, _alphas);
}
