#pragma once
#include "velos/FormButton.h"

class TextField;

// A box to tick with its answer beside it; a tap on the words counts too.
class FormOption : public FormButton {
public:
    FormOption(int index, int type, double width, double boxSize, double borderThickness, double fontSize,
        const std::string& fontName = "_sans", uint32_t borderColor = 0, uint32_t unselectedColor = 0xCCCCCC,
        uint32_t selectedColor = 0x00DD00);

    const std::string& text() const;
    void setText(const std::string& text);
    int maxLines() const { return _maxLines; }
    void setMaxLines(int lines);
    const std::string& vAlign() const { return _vAlign; }
    void setVAlign(const std::string& align); // "top" or "center"
    bool autoScale() const;
    void setAutoScale(bool autoScale);
    void setFontColor(uint32_t color);

    double visibleWidth() const; // to where the words really end
    double visibleHeight() const;

protected:
    virtual void moveButton(double x, double y);

    std::shared_ptr<TextField> _label;

private:
    void alignTextField();

    int _maxLines = 2;
    std::string _vAlign = "top";
};
