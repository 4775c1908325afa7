#pragma once
#include "base/Timer.h"
#include "stage/Container.h"
#include "stage/Texture.h"

class Drawing;

// A chart is drawn once, on the frame after it was made, and then shown as one
// picture: another set of numbers needs a new chart.
class Chart : public Container {
public:
    static constexpr int BAR_WIDTH = 25;
    static constexpr int BAR_SPACING = 20; // behind each bar

    // Called once, as soon as there is a picture.
    void setOnComplete(std::function<void(Chart&)> call) { _onComplete = std::move(call); }
    const Texture& texture() const { return _texture; } // none before that

protected:
    Chart(double width, double height); // points

    virtual void plot(Drawing& drawing) const = 0;
    virtual void onDrawComplete() {} // the last thing that happens to it

private:
    void drawOnce();

    double _width, _height;
    Texture _texture;
    std::function<void(Chart&)> _onComplete;
    Timer _redraw;
};
