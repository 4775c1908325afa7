#pragma once
#include "stage/SizedObject.h"
#include "stage/Texture.h"

// Words in a box. Lines break at blanks where the box ends, and at "\n".
class TextField : public SizedObject {
public:
    static constexpr const char* LEFT = "left";
    static constexpr const char* CENTER = "center";
    static constexpr const char* RIGHT = "right";
    static constexpr const char* TOP = "top";
    static constexpr const char* BOTTOM = "bottom";

    TextField(double width, double height, std::string text = {}, std::string fontName = {}, double fontSize = 12,
        uint32_t color = 0);

    const std::string& text() const { return _text; }
    void setText(std::string text);
    const std::string& fontName() const { return _fontName; }
    void setFontName(std::string name); // empty: a plain sans
    double fontSize() const { return _fontSize; }
    void setFontSize(double size);
    uint32_t color() const { return _color; }
    void setColor(uint32_t color) { _color = color; }
    const std::string& hAlign() const { return _hAlign; } // centred at first, both ways
    void setHAlign(std::string align);
    const std::string& vAlign() const { return _vAlign; }
    void setVAlign(std::string align);
    bool autoScale() const { return _autoScale; }
    void setAutoScale(bool autoScale); // written smaller until it fits the box
    void setUnderline(bool underline);
    void setGlow(uint32_t color, double alpha = 1, double blur = 2); // round the letters; blur in points

    Rectangle textBounds() const; // what the letters cover, in its own space
    double writtenSize() const; // of the letters, once they fit

protected:
    void draw(Painter& painter) override;
    void resized() override { changed(); }

private:
    struct Layout;
    struct Piece;
    const Layout& layout() const;
    void breakLines(Layout& layout) const;
    bool fits(const Layout& layout) const;
    Piece write(std::size_t firstLine, std::size_t lastLine, double pixelsPerPoint) const;
    void changed();

    std::string _text, _fontName;
    double _fontSize;
    uint32_t _color;
    std::string _hAlign = CENTER, _vAlign = CENTER;
    bool _autoScale = false, _isUnderlined = false;
    uint32_t _glowColor = 0;
    double _glowAlpha = 0, _glowBlur = 0;
    mutable std::shared_ptr<Layout> _layout; // none: to be laid out anew
};
