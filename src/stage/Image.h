#pragma once
#include "stage/Quad.h"
#include "stage/Texture.h"

// A picture; its colour tints it.
class Image : public Quad {
public:
    explicit Image(Texture texture);

    const Texture& texture() const { return _texture; }
    void setTexture(Texture texture); // in the same frame
    void readjustSize(); // takes the size of its texture

protected:
    void draw(Painter& painter) override;

private:
    Texture _texture;
};
