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

double aligned(const std::string& align, double room, double size)
{
    return align == TextField::LEFT || align == TextField::TOP ? 0
        : align == TextField::CENTER                           ? (room - size) / 2
                                                               : room - size;
}

// Cuts off clear margins, which cost time whenever they are drawn; returns
// what is gone to the left and above.
Point trim(Bitmap& bitmap)
{
    int left = bitmap.width, right = 0, top = bitmap.height, bottom = 0;
    for (int y = 0; y < bitmap.height; ++y) {
        const uint32_t* row = &bitmap.at(0, y);
        const auto isInk = [](uint32_t pixel) { return pixel >> 24 != 0; };
        const int first = int(std::find_if(row, row + bitmap.width, isInk) - row);
        if (first == bitmap.width)
            continue;
        int last = bitmap.width;
        while (!isInk(row[last - 1]))
            --last;
        left = std::min(left, first);
        right = std::max(right, last);
        top = std::min(top, y);
        bottom = y + 1;
    }
    Bitmap inked(std::max(right - left, 0), std::max(bottom - top, 0));
    for (int y = 0; y < inked.height; ++y)
        std::copy_n(&bitmap.at(left, top + y), inked.width, &inked.at(0, y));
    bitmap = std::move(inked);
    return {double(left), double(top)};
}

// What soft letters throw round themselves: three passes of the mean make a
// round blur.
Bitmap blurred(const Bitmap& letters, int radius)
{
    Bitmap result(letters.width + radius * 6, letters.height + radius * 6, 0x00FFFFFF);
    const int width = result.width, height = result.height;
    std::vector<double> alpha(result.pixels.size()), next(alpha.size());
    for (int y = 0; y < letters.height; ++y) {
        for (int x = 0; x < letters.width; ++x)
            alpha[std::size_t((y + radius * 3) * width + x + radius * 3)] = letters.at(x, y) >> 24;
    }
    const auto pass = [&](int lines, int count, int lineStep, int step) {
        for (int line = 0; line < lines; ++line) {
            const auto at = [&](int i) { return std::size_t(line * lineStep + i * step); };
            double sum = 0;
            for (int i = -radius; i < count; ++i) {
                sum += i + radius < count ? alpha[at(i + radius)] : 0;
                sum -= i - radius - 1 >= 0 ? alpha[at(i - radius - 1)] : 0;
                if (i >= 0)
                    next[at(i)] = sum / (2 * radius + 1);
            }
        }
        std::swap(alpha, next);
    };
    for (int i = 0; i < 3; ++i) {
        pass(height, width, width, 1);
        pass(width, height, 1, width);
    }
    for (std::size_t i = 0; i < alpha.size(); ++i)
        result.pixels[i] = uint32_t(std::clamp(alpha[i], 0.0, 255.0)) << 24 | 0xFFFFFF;
    return result;
}

}

struct TextField::Piece {
    Texture letters, glow;
    Point corner, glowCorner;
};

// Where the lines break and how large they are written.
struct TextField::Layout {
    std::vector<Line> lines;
    double fontSize = 0;
    Rectangle bounds;
    // Written when first drawn, and again for another window.
    std::vector<Piece> pieces;
    double pixelsPerPoint = 0;

    double lineHeight() const { return fontSize + LEADING; }
    double width() const
    {
        double widest = 0;
        for (const Line& line : lines)
            widest = std::max(widest, line.width);
        return widest;
    }
};

TextField::TextField(
    double width, double height, std::string text, std::string fontName, double fontSize, uint32_t color)
    : _width(width)
    , _height(height)
    , _text(std::move(text))
    , _fontName(std::move(fontName))
    , _fontSize(fontSize)
    , _color(color)
{
}

void TextField::changed() { _layout.reset(); }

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

double TextField::width() const { return _width * std::abs(scaleX()); }

double TextField::height() const { return _height * std::abs(scaleY()); }

void TextField::setWidth(double width)
{
    _width = scaleX() != 0 ? width / std::abs(scaleX()) : width;
    changed();
}

void TextField::setHeight(double height)
{
    _height = scaleY() != 0 ? height / std::abs(scaleY()) : height;
    changed();
}

Rectangle TextField::textBounds() const { return layout().bounds; }

