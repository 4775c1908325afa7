#pragma once
#include "stage/DisplayObject.h"
#include "stage/Texture.h"

// Repeats a picture over its width and height; the last ones are cut.
class TiledImage : public DisplayObject {
public:
    explicit TiledImage(const Texture& texture);

    const Texture& texture() const { return _texture; }
    double width() const override;
    double height() const override;
    void setWidth(double width) override;
    void setHeight(double height) override;

    Rectangle localBounds() const override { return {0, 0, _width, _height}; }

protected:
    void draw(Painter& painter) override;

private:
    Texture _texture;
    double _width, _height;
};
