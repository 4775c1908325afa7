#include "stage/NativeTextField.h"

#include "base/Text.h"
#include "stage/Accents.h"
#include "stage/Device.h"
#include "stage/Fonts.h"
#include "stage/Lettering.h"
#include "stage/Painter.h"
#include "stage/Stage.h"

#include <utility>

namespace {

std::weak_ptr<DisplayObject> focusedField;

// Without a window there is no clipboard but our own.
std::string ownClipboard;

void copy(const std::string& text)
{
    if (Device::instance().isHeadless())
        ownClipboard = text;
    else
        SDL_SetClipboardText(text.c_str());
}

std::string pasted()
{
    if (Device::instance().isHeadless())
        return ownClipboard;
    char* text = SDL_GetClipboardText();
    const std::string result = text ? text : "";
    SDL_free(text);
    return result;
}

constexpr uint32_t SELECTION_COLOR = 0xA9CDF5;

int lengthOf(const std::string& text)
{
    return int(toCharacters(text).size());
}

std::string part(const std::string& text, int from, int to)
{
    const auto characters = toCharacters(text);
    return join({characters.begin() + from, characters.begin() + to}, "");
}

bool canBeWritten(char32_t letter)
{
    constexpr char32_t BROKEN = 0xFFFD;
    return letter >= U' ' && letter != BROKEN && Lettering::canWrite(letter);
}

bool isPermitted(char32_t letter, const std::u32string& pattern)
{
    if (pattern.empty())
        return true;
    // A pattern that begins by leaving out leaves in everything else.
    bool isAllowed = pattern.front() == U'^', allows = true;
    for (std::size_t i = 0; i < pattern.size(); ++i) {
        if (pattern[i] == U'^') {
            allows = !allows;
            continue;
        }
        const bool isRange = i + 2 < pattern.size() && pattern[i + 1] == U'-';
        if (letter >= pattern[i] && letter <= pattern[isRange ? i + 2 : i])
            isAllowed = allows;
        i += isRange ? 2 : 0;
    }
    return isAllowed;
}

}

NativeTextField::NativeTextField(bool multiline)
    : _isMultiline(multiline)
{
    addEventListener(TouchEvent::TOUCH, this, &NativeTextField::onTouch);
}

NativeTextField::~NativeTextField() = default;

NativeTextField* NativeTextField::focused()
{
    const auto field = focusedField.lock();
    // One that is off the stage, or hidden with what holds it, hears nothing.
    const DisplayObject* top = field.get();
    while (top && top->visible() && top->parent())
        top = top->parent();
    return top && top == &Stage::instance() ? static_cast<NativeTextField*>(field.get()) : nullptr;
}

bool NativeTextField::hasFocus() const
{
    return focusedField.lock().get() == this;
}

void NativeTextField::assignFocus()
{
    if (hasFocus() || !_isEditable)
        return;
    if (const auto other = focusedField.lock())
        static_cast<NativeTextField&>(*other).leaveFocus();
    focusedField = weak_from_this();
    if (!Device::instance().isHeadless()) {
        const Point corner = localToGlobal({0, 0}), end = localToGlobal({_width, _height});
        const Rectangle& viewport = Stage::instance().viewport();
        const double scale = Stage::instance().contentScale();
        // A phone moves its keyboard, or the picture, out of the way.
        const SDL_Rect area{int(viewport.x + corner.x * scale), int(viewport.y + corner.y * scale),
            int((end.x - corner.x) * scale), int((end.y - corner.y) * scale)};
        SDL_SetTextInputRect(&area);
        SDL_StartTextInput();
    }
    _anchor = 0;
    _caret = lengthOf(_text);
    dispatchEventWith(FOCUS_IN);
}

void NativeTextField::leaveFocus()
{
    if (!hasFocus())
        return;
    focusedField.reset();
    if (!Device::instance().isHeadless())
        SDL_StopTextInput();
    _anchor = _caret;
    dispatchEventWith(FOCUS_OUT);
}

void NativeTextField::setText(const std::string& text)
{
    _text = text;
    _anchor = _caret = lengthOf(text);
}

void NativeTextField::setEditable(bool editable)
{
    _isEditable = editable;
    if (!editable)
        leaveFocus();
}

