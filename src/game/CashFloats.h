#pragma once
#include <array>
#include <memory>

class AngelEffect;

// "+$1,200": what comes in and goes out floats up from the cash and away. Amounts
// of one kind that come close together add up; a loss waits for a gain to clear
// off, and what was taken from the savings waits for both. A scene takes those that
// rise in it along into the dark; what is paid there is seen after it.
class CashFloats {
public:
    CashFloats(double x, double bottom); // where they begin on the stage
    ~CashFloats();

    void change(int amount); // of the cash
    void usedSavings(int amount);
    void update(); // once a frame: whoever has waited long enough starts

private:
    enum Kind { GAIN, LOSS, SAVINGS, KINDS };
    struct Float {
        std::unique_ptr<AngelEffect> label;
        int amount = 0;
        bool isWaiting = false;

        bool isRising() const;
    };

    void add(Kind kind, int amount, bool isAddedUp);
    bool mustWait(Kind kind) const;
    void start(Kind kind);

    const double _x, _bottom;
    std::array<Float, KINDS> _floats;
    bool _isCovered = false; // by the page of a decision or a scene
    bool _hadGain = false;
    bool _isLossNew = true; // it doesn't add to one from before the last gain
};
