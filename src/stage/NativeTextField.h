#pragma once
#include "stage/DisplayObject.h"
#include "stage/Texture.h"
#include "stage/Touch.h"

#include <cstdint>

// Where the player types. Sends "change", "focusIn", "focusOut" and "keyDown"
// (data: the name of the key, as text).
class NativeTextField : public DisplayObject {
public:
    static constexpr const char* FOCUS_IN = "focusIn";
    static constexpr const char* FOCUS_OUT = "focusOut";
    static constexpr const char* KEY_DOWN = "keyDown";
    static constexpr const char* KEY_ENTER = "Return";
    static constexpr const char* KEY_BACK = "Shift+Tab"; // to the field before

    explicit NativeTextField(bool multiline = false);
    ~NativeTextField() override;

    const std::string& text() const { return _text; }
    void setText(const std::string& text); // says nothing to anyone
    void setFontFamily(std::string name) { _fontFamily = std::move(name); }
    const std::string& fontFamily() const { return _fontFamily; }
    void setFontSize(double size) { _fontSize = size; }
    double fontSize() const { return _fontSize; }
    uint32_t color() const { return _color; }
    void setColor(uint32_t color) { _color = color; }

    void setMaxChars(int count) { _maxChars = count; } // as a reader counts them; 0: any number
    // Which letters may be typed, of those that can be written: "0-9" these, "^ " all but blanks.
    void setRestrict(std::string pattern) { _restrict = std::move(pattern); }
    void setDisplayAsPassword(bool hidden) { _isPassword = hidden; }
    void setReturnKeyLabel(std::string label) { _returnKeyLabel = std::move(label); } // "next", "done"
    void setEditable(bool editable);
    bool multiline() const { return _isMultiline; }

    void assignFocus(); // takes the keyboard; a phone shows its own
    void leaveFocus();
    bool hasFocus() const;
    void selectRange(int from, int to); // characters
    int selectionAnchorIndex() const { return _anchor; }
    int selectionActiveIndex() const { return _caret; }

    // Height of a line above and below its foot.
    static double ascent(const std::string& fontFamily, double fontSize);
    static double descent(const std::string& fontFamily, double fontSize);

    double width() const override { return _width; }
    double height() const override { return _height; }
    void setWidth(double width) override { _width = width; }
    void setHeight(double height) override { _height = height; }
    Rectangle localBounds() const override { return {0, 0, _width, _height}; }

    // From the device: what was typed, and the keys that are no letters.
    static NativeTextField* focused();
    void type(const std::string& text);
    void press(const std::string& key, bool shift = false, bool command = false);

protected:
    void draw(Painter& painter) override;

private:
    void onTouch(TouchEvent& event);
    void replaceSelection(const std::string& letters);
    void moveCaret(int to, bool keepAnchor);
    int indexAt(Point point) const;

    struct Line {
        int start; // its first character
        std::string text; // as it is shown
    };
    std::vector<Line> lines() const;
    double offsetOf(const Line& line, int character) const;
    const char* font() const;

    struct Written {
        std::string text;
        double fontSize;
        Texture texture;
    };
    std::vector<Written> _written;

    std::string _text, _fontFamily, _restrict, _returnKeyLabel;
    double _fontSize = 12, _width = 100, _height = 20, _scroll = 0;
    uint32_t _color = 0;
    int _maxChars = 0, _anchor = 0, _caret = 0;
    bool _isMultiline, _isPassword = false, _isEditable = true;
};