void NativeTextField::selectRange(int from, int to)
{
    const int count = lengthOf(_text);
    _anchor = std::clamp(from, 0, count);
    _caret = std::clamp(to, 0, count);
}

void NativeTextField::replaceSelection(const std::string& typed)
{
    if (!_isEditable)
        return;
    const int from = std::min(_anchor, _caret), to = std::max(_anchor, _caret);
    const std::string before = part(_text, 0, from), after = part(_text, to, lengthOf(_text));
    const std::u32string pattern = toLetters(_restrict);
    std::u32string letters = toLetters(before);
    for (const char32_t letter : toLetters(typed)) {
        const std::size_t last = letters.empty() ? 0 : letters.size() - 1;
        const std::u32string end = composed(letters.substr(last) + letter);
        if ((letter == U'\n' ? _isMultiline : canBeWritten(end.back())) && isPermitted(end.back(), pattern))
            letters.replace(last, 1, end);
    }
    std::string longer = fromLetters(letters);
    // A name that came too long can still be shortened.
    if (_maxChars > 0)
        longer = part(longer, 0, std::min(lengthOf(longer), std::max(from, _maxChars - lengthOf(after))));
    if (longer == before && !typed.empty())
        return; // a letter that may not be here takes the place of none
    _anchor = _caret = lengthOf(longer);
    const std::string old = std::exchange(_text, longer + after);
    if (_text != old)
        dispatchEventWith(Event::CHANGE);
}

void NativeTextField::type(const std::string& text)
{
    replaceSelection(text);
}

void NativeTextField::moveCaret(int to, bool keepAnchor)
{
    _caret = std::clamp(to, 0, lengthOf(_text));
    if (!keepAnchor)
        _anchor = _caret;
}

void NativeTextField::press(const std::string& pressed, bool shift, bool command)
{
    // Whoever fills in a form on a computer goes on with the tabulator, and back with Shift.
    const std::string key = pressed != "Tab" ? pressed
        : shift                              ? KEY_BACK
        : _returnKeyLabel == "next"          ? KEY_ENTER
                                             : pressed;
    const auto alive = weak_from_this().lock();
    dispatchEventWith(KEY_DOWN, false, key);
    if (!hasFocus())
        return;
    const int from = std::min(_anchor, _caret), to = std::max(_anchor, _caret);
    const std::string selected = part(_text, from, to);
    if (command) {
        // A password is not to be read from the clipboard.
        if ((key == "C" || key == "X") && from != to && !_isPassword)
            copy(selected);
        if (key == "X" && !_isPassword)
            replaceSelection("");
        if (key == "V")
            replaceSelection(pasted());
        if (key == "A")
            selectRange(0, lengthOf(_text));
        return;
    }
    if (key == "Backspace" || key == "Delete") {
        if (from == to)
            moveCaret(_caret + (key == "Delete" ? 1 : -1), true);
        replaceSelection("");
    } else if (key == "Left" || key == "Right") {
        const int step = key == "Left" ? -1 : 1;
        moveCaret(from != to && !shift ? (step < 0 ? from : to) : _caret + step, shift);
    } else if (key == "Home" || key == "End") {
        moveCaret(key == "Home" ? 0 : lengthOf(_text), shift);
    } else if (key == KEY_ENTER) {
        if (_isMultiline)
            replaceSelection("\n");
        else if (_returnKeyLabel != "next")
            leaveFocus();
    }
}

std::vector<NativeTextField::Line> NativeTextField::lines() const
{
    std::vector<std::string> characters = toCharacters(_text);
    if (_isPassword)
        std::ranges::fill(characters, "\u2022");
    std::vector<Line> result;
    int start = 0, blank = 0;
    const auto upTo = [&](int end) { return join({characters.begin() + start, characters.begin() + end}, ""); };
    const auto cut = [&](int end) { result.push_back({start, upTo(end)}); };
    const int count = int(characters.size());
    for (int i = 0; _isMultiline && i < count; ++i) {
        if (characters[std::size_t(i)] == "\n") {
            cut(i);
            start = i + 1;
        } else if (characters[std::size_t(i)] == " ") {
            blank = i + 1;
        } else if (Lettering::width(upTo(i + 1), font(), _fontSize) > _width) {
            const int end = blank > start ? blank : std::max(i, start + 1);
            cut(end);
            start = end;
        }
    }
    cut(count);
    return result;
}

