#pragma once
#include "stage/Container.h"

// Darkens the screen and leaves one place bright. A tap there is told as TAPPED;
// if the hole is open, what lies beneath feels it too.
class TutorialCover : public Container {
public:
    static constexpr const char* TAPPED = "tapped";

    explicit TutorialCover(const Rectangle& hole, bool isOpen = false);
    const Rectangle& hole() const { return _hole; }

private:
    void watch();
    void onTouch(class TouchEvent& event);

    const Rectangle _hole;
    bool _isPressed = false; // since the hole is there
};
