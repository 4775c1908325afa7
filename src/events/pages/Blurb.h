#pragma once
#include "base/Timer.h"
#include "stage/Container.h"

class Quad;
class RoundedQuad;
class TextField;

// A dark bubble that explains a word. The next touch, wherever it is, closes it.
class Blurb : public Container {
public:
    explicit Blurb(uint32_t color = 0x502B23, double maxWidth = 160);

    void setText(const std::string& text); // an empty one closes it

    // Above that thing, or below it where the screen ends. What nobody has asked for
    // leaves by itself.
    void explain(const DisplayObject& thing, const std::string& text, double seconds = 0);
    // Beside that row and pointing at it: what stands round it can still be read. Of
    // the rows that the page has there, it hides some, but cuts none.
    void explainBeside(const DisplayObject& row, const std::string& text, double seconds = 0);
    // In the place of that thing, which waits meanwhile.
    void replace(const DisplayObject& thing, const std::string& text, double seconds);

private:
    void write(const std::string& text, double maxWidth);
    void widen(double width, double height); // the words stay in the middle of its height
    void open(Point corner, double seconds); // of the screen

    const double _maxWidth;
    std::shared_ptr<Quad> _tip;
    std::shared_ptr<RoundedQuad> _panel;
    std::shared_ptr<TextField> _text;
    Timer _timer;
};
