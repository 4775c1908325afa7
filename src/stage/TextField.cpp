#include "stage/TextField.h"

#include "base/Text.h"
#include "stage/Fonts.h"
#include "stage/Lettering.h"
#include "stage/Painter.h"

#include <utility>

namespace {

constexpr double LEADING = 2; // between two lines
constexpr double SMALLEST = 4; // nobody can read less

struct Line {
    std::string text;
    double width;
};

double widest(const std::vector<Line>& lines)
{
    double widest = 0;
    for (const Line& line : lines)
        widest = std::max(widest, line.width);
    return widest;
}

// Only a word that is wider by itself reaches beyond the width.
std::vector<Line> fillLines(const std::string& paragraph, const std::string& font, double fontSize, double width)
{
    const auto measured = [&](const std::string& text) { return Line{text, Lettering::width(text, font, fontSize)}; };
    const Line whole = measured(paragraph);
    if (whole.width <= width)
        return {whole};
    std::vector<Line> lines;
    for (const std::string& word : split(paragraph, " ")) {
        const Line longer = lines.empty() ? measured(word) : measured(lines.back().text + " " + word);
        if (!lines.empty() && longer.width <= width)
            lines.back() = longer;
        else
            lines.push_back(lines.empty() ? longer : measured(word));
    }
    return lines;
}

double aligned(const std::string& align, double room, double size)
{
    return align == TextField::LEFT || align == TextField::TOP ? 0
        : align == TextField::CENTER                           ? (room - size) / 2
                                                               : room - size;
}

}

struct TextField::Piece {
    Texture letters, glow;
    Point corner, glowCorner;
};

// Where the lines break and how large they are written.
struct TextField::Layout {
    std::vector<Line> lines;
    std::string font;
    double fontSize = 0;
    Rectangle bounds;
    // Written when first drawn, and again for another window.
    std::vector<Piece> pieces;
    double pixelsPerPoint = 0;

    double lineHeight() const { return fontSize + LEADING; }
    double height() const { return double(lines.size()) * lineHeight(); }
    double width() const { return widest(lines); }
};

TextField::TextField(
    double width, double height, std::string text, std::string fontName, double fontSize, uint32_t color)
    : SizedObject(width, height)
    , _text(std::move(text))
    , _fontName(std::move(fontName))
    , _fontSize(fontSize)
    , _color(color)
{
}

void TextField::changed()
{
    _layout.reset();
}

void TextField::setText(std::string text)
{
    if (text == _text)
        return;
    _text = std::move(text);
    changed();
}

void TextField::setFontName(std::string name)
{
    _fontName = std::move(name);
    changed();
}

void TextField::setFontSize(double size)
{
    _fontSize = size;
    changed();
}

void TextField::setHAlign(std::string align)
{
    _hAlign = std::move(align);
    changed();
}

void TextField::setVAlign(std::string align)
{
    _vAlign = std::move(align);
    changed();
}

void TextField::setAutoScale(bool autoScale)
{
    _autoScale = autoScale;
    changed();
}

void TextField::setUnderline(bool underline)
{
    _isUnderlined = underline;
    changed();
}

void TextField::setGlow(uint32_t color, double alpha, double blur)
{
    _glowColor = color;
    _glowAlpha = alpha;
    _glowBlur = blur;
    changed();
}

Rectangle TextField::textBounds() const
{
    return layout().bounds;
}

double TextField::writtenSize() const
{
    return layout().fontSize;
}

const TextField::Layout& TextField::layout() const
{
    if (_layout)
        return *_layout;
    _layout = std::make_shared<Layout>();
    Layout& layout = *_layout;
    layout.font = _fontName.empty() ? Fonts::ARIAL : _fontName;
    if (!_text.empty()) {
        layout.fontSize = _fontSize;
        breakLines(layout);
        while (_autoScale && layout.fontSize > SMALLEST && !fits(layout)) {
            layout.fontSize = std::max(layout.fontSize - 1, SMALLEST);
            breakLines(layout);
        }
    }
    const double width = layout.width(), height = layout.height();
    layout.bounds = {aligned(_hAlign, _width, width), aligned(_vAlign, _height, height), width, height};
    return layout;
}

bool TextField::fits(const Layout& layout) const
{
    return layout.width() <= _width + 0.01 && layout.height() <= _height + 0.01;
}

