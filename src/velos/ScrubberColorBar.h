#pragma once
#include "stage/Container.h"

// One of the three zones of a bar: modest, usual, lavish.
class ScrubberColorBar : public Container {
public:
    // The fraction is its share of the whole bar.
    ScrubberColorBar(double fraction, int zone, const std::string& title = {});

    double barWidth() const { return _barWidth; }
    double clipWidth() const { return _clipWidth; }
    const std::string& text() const { return _title; }

private:
    double _barWidth, _clipWidth;
    std::string _title;
};