const char* NativeTextField::font() const
{
    // The system's own names for a plain face all mean ours.
    for (const char* name : {Fonts::POETSEN, Fonts::SHAG, Fonts::CRIMSON}) {
        if (_fontFamily == name)
            return name;
    }
    return Fonts::ARIAL;
}

double NativeTextField::offsetOf(const Line& line, int character) const
{
    const int count = std::clamp(character - line.start, 0, lengthOf(line.text));
    return count == 0 ? 0 : Lettering::width(part(line.text, 0, count), font(), _fontSize);
}

int NativeTextField::indexAt(Point point) const
{
    const auto lines = this->lines();
    const double height = ascent(_fontFamily, _fontSize) + descent(_fontFamily, _fontSize);
    const Line& line = lines[std::size_t(std::clamp(int(point.y / height), 0, int(lines.size()) - 1))];
    const int count = lengthOf(line.text);
    int index = line.start;
    while (index < line.start + count && (offsetOf(line, index) + offsetOf(line, index + 1)) / 2 < point.x + _scroll)
        ++index;
    return index;
}

void NativeTextField::onTouch(TouchEvent& event)
{
    const Touch& touch = event.touch();
    if (touch.phase == Touch::BEGAN)
        assignFocus();
    if (hasFocus() && touch.phase != Touch::ENDED)
        moveCaret(indexAt(touch.location(*this)), touch.phase == Touch::MOVED);
}

double NativeTextField::ascent(const std::string& fontFamily, double fontSize)
{
    return Lettering::ascent(fontFamily, fontSize);
}

double NativeTextField::descent(const std::string& fontFamily, double fontSize)
{
    return Lettering::descent(fontFamily, fontSize);
}

void NativeTextField::draw(Painter& painter)
{
    const auto outside = painter.clip(localBounds());
    if (!outside)
        return;
    const auto lines = this->lines();
    const double height = ascent(font(), _fontSize) + descent(font(), _fontSize);
    // A long text follows the caret.
    if (!_isMultiline) {
        const double caret = offsetOf(lines.front(), _caret);
        _scroll = hasFocus() ? std::clamp(_scroll, caret - _width + 2, caret) : 0;
        _scroll = std::max(_scroll, 0.0);
    }
    const double scale = painter.pixelsPerPoint();
    const double top = _isMultiline ? 0 : (_height - height) / 2;
    _written.resize(lines.size());
    for (std::size_t i = 0; i < lines.size(); ++i) {
        const Line& line = lines[i];
        const double y = top + double(i) * height;
        const int end = line.start + lengthOf(line.text);
        const int from = std::max(std::min(_anchor, _caret), line.start), to = std::min(std::max(_anchor, _caret), end);
        if (hasFocus() && from < to) {
            const double left = offsetOf(line, from);
            painter.quad({left - _scroll, y, offsetOf(line, to) - left, height},
                {SELECTION_COLOR, SELECTION_COLOR, SELECTION_COLOR, SELECTION_COLOR});
        }
        Written& written = _written[i];
        if (written.text != line.text || written.fontSize != _fontSize || written.texture.scale() != scale) {
            written = {line.text, _fontSize, {}};
            if (!line.text.empty())
                written.texture = Texture(Lettering::write(line.text, font(), _fontSize, scale), scale);
        }
        painter.letters(written.texture, {-_scroll, y}, _color);
        const bool isBlinkedOut = !Device::instance().isHeadless() && SDL_GetTicks64() / 500 % 2;
        const bool isHere
            = _caret >= line.start && _caret <= end && (i + 1 == lines.size() || _caret < lines[i + 1].start);
        if (hasFocus() && isHere && !isBlinkedOut)
            painter.quad({offsetOf(line, _caret) - _scroll, y, std::max(1.0, _fontSize / 16), height},
                {_color, _color, _color, _color});
    }
    painter.unclip(*outside);
}