void TextField::breakLines(Layout& layout) const
{
    // A box for a single line breaks none.
    const bool breaks = _height >= 2 * layout.lineHeight() - LEADING;
    layout.lines.clear();
    for (const std::string& paragraph : split(replaceAll(_text, "\r", ""), "\n")) {
        const auto fill = [&](double width) { return fillLines(paragraph, layout.font, layout.fontSize, width); };
        std::vector<Line> lines = fill(breaks ? _width : HUGE_VAL);
        // Centred lines are as even as they get: no word is left alone on the last one.
        while (lines.size() > 1 && _hAlign == CENTER) {
            std::vector<Line> evener = fill(widest(lines) - 0.01);
            if (evener.size() > lines.size() || widest(evener) >= widest(lines))
                break;
            lines = std::move(evener);
        }
        std::ranges::move(lines, std::back_inserter(layout.lines));
    }
}

TextField::Piece TextField::write(std::size_t first, std::size_t last, double scale) const
{
    const Layout& layout = *_layout;
    const double fontSize = layout.fontSize, lineHeight = layout.lineHeight();
    const double ascent = Lettering::ascent(layout.font, fontSize), descent = Lettering::descent(layout.font, fontSize);
    const auto pixels = [scale](double points) { return int(std::lround(points * scale)); };
    // Room for letters that lean or hang out of their line.
    const double edge = fontSize / 2;
    Piece piece;
    piece.corner = {layout.bounds.x - edge, layout.bounds.y + double(first) * lineHeight - edge};
    Bitmap letters(int(std::ceil((layout.bounds.width + 2 * edge) * scale)),
        int(std::ceil((double(last - first) * lineHeight + 2 * edge) * scale)), 0x00FFFFFF);
    for (std::size_t i = first; i < last; ++i) {
        const Line& line = layout.lines[i];
        const int x = pixels(edge + aligned(_hAlign, layout.bounds.width, line.width));
        const double top = edge + double(i - first) * lineHeight + (lineHeight - ascent - descent) / 2;
        letters.lay(Lettering::write(line.text, layout.font, fontSize, scale), x, pixels(top));
        if (_isUnderlined) {
            const Bitmap stroke(int(line.width * scale), std::max(1, pixels(fontSize / 16)), 0xFFFFFFFF);
            letters.lay(stroke, x, pixels(top + ascent + fontSize / 12));
        }
    }
    if (_glowAlpha > 0) {
        const int radius = std::max(1, pixels(_glowBlur / 2));
        const Bitmap glow = letters.blurred(radius);
        const double margin = (glow.width - letters.width) / 2 / scale;
        piece.glowCorner = {piece.corner.x - margin, piece.corner.y - margin};
        piece.glow = Texture(glow, scale);
    }
    const Point cut = letters.trim();
    piece.corner = {piece.corner.x + cut.x / scale, piece.corner.y + cut.y / scale};
    piece.letters = Texture(std::move(letters), scale);
    return piece;
}

void TextField::draw(Painter& painter)
{
    layout();
    Layout& layout = *_layout;
    // Two hundred countries may wait below a window: none of them is written
    // before it comes into sight.
    const double edge = layout.fontSize + _glowBlur;
    const Rectangle& words = layout.bounds;
    if (!painter.sees({words.x - edge, words.y - edge, words.width + 2 * edge, words.height + 2 * edge}))
        return;
    if (std::exchange(layout.pixelsPerPoint, painter.pixelsPerPoint()) != painter.pixelsPerPoint()) {
        layout.pieces.clear();
        // Long texts are higher than a picture may be.
        constexpr double HIGHEST = 1024;
        const auto linesAPiece = std::size_t(std::max(1.0, HIGHEST / (layout.lineHeight() * layout.pixelsPerPoint)));
        for (std::size_t i = 0; i < layout.lines.size(); i += linesAPiece)
            layout.pieces.push_back(write(i, std::min(i + linesAPiece, layout.lines.size()), layout.pixelsPerPoint));
    }
    for (const Piece& piece : layout.pieces) {
        // A weak blur is thin: it is laid on until it has the strength asked for.
        for (double left = _glowAlpha; left > 0; left -= 1)
            painter.letters(piece.glow, piece.glowCorner, _glowColor, std::min(left, 1.0));
        painter.letters(piece.letters, piece.corner, _color);
    }
}
