#pragma once
#include "base/Constants.h"
#include "velos/BaseScroller.h"

class ScrollBar;
class SoftEnds;

// Scrolls a list or a chart: it follows the finger, flies on when thrown, and
// springs back from both ends.
class ScrollHandler : public BaseScroller {
public:
    // Where contents rest that are shorter than the window. Without an
    // alignment they can't be dragged.
    static constexpr const char* START = "start";
    static constexpr const char* END = "end";
    static constexpr const char* NONE = "none";

    ~ScrollHandler() override;

    // Again whenever the contents were replaced.
    void init(const std::string& direction, double widthOrHeight, double startPoint, DisplayObject& touchObject,
        DisplayObject& target, const std::string& align = NONE);
    void destroy() override;

    // Moves the end: below 0 leaves a margin behind the contents, above 0 cuts
    // some of them off.
    double endModifier() const { return _endModifier; }
    void setEndModifier(double modifier) { _endModifier = modifier; }
    // A list that runs downwards fades into it at both ends.
    void setPaper(uint32_t color) { _paper = color; }

    void scroll(); // back between the ends, after the contents changed
    void scrollTo(double position); // as far as the ends allow; a finger stops it
    void stop(); // at once, wherever it is

    void showScrollBar(); // the screen places it
    void hideScrollBar();
    ScrollBar* scrollBar() const { return _scrollBar.get(); }

protected:
    double endPoint() const override;
    void clearTween() override;
    void onTouch(TouchEvent& event) override;
    void onTouchStarted() override;
    void onTouchMoved(double distance) override;
    void onScroll() override;

private:
    void softenEnds(DisplayObject& list);
    void settle(double position, double seconds);
    void onFrame();
    void initScrollBar();
    void updateScrollBar();

    std::shared_ptr<ScrollBar> _scrollBar;
    std::shared_ptr<SoftEnds> _softEnds;
    uint32_t _paper = Constants::PAPER_COLOR;
    double _widthOrHeight = 0;
    double _endModifier = 0;
    std::string _align = NONE;
    bool _rebounce = false; // the fling will pass an end
};
