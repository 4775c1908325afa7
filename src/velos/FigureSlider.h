#pragma once
#include "stage/Container.h"

#include <functional>
#include <string>

class Scrubber;
class TextField;

// A question with its figure, and the slider that answers it: "How much will you
// borrow? 70%". The way to ask for every number on a page.
class FigureSlider : public Container {
public:
    struct Scale {
        int lowest, highest, step, value;
    };
    // How the figure is written: dollars, or a text of its own.
    using Writing = std::function<std::string(int value)>;

    FigureSlider(const std::string& question, double width, const Scale& scale, Writing writing);

    Signal<int> changedSignal; // under the finger, at every step

    int value() const;
    void setValue(int value);
    void setScale(const Scale& scale); // the value stays, as far as it can
    void setEnabled(bool enabled);
    void showEnds(const std::string& prefix = {}, const std::string& suffix = {}); // how far it goes, below the bar
    void setLimit(const std::vector<int>& numbers); // the only ones that can be chosen

private:
    const Writing _writing;
    std::shared_ptr<TextField> _figure;
    std::shared_ptr<Scrubber> _slider;
};
