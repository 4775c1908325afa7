#pragma once
#include "base/Date.h"
#include "velos/Popup.h"

#include <optional>

class DatePicker;
class FigureSlider;
class StageNativeText;
class ToggleButton;

// Something to do before one is old: when, for how much, and how often.
struct LifeDream {
    std::string title;
    std::optional<Date> date; // none before the player has thought about it
    int cost = 0;
    bool isRecurring = false;
    int months = 1; // from one time to the next
};

// Asks what a dream takes. OK writes it down.
class LifeDreamPopup : public Popup {
public:
    explicit LifeDreamPopup(LifeDream& dream);

private:
    void addDate();
    void addCost();
    void addInterval();
    void onOk();

    LifeDream& _dream;
    const std::shared_ptr<Container> _paper;
    std::shared_ptr<DatePicker> _date;
    std::shared_ptr<StageNativeText> _cost;
    std::shared_ptr<ToggleButton> _recurs;
    std::shared_ptr<FigureSlider> _months;
};
