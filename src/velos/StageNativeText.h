#pragma once
#include "stage/Container.h"

class NativeTextField;

// Where the player types a name, an address or an amount. It lies above
// everything on the stage, so it is laid on a piece of paper of the page, and
// does what a part of the page would do by itself:
//
//     _input->layOn(addChild(makePlate(200, 30)));
//
// Sends "change", "focusIn" and "focusOut".
class StageNativeText : public Container {
public:
    explicit StageNativeText(int lines = 1);

    // From now on it is as wide as the paper and moves with it, hides while
    // anything covers it, and leaves and comes back with it.
    void layOn(const std::shared_ptr<DisplayObject>& paper);

    // These are points of the stage, whatever the layer counts in.
    void setX(double x) { setPosition(x, _stageY); }
    void setY(double y) { setPosition(_stageX, y); }
    void setPosition(double x, double y);
    double stageX() const { return _stageX; }
    double stageY() const { return _stageY; }
    double width() const override { return _stageWidth; }
    void setWidth(double width) override;
    double height() const override { return _stageHeight; } // by its font and lines
    void setHeight(double) override {}
    void setVisible(bool visible); // a hidden one gives up the keyboard

    const std::string& text() const;
    void setText(const std::string& text); // tells nobody
    void setFontFamily(const std::string& name);
    void setFontSize(int size);
    uint32_t color() const; // the placeholder's while that shows
    void setColor(uint32_t color);
    void setBorderThickness(int pixels);
    void setMaxChars(int count);
    void setRestrict(const std::string& pattern); // "0-9": digits, "^ ": no blanks
    void setReturnKeyLabel(const std::string& label); // "next" keeps the keyboard, "done" puts it away
    void setDisplayAsPassword(bool hidden); // all but the placeholder

    // What to type here, shown as long as there is nothing.
    void setDefaultInput(const std::string& text);
    void setDefaultInputColor(uint32_t color);
    void setClearOnFocus(bool clear) { _clearOnFocus = clear; } // it makes room for typing, and comes back
    void reset(); // empty again

    void assignFocus();

    void setOnChange(std::function<void()> call) { _onChange = std::move(call); }
    void setOnReturnKey(std::function<void()> call) { _onReturnKey = std::move(call); }

private:
    void appear();
    void followPaper();
    void render();
    void refresh();
    void onChange();
    void onFocusIn();
    void onFocusOut();
    void onKeyDown(Event& event);
    void onRemoved();

    std::weak_ptr<DisplayObject> _paper;
    int _lines;
    double _stageX = 0, _stageY = 0, _stageWidth = 100, _stageHeight = 0, _pixelFontSize = 0;
    int _fontSize = 12, _borderThickness = 0;
    uint32_t _color = 0;
    std::string _defaultInput;
    std::optional<uint32_t> _defaultInputColor;
    bool _clearOnFocus = false, _isPassword = false;
    bool _showsDefaultInput = false;
    std::function<void()> _onChange, _onReturnKey;
    std::shared_ptr<Container> _border;
    std::shared_ptr<NativeTextField> _field;
};
