#pragma once
#include "velos/Slider.h"

// The game's slider, for nearly every amount that the player chooses: it writes
// "$250,000" or "5%", can keep to a few allowed amounts, and clicks when it is
// let go.
class Scrubber : public Slider {
public:
    // The shift moves the labels of both ends inwards.
    Scrubber(int min, int max, int step, int value, double fontSize = 16, int shift = 0);
    // With a picture of what is paid as its knob.
    Scrubber(const std::string& knob, int min, int max, int step, int value);

    void init(int min, int max, int step, int value) override;

    void setPrefix(const std::string& prefix);
    void setSuffix(const std::string& suffix, bool isPlural = false); // a plural loses its last letter for 1
    bool showValuesWithCommas() const { return _isToShowValuesWithCommas; }
    void setShowValuesWithCommas(bool withCommas);
    void setHideValueLabel(bool hidden);
    void setHideEndLabels(bool hidden);
    int shift() const { return _shift; }
    void setShift(int shift);

    // The only numbers that can be chosen; the nearest one is, of two the lower.
    void resetLimit() { _limit.clear(); }
    void addLimit(const std::vector<int>& numbers);

protected:
    Scrubber(const Skin& skin, int min, int max, int step, int value, int shift);
    static Skin gameSkin(const std::string& bar, const std::string& knob, double fontSize = 16);

    void updateSlider() override;
    void formatLabel(TextField& label, int number) override;
    void formatLabels();
    void writeLabel(TextField& label, double number);
    virtual std::string getSuffix(double number) const;
    void onTouch(TouchEvent& event) override;

private:
    bool _isToShowValuesWithCommas = false;
    std::string _prefix, _suffix;
    bool _isSuffixPlural = false;
    std::vector<int> _limit; // the lowest first
    int _shift = 0;
};
