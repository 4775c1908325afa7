#pragma once
#include "stage/SizedObject.h"
#include "stage/Texture.h"

// Repeats a picture over its width and height; the last ones are cut.
class TiledImage : public SizedObject {
public:
    explicit TiledImage(const Texture& texture);

    const Texture& texture() const { return _texture; }

protected:
    void draw(Painter& painter) override;

private:
    Texture _texture;
};