const TextField::Layout& TextField::layout() const
{
    if (_layout)
        return *_layout;
    _layout = std::make_shared<Layout>();
    Layout& layout = *_layout;
    if (!_text.empty()) {
        const std::string font = _fontName.empty() ? Fonts::ARIAL : _fontName;
        const auto paragraphs = split(replaceAll(_text, "\r", ""), "\n");
        layout.fontSize = _fontSize;
        for (;; layout.fontSize = std::max(layout.fontSize - 1, SMALLEST)) {
            const auto measured = [&](const std::string& text) {
                return Line{text, Lettering::width(text, font, layout.fontSize)};
            };
            // A box for a single line breaks none.
            const bool wraps = _height >= 2 * layout.lineHeight() - LEADING;
            layout.lines.clear();
            for (const std::string& paragraph : paragraphs) {
                Line line = measured(paragraph);
                if (!wraps || line.width <= _width) {
                    layout.lines.push_back(line);
                    continue;
                }
                line = {};
                bool isFirst = true;
                for (const std::string& word : split(paragraph, " ")) {
                    Line longer = measured(isFirst ? word : line.text + " " + word);
                    if (!isFirst && longer.width > _width) {
                        layout.lines.push_back(line);
                        longer = measured(word);
                    }
                    line = longer;
                    isFirst = false;
                }
                layout.lines.push_back(line);
            }
            const bool fits = layout.width() <= _width + 0.01
                && double(layout.lines.size()) * layout.lineHeight() <= _height + 0.01;
            if (!_autoScale || fits || layout.fontSize <= SMALLEST)
                break;
        }
    }
    const double width = layout.width(), height = double(layout.lines.size()) * layout.lineHeight();
    layout.bounds = {aligned(_hAlign, _width, width), aligned(_vAlign, _height, height), width, height};
    return layout;
}

TextField::Piece TextField::write(std::size_t first, std::size_t last, double scale) const
{
    const Layout& layout = *_layout;
    const std::string font = _fontName.empty() ? Fonts::ARIAL : _fontName;
    const double ascent = Lettering::ascent(font, layout.fontSize), descent = Lettering::descent(font, layout.fontSize);
    // Room for letters that lean or hang out of their line.
    const double edge = layout.fontSize / 2;
    const double height = double(last - first) * layout.lineHeight();
    Piece piece;
    piece.corner = {layout.bounds.x - edge, layout.bounds.y + double(first) * layout.lineHeight() - edge};
    Bitmap letters(int(std::ceil((layout.bounds.width + 2 * edge) * scale)),
        int(std::ceil((height + 2 * edge) * scale)), 0x00FFFFFF);
    const auto put = [&](int x, int y, uint32_t pixel) {
        if (x >= 0 && y >= 0 && x < letters.width && y < letters.height)
            letters.at(x, y) = std::max(letters.at(x, y), pixel);
    };
    for (std::size_t i = first; i < last; ++i) {
        const Line& line = layout.lines[i];
        const double left = edge + aligned(_hAlign, layout.bounds.width, line.width);
        const double top
            = edge + double(i - first) * layout.lineHeight() + (layout.lineHeight() - ascent - descent) / 2;
        Bitmap written = Lettering::write(line.text, font, layout.fontSize, scale);
        const int x = int(std::lround(left * scale)), y = int(std::lround(top * scale));
        for (int row = 0; row < written.height; ++row) {
            const uint32_t* pixels = written.pixels.data() + std::ptrdiff_t(row) * written.width;
            for (int column = 0; column < written.width; ++column) {
                if (pixels[column] >> 24)
                    put(x + column, y + row, pixels[column]);
            }
        }
        if (!_isUnderlined)
            continue;
        const int thickness = std::max(1, int(std::lround(layout.fontSize / 16 * scale)));
        const int under = int(std::lround((top + ascent + layout.fontSize / 12) * scale));
        for (int row = 0; row < thickness; ++row) {
            for (int column = 0; column < int(line.width * scale); ++column)
                put(x + column, under + row, 0xFFFFFFFF);
        }
    }
    if (_glowAlpha > 0) {
        const int radius = std::max(1, int(std::lround(_glowBlur * scale / 2)));
        piece.glowCorner = {piece.corner.x - radius * 3 / scale, piece.corner.y - radius * 3 / scale};
        piece.glow = Texture(blurred(letters, radius), scale);
    }
    const Point cut = trim(letters);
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
