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

// The spinner turns until a request calls back, also where nobody is left to hear it:
//
//     Parse::login(email, password, whileSpinning(whileAlive(this, ...)));
template <class Call>
auto whileSpinning(Call call)
{
    LoadScreen2::instance().showSpinner();
    return [call = std::move(call)](auto&&... args) {
        LoadScreen2::instance().hideSpinner();
        call(std::forward<decltype(args)>(args)...);
    };
}
