#include "velos/StageNativeText.h"

#include "base/Text.h"
#include "stage/Fonts.h"
#include "stage/Lettering.h"
#include "stage/NativeTextField.h"
#include "stage/Stage.h"
#include "stage/Touch.h"

StageNativeText::StageNativeText(bool isMultiline)
    : _field(addChild(std::make_shared<NativeTextField>(isMultiline)))
{
    _field->setFontFamily(Fonts::POETSEN);
    if (!isMultiline)
        _field->setReturnKeyLabel("done");
    _field->addEventListener(Event::CHANGE, this, &StageNativeText::onChange);
    _field->addEventListener(NativeTextField::FOCUS_IN, this, &StageNativeText::onFocusIn);
    _field->addEventListener(NativeTextField::FOCUS_OUT, this, &StageNativeText::onFocusOut);
    _field->addEventListener(NativeTextField::KEY_DOWN, this, &StageNativeText::onKeyDown);
    addEventListener(Event::ENTER_FRAME, this, &StageNativeText::onFrame);
    addEventListener(Event::REMOVED_FROM_STAGE, _field.get(), &NativeTextField::leaveFocus);
    refresh();
}

void StageNativeText::layOn(const std::shared_ptr<DisplayObject>& paper)
{
    constexpr double MARGIN = 8;
    Container& page = *paper->parent();
    page.addChildAt(shared_from_this(), page.childIndex(*paper) + 1);
    setWidth(paper->width() - 2 * MARGIN);
    setHeight(paper->height());
    setPosition(paper->x() + MARGIN, paper->y());
    paper->addEventListener(TouchEvent::TOUCH, this, &StageNativeText::assignFocus);
}

// Whatever comes up over the page takes the keyboard away.
void StageNativeText::onFrame()
{
    if (!_field->hasFocus())
        return;
    const Point middle = _field->localToGlobal({_field->width() / 2, _field->height() / 2});
    if (Stage::instance().hitTest(middle) != _field.get())
        _field->leaveFocus();
}

double StageNativeText::width() const
{
    return _field->width();
}

void StageNativeText::setWidth(double width)
{
    _field->setWidth(width);
    refresh();
}

double StageNativeText::height() const
{
    return _field->height();
}

void StageNativeText::setHeight(double height)
{
    _field->setHeight(height);
}

void StageNativeText::setFontFamily(const std::string& name)
{
    _field->setFontFamily(name);
    refresh();
}

void StageNativeText::setFontSize(double size)
{
    _fontSize = size;
    refresh();
}

const std::string& StageNativeText::text() const
{
    return _field->text();
}

std::string StageNativeText::typed() const
{
    return _showsDefaultInput ? std::string{} : text();
}

void StageNativeText::setText(const std::string& text)
{
    _field->setText(text);
    _showsDefaultInput = !text.empty() && text == _defaultInput;
    refresh();
}

void StageNativeText::refresh()
{
    _field->setColor(_showsDefaultInput ? _defaultInputColor.value_or(_color) : _color);
    _field->setDisplayAsPassword(_isPassword && !_showsDefaultInput);
    // What the player types runs on under the edge; what they shall read must fit.
    const double room = width(), needed = Lettering::width(_defaultInput, _field->fontFamily(), _fontSize);
    const bool isTooLong = _showsDefaultInput && !_field->multiline() && needed > room;
    _field->setFontSize(isTooLong ? _fontSize * room / needed : _fontSize);
}

uint32_t StageNativeText::color() const
{
    return _field->color();
}

void StageNativeText::setColor(uint32_t color)
{
    _color = color;
    refresh();
}

void StageNativeText::setMaxChars(int count)
{
    _field->setMaxChars(count);
}

void StageNativeText::setRestrict(const std::string& pattern)
{
    _field->setRestrict(pattern);
}

void StageNativeText::setReturnKeyLabel(const std::string& label)
{
    _field->setReturnKeyLabel(label);
}

void StageNativeText::setDisplayAsPassword(bool hidden)
{
    _isPassword = hidden;
    refresh();
}

void StageNativeText::setDefaultInput(const std::string& text)
{
    _defaultInput = text;
    setText(this->text());
}

void StageNativeText::setDefaultInputColor(uint32_t color)
{
    _defaultInputColor = color;
    refresh();
}

void StageNativeText::reset()
{
    setText(_field->hasFocus() ? std::string{} : _defaultInput);
}

void StageNativeText::invite()
{
    setDefaultInput("Tap to enter");
    setClearOnFocus(true);
    reset();
}

void StageNativeText::assignFocus()
{
    _field->assignFocus();
}

void StageNativeText::follow(const std::shared_ptr<StageNativeText>& before)
{
    _before = before;
    before->setOnReturnKey(whileAlive(this, [this] { assignFocus(); }));
}

void StageNativeText::onChange()
{
    _showsDefaultInput = false; // typed by the player, whatever it says
    refresh();
    if (const auto call = _onChange)
        call();
    dispatchEventWith(Event::CHANGE);
}

void StageNativeText::onFocusIn()
{
    if (_clearOnFocus && _showsDefaultInput)
        setText({});
    dispatchEventWith(NativeTextField::FOCUS_IN);
}

void StageNativeText::onFocusOut()
{
    if (_clearOnFocus && trim(text()).empty())
        setText(_defaultInput);
    dispatchEventWith(NativeTextField::FOCUS_OUT);
}

void StageNativeText::onKeyDown(Event& event)
{
    const std::string* key = event.data<std::string>();
    if (const auto before = _before.lock(); before && key && *key == NativeTextField::KEY_BACK)
        before->assignFocus();
    else if (const auto call = _onReturnKey; call && key && *key == NativeTextField::KEY_ENTER)
        call();
}
