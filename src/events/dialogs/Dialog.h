#pragma once
#include "stage/Container.h"

#include <functional>

class TextField;
class VeloButton;

// A framed question in the middle of the screen: its words, and below them what
// the player can answer.
class Dialog : public Container {
public:
    // The frame is one of ScaledSprites. A text that is longer than its lines is
    // written smaller.
    Dialog(const char* frame, const std::string& text, int lines);

    // The advice bar comes down over the top of the screen.
    void makeRoomForAdvice();
    // Darkens everything beneath it, and keeps the finger off.
    void coverTheRest();

protected:
    static constexpr double PADDING = 18, GAP = 10, PADDING_BOTTOM = 30;
    static constexpr double FONT_SIZE = 18;

    using Answer = std::function<void()>;
    VeloButton& addButton(const char* picture, Answer answer); // in the middle
    void addPair(const char* positive, Answer whenYes, const char* negative, Answer whenNo);

    double center() const;
    double bottomOfText() const;
    double topOfButtons() const;

    std::shared_ptr<DisplayObject> _frame;
    std::shared_ptr<TextField> _text;
    double _buttonLift = 0; // higher than usual, over the tail of a bubble
    std::shared_ptr<VeloButton> _positive; // the button that leads on
};
