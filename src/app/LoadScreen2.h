#pragma once
#include "stage/Container.h"

class MovieClip;
class ProgressBar;

// Lies over everything while pictures are loaded or a server is asked, and
// takes every touch.
class LoadScreen2 : public Container {
public:
    static LoadScreen2& instance();

    void show();
    void hide();
    void setProgressRatio(double ratio);
    void showSpinner(); // without the bar: nobody knows how long it takes
    void hideSpinner();
    bool isUp() const { return stage() != nullptr; }

private:
    LoadScreen2();

    std::shared_ptr<ProgressBar> _bar;
    std::shared_ptr<MovieClip> _animation;
};
