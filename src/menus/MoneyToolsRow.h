#pragma once
#include "stage/Container.h"

class TouchEvent;

// One of the Money Tools: what it is about, and the question that it answers.
class MoneyToolsRow : public Container {
public:
    static constexpr double HEIGHT = 48;

    MoneyToolsRow(const std::string& title, const std::string& question, const char* icon);

    Signal<> chosenSignal;

private:
    void onTouch(TouchEvent& event);
};
