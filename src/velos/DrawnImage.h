#pragma once
#include "stage/Image.h"

// A shape that is drawn as sharp as the window allows, and anew when the window
// gets another size.
class DrawnImage : public Image {
public:
    // Pixels a point for a drawing of this size: those of the window, or less
    // where a picture would get too large for a phone.
    static double textureScale(double width, double height);

protected:
    DrawnImage();

    virtual Texture paint() const = 0;
    void repaint(double width, double height); // once it is made, and after each change
    void draw(Painter& painter) override;

private:
    double _windowScale = 0;
};
