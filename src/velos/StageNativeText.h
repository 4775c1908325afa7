#pragma once
#include "stage/Container.h"

class NativeTextField;

// Where the player types a name, an address or an amount. It lies on a piece of
// paper of the page:
//
//     _input->layOn(addChild(makePlate(200, 30)));
//
// Sends "change", "focusIn" and "focusOut".
class StageNativeText : public Container {
public:
    explicit StageNativeText(bool isMultiline = false);

    // It fills the paper, which has its place already.
    void layOn(const std::shared_ptr<DisplayObject>& paper);

    double width() const override;
    void setWidth(double width) override;
    double height() const override;
    void setHeight(double height) override;

    const std::string& text() const;
    std::string typed() const; // nothing while the placeholder shows
    void setText(const std::string& text); // tells nobody
    void setFontFamily(const std::string& name);
    void setFontSize(double size);
    uint32_t color() const; // the placeholder's while that shows
    void setColor(uint32_t color);
    void setMaxChars(int count);
    void setRestrict(const std::string& pattern); // "0-9": digits, "^ ": no blanks
    void setReturnKeyLabel(const std::string& label); // "next" keeps the keyboard, "done" puts it away
    void setDisplayAsPassword(bool hidden); // all but the placeholder

    // What to type here, shown as long as there is nothing.
    void setDefaultInput(const std::string& text);
    void setDefaultInputColor(uint32_t color);
    void setClearOnFocus(bool clear) { _clearOnFocus = clear; } // it makes room for typing, and comes back
    void reset(); // empty again
    void invite(); // says that one can type here

    void assignFocus();
    // In a form, the keyboard leads on to here from the field before, and back again.
    void follow(const std::shared_ptr<StageNativeText>& before);

    void setOnChange(std::function<void()> call) { _onChange = std::move(call); }
    void setOnReturnKey(std::function<void()> call) { _onReturnKey = std::move(call); }

private:
    void refresh();
    void onChange();
    void onFocusIn();
    void onFocusOut();
    void onKeyDown(Event& event);
    void onFrame();

    double _fontSize = 12;
    uint32_t _color = 0;
    std::string _defaultInput;
    std::optional<uint32_t> _defaultInputColor;
    bool _clearOnFocus = false, _isPassword = false;
    bool _showsDefaultInput = false;
    std::function<void()> _onChange, _onReturnKey;
    std::weak_ptr<StageNativeText> _before;
    std::shared_ptr<NativeTextField> _field;
};
