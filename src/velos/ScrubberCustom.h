#pragma once
#include "velos/Scrubber.h"

class ScrubberColorBar;

// A scrubber over three coloured zones: how much the player spends on food or a
// wedding also says what kind of food or wedding it is.
class ScrubberCustom : public Scrubber {
public:
    static constexpr int ORANGE = 0;
    static constexpr int GREEN = 1;
    static constexpr int PINK = 2;

    // The points are the highest numbers of the first two zones.
    ScrubberCustom(const Texture& knob, int min, int point1, int point2, int max, int step, int value,
        double fontSize = 16, int shift = 0, const std::string& title1 = {}, const std::string& title2 = {},
        const std::string& title3 = {});

    int min() const { return _min; }
    int max() const { return _max; }
    int point1() const { return _point1; }
    int point2() const { return _point2; }
    const std::string& title1() const;
    const std::string& title2() const;
    const std::string& title3() const;
    int barWidth() const; // with its frame, as it is drawn
    int getCurrentPartition() const;

private:
    int _point1, _point2;
    std::shared_ptr<ScrubberColorBar> _scrubberOrange, _scrubberGreen, _scrubberPink;
};
