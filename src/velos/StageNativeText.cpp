#include "velos/StageNativeText.h"

#include "stage/Lettering.h"
#include "stage/NativeTextField.h"
#include "stage/Quad.h"
#include "stage/Stage.h"

StageNativeText::StageNativeText(int lines)
    : _lines(lines)
    , _border(addChild(std::make_shared<Container>()))
    , _field(addChild(std::make_shared<NativeTextField>(lines > 1)))
{
    if (lines == 1)
        _field->setReturnKeyLabel("done");
    _field->addEventListener(Event::CHANGE, this, &StageNativeText::onChange);
    _field->addEventListener(NativeTextField::FOCUS_IN, this, &StageNativeText::onFocusIn);
    _field->addEventListener(NativeTextField::FOCUS_OUT, this, &StageNativeText::onFocusOut);
    _field->addEventListener(NativeTextField::KEY_DOWN, this, &StageNativeText::onKeyDown);
    addEventListener(Event::ADDED_TO_STAGE, this, &StageNativeText::render);
    addEventListener(Event::REMOVED_FROM_STAGE, this, &StageNativeText::onRemoved);
    render();
}

void StageNativeText::layOn(const std::shared_ptr<DisplayObject>& paper)
{
    _paper = paper;
    paper->addEventListener(Event::ADDED_TO_STAGE, this, &StageNativeText::appear);
    paper->addEventListener(Event::REMOVED_FROM_STAGE, this, &StageNativeText::removeFromParent);
    if (paper->stage())
        appear();
}

void StageNativeText::appear()
{
    addEventListener(Event::ENTER_FRAME, this, &StageNativeText::followPaper);
    Stage::instance().nativeLayer().addChild(shared_from_this());
    followPaper();
}

void StageNativeText::followPaper()
{
    Stage& stage = Stage::instance();
    const auto paper = _paper.lock();
    if (!paper)
        return;
    constexpr double MARGIN = 6;
    const Rectangle place = paper->bounds(stage);
    const Point position{place.x + MARGIN, place.y + (place.height - _stageHeight) / 2};
    if (position.x != _stageX || position.y != _stageY || place.width - 2 * MARGIN != _stageWidth) {
        _stageWidth = place.width - 2 * MARGIN;
        setPosition(position.x, position.y);
    }
    // Whoever touched the page here would touch the paper, or something over it.
    const DisplayObject* top = stage.Container::hitTest({place.x + place.width / 2, place.y + place.height / 2});
    const bool isInSight = top == paper.get();
    if (visible() != isInSight)
        setVisible(isInSight);
}

void StageNativeText::render()
{
    const Rectangle& screen = Stage::instance().nativeViewport();
    const double scale = screen.width / Stage::WIDTH;
    Container::setPosition(screen.x + _stageX * scale, screen.y + _stageY * scale);

    constexpr double FONT_SCALE = 0.9, MARGIN = 4;
    const double fontSize = std::floor(_fontSize * scale * FONT_SCALE), border = _borderThickness;
    const double line = NativeTextField::ascent(_field->fontFamily(), fontSize)
        + NativeTextField::descent(_field->fontFamily(), fontSize);
    const double width = std::floor(_stageWidth * scale), height = std::floor(line * _lines + 2 * border + MARGIN);
    _stageHeight = height / scale;
    _pixelFontSize = fontSize;
    _field->setPosition(border, border);
    _field->setWidth(std::round(width - 2.5 * border));
    _field->setHeight(std::round((2 * line - fontSize) * _lines));
    refresh();

    _border->removeChildren();
    if (border <= 0)
        return;
    for (const Rectangle& side : {Rectangle{0, 0, width, border}, {0, height - border, width, border},
             {0, 0, border, height}, {width - border, 0, border, height}}) {
        const auto quad = _border->addChild(std::make_shared<Quad>(side.width, side.height, 0));
        quad->setPosition(side.x, side.y);
    }
}

void StageNativeText::setPosition(double x, double y)
{
    _stageX = x;
    _stageY = y;
    render();
}

void StageNativeText::setWidth(double width)
{
    _stageWidth = width;
    render();
}

void StageNativeText::setFontFamily(const std::string& name)
{
    _field->setFontFamily(name);
    render();
}

void StageNativeText::setFontSize(int size)
{
    _fontSize = size;
    render();
}

void StageNativeText::setBorderThickness(int pixels)
{
    _borderThickness = pixels;
    render();
}

void StageNativeText::setVisible(bool visible)
{
    Container::setVisible(visible);
    if (!visible)
        _field->leaveFocus();
}

const std::string& StageNativeText::text() const
{
    return _field->text();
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
    const double room = _field->width(), needed = Lettering::width(_defaultInput, _field->fontFamily(), _pixelFontSize);
    const bool isTooLong = _showsDefaultInput && _lines == 1 && needed > room;
    _field->setFontSize(isTooLong ? std::floor(_pixelFontSize * room / needed) : _pixelFontSize);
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

void StageNativeText::assignFocus()
{
    _field->assignFocus();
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
    if (_clearOnFocus && text().empty())
        setText(_defaultInput);
    dispatchEventWith(NativeTextField::FOCUS_OUT);
}

void StageNativeText::onKeyDown(Event& event)
{
    const std::string* key = event.data<std::string>();
    if (const auto call = _onReturnKey; call && key && *key == NativeTextField::KEY_ENTER)
        call();
}

void StageNativeText::onRemoved()
{
    _field->leaveFocus();
    if (!_paper.expired())
        return; // it may come back
    _onChange = nullptr;
    _onReturnKey = nullptr;
    _clearOnFocus = false;
}
