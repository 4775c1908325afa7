#pragma once
#include "stage/Container.h"

class TextField;

// A small dark badge with a number: how many thoughts the player has time for.
class Counter : public Container {
public:
    explicit Counter(double width = 15, double height = 15);

    void update(int value);
    int value() const { return _value; }

private:
    std::shared_ptr<TextField> _text;
    int _value = 0;
};
