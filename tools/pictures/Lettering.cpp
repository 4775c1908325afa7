/*
 * Turns text into SVG path data in three steps: HarfBuzz picks and spaces the glyphs, FreeType
 * gives their outlines, and Pen writes these down one after another along the line. The
 * constructor opens each font at one large fixed size, and write() scales the result to the size
 * asked for, so no face has to be set up again between calls.
 */
#include "Lettering.h"

#include "Formula.h"

#include <hb-ft.h>
#include FT_OUTLINE_H

namespace {

// Opened at the first call and shared by all faces, which must come from a library that is still
// open.
FT_Library library()
{
    static FT_Library one = [] {
        FT_Library opened;
        if (FT_Init_FreeType(&opened))
            fail("fonts", "cannot be opened");
        return opened;
    }();
    return one;
}

// Follows one letter's outline with its foot at a place on the line.
struct Pen {
    std::string path;
    double x, scale;

    // FreeType's y grows upwards and SVG's downwards, hence the minus. The baseline is at y = 0,
    // so most of a letter has negative y.
    void go(const char* command, std::initializer_list<const FT_Vector*> points)
    {
        path += command;
        for (const FT_Vector* point : points)
            path += written(x + point->x * scale) + " " + written(-point->y * scale) + " ";
    }
};

}

struct Lettering::Face {
    FT_Face face = nullptr;
    hb_font_t* shaper = nullptr;

    ~Face()
    {
        // The shaper goes first, as it uses the face without owning it.
        hb_font_destroy(shaper);
        FT_Done_Face(face);
    }
};

Lettering::Lettering(const Element& fonts, const std::filesystem::path& packages)
{
    for (const Element& font : fonts.children) {
        if (font.name != "font")
            continue;
        const auto file = packages / font.required("file");
        auto face = std::make_unique<Face>();
        if (FT_New_Face(library(), file.c_str(), 0, &face->face))
            fail(font.place, file.string() + " is no font");
        // An em becomes 1000 pixels of 64 units, so 64000 units. This must come before the shaper
        // is made, since that takes its scale from the face.
        FT_Set_Char_Size(face->face, 0, 1000 * 64, 72, 72);
        face->shaper = hb_ft_font_create(face->face, nullptr);
        // The first file of a font has its basic letters: enough for pictures.
        _faces.try_emplace(font.required("name"), std::move(face));
    }
}

Lettering::~Lettering() = default;

Lettering::Line Lettering::write(
    const std::string& text, const std::string& font, double size, const std::string& place)
{
    const auto found = _faces.find(font);
    if (found == _faces.end())
        fail(place, "there is no font \"" + font + "\"");
    const Face& face = *found->second;

    hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_add_utf8(buffer, text.data(), text.size(), 0, text.size());
    // Sets script, direction and language from the text itself; hb_shape() needs them.
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(face.shaper, buffer, nullptr, 0);
    unsigned count;
    const hb_glyph_info_t* letters = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* steps = hb_buffer_get_glyph_positions(buffer, nullptr);

    // Each function returns 0 to let FreeType go on. The void pointer is the Pen handed to
    // FT_Outline_Decompose() below.
    FT_Outline_Funcs follow{[](const FT_Vector* to, void* pen) {
                                static_cast<Pen*>(pen)->go("M", {to});
                                return 0;
                            },
        [](const FT_Vector* to, void* pen) {
            static_cast<Pen*>(pen)->go("L", {to});
            return 0;
        },
        [](const FT_Vector* by, const FT_Vector* to, void* pen) {
            static_cast<Pen*>(pen)->go("Q", {by, to});
            return 0;
        },
        [](const FT_Vector* a, const FT_Vector* b, const FT_Vector* to, void* pen) {
            static_cast<Pen*>(pen)->go("C", {a, b, to});
            return 0;
        },
        0, 0};
    // Brings font units to the wanted size: at size 16, an advance of 32000 units, half an em,
    // becomes 8.
    Pen pen{"", 0, size / 64000};
    for (unsigned i = 0; i < count; ++i) {
        // After shaping, "codepoint" holds the number of a glyph and no longer a character; 0 is
        // the glyph for what the font lacks.
        if (!letters[i].codepoint)
            fail(place, "font \"" + font + "\" lacks a letter of \"" + text + "\"");
        if (!FT_Load_Glyph(face.face, letters[i].codepoint, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP))
            FT_Outline_Decompose(&face.face->glyph->outline, &follow, &pen);
        // Moves on even when a glyph has no outline, as with a space. The final x is the width of
        // the line.
        pen.x += steps[i].x_advance * pen.scale;
    }
    hb_buffer_destroy(buffer);
    return {pen.path, pen.x};
}
