#include "velos/FormOption.h"

#include "stage/Quad.h"
#include "stage/TextField.h"

FormOption::FormOption(int index, int type, double width, double boxSize, double borderThickness, double fontSize,
    const std::string& fontName, uint32_t borderColor, uint32_t unselectedColor, uint32_t selectedColor)
    : FormButton(index, type, boxSize, borderThickness, borderColor, unselectedColor, selectedColor)
{
    constexpr double GAP = 5;
    const double left = _border->width() + GAP;
    _label = addChild(std::make_shared<TextField>(width - left, (fontSize + 2) * _maxLines, "", fontName, fontSize));
    _label->setX(left);
    _label->setHAlign(TextField::LEFT);
    _label->setVAlign(_vAlign);
    _label->setAutoScale(true);
    _label->setTouchable(false);
    // A finger on the words means the box.
    addChild(std::make_shared<Quad>(width, std::max(_label->height(), _border->height())))->setAlpha(0);
}

const std::string& FormOption::text() const
{
    return _label->text();
}

void FormOption::setText(const std::string& text)
{
    _label->setText(text);
    alignTextField();
}

bool FormOption::autoScale() const
{
    return _label->autoScale();
}

void FormOption::setAutoScale(bool autoScale)
{
    _label->setAutoScale(autoScale);
}

void FormOption::setFontColor(uint32_t color)
{
    _label->setColor(color);
}

double FormOption::visibleWidth() const
{
    return _label->x() + _label->textBounds().width;
}

double FormOption::visibleHeight() const
{
    return std::max(_border->height(), _label->textBounds().height);
}

void FormOption::setMaxLines(int lines)
{
    _maxLines = lines;
    const double fontSize = _label->fontSize();
    if (lines == 1) {
        _label->setY(_border->y());
        _label->setHeight(_border->height() - fontSize / 12);
        _label->setVAlign(TextField::CENTER);
    } else {
        _label->setHeight((fontSize + 2) * lines);
    }
}

void FormOption::setVAlign(const std::string& align)
{
    _vAlign = align;
    _label->setVAlign(align);
    if (align != TextField::CENTER)
        moveButton(0, 0);
    setMaxLines(_maxLines);
    if (!text().empty())
        alignTextField();
}

void FormOption::moveButton(double x, double y)
{
    const double dx = x - _border->x(), dy = y - _border->y();
    for (const auto& part : {_border, _unselectedFill, _selectedFill})
        part->setPosition(part->x() + dx, part->y() + dy);
}

// The box stands level with the words, or with their first line.
void FormOption::alignTextField()
{
    if (_maxLines == 1)
        return;
    const double boxHeight = _border->height(), fontSize = _label->fontSize();
    if (_vAlign == TextField::CENTER) {
        if (boxHeight > _label->height()) {
            _label->setY(_border->y() + (boxHeight - _label->height()) / 2);
        } else {
            _label->setY(0);
            moveButton(_border->x(), (_label->height() - boxHeight) / 2);
        }
        return;
    }
    const double textHeight = _label->textBounds().height;
    const bool isOneLine = textHeight <= fontSize + 2;
    _label->setY(isOneLine ? std::round((boxHeight - textHeight) / 2) - 2 : -fontSize / 6);
}
