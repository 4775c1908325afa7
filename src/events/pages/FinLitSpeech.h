#pragma once
#include "stage/Container.h"

class TextField;

// What one adviser has to say, a page a tap. The rest of the screen is darkened
// until it is said.
class FinLitSpeech : public Container {
public:
    FinLitSpeech();

    void showAdvice(const std::vector<std::string>& pages);
    void hide() { setVisible(false); }
    void moveTip(double x); // over whom it hangs, on the stage

private:
    void showPage(std::size_t page);
    void onTouch(class TouchEvent& event);

    std::shared_ptr<DisplayObject> _tip, _arrow;
    std::shared_ptr<TextField> _text;
    std::vector<std::string> _pages;
    std::size_t _page = 0;
};
