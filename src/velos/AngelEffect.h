#pragma once
#include "stage/Container.h"

class TextField;
class Tween;

// What was just won or lost: a label that rises from where it happened, fades
// and is gone.
class AngelEffect : public Listener {
public:
    AngelEffect(const std::string& text, const std::string& fontName, double fontSize, uint32_t color,
        const std::string& hAlign = {});
    AngelEffect(const AngelEffect&) = delete;
    AngelEffect& operator=(const AngelEffect&) = delete;
    ~AngelEffect();

    void init(Container& container, double x, double y, double seconds = 2, double rise = 20);
    void stop();

    const std::shared_ptr<TextField>& feedback() const { return _label; } // none once it is over
    bool visible() const;
    void setVisible(bool visible);
    void setOnFade(std::function<void()> call) { _onFade = std::move(call); }
    bool isPlaying() const { return _label != nullptr; }
    bool isFading() const { return _fade != nullptr; }
    int value() const { return _value; } // the amount it shows, for whoever adds to it
    void setValue(int value) { _value = value; }

private:
    void fade(double seconds, double rise);

    std::shared_ptr<TextField> _label;
    std::shared_ptr<Tween> _rise, _fade;
    std::function<void()> _onFade;
    int _value = 0;
};
