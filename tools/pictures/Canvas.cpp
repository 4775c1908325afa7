/*
 * Renders SVG into pixels and prepares them for stretching and scaling. Canvas::draw() wraps the
 * drawing in a document, lets librsvg paint it on a cairo surface and turns the result into
 * colours that no longer depend on opacity. paint() does this for one picture, then cuts its ends
 * if it has any, and last gives invisible pixels a colour. Failures end in fail() with the place
 * of the picture.
 */
#include "Canvas.h"

#include "Element.h"

#include <cairo.h>
#include <librsvg/rsvg.h>
#include <png.h>

#include <cmath>
#include <cstring>

Canvas Canvas::draw(
    const std::string& drawing, double width, double height, double pixelsPerPoint, const std::string& place)
{
    // Sizes are rounded to whole pixels. The document stretches to fill them without keeping its
    // proportions, so the rounding leaves no empty rim.
    Canvas canvas(int(std::lround(width * pixelsPerPoint)), int(std::lround(height * pixelsPerPoint)));
    const std::string svg = "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" "
                            "preserveAspectRatio=\"none\" viewBox=\"0 0 "
        + written(width) + " " + written(height) + "\">" + drawing + "</svg>";

    GError* error = nullptr;
    // The stream reads straight from "svg" without a copy, so the text must live until the handle
    // has been made.
    GInputStream* stream = g_memory_input_stream_new_from_data(svg.data(), svg.size(), nullptr);
    // Huge, because a street of windows is longer than a usual document may be.
    RsvgHandle* handle = rsvg_handle_new_from_stream_sync(stream, nullptr, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error);
    g_object_unref(stream);
    if (!handle)
        fail(place, error->message);
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, canvas.width, canvas.height);
    cairo_t* pen = cairo_create(surface);
    const RsvgRectangle all{0, 0, double(canvas.width), double(canvas.height)};
    const bool good = rsvg_handle_render_document(handle, pen, &all, &error);
    cairo_destroy(pen);
    g_object_unref(handle);
    if (!good)
        fail(place, error->message);

    // cairo may still hold back drawing; its pixels may be read only after this.
    cairo_surface_flush(surface);
    const unsigned char* row = cairo_image_surface_get_data(surface);
    // A row in memory can be longer than the width, so the step is the surface's stride.
    for (int y = 0; y < canvas.height; ++y, row += cairo_image_surface_get_stride(surface)) {
        const auto* source = reinterpret_cast<const uint32_t*>(row);
        for (int x = 0; x < canvas.width; ++x) {
            const uint32_t weak = source[x], alpha = weak >> 24;
            if (!alpha)
                continue;
            // cairo stores colours multiplied by opacity; this divides them again, rounding to the
            // nearest. At opacity 128 a stored 64 becomes (64 * 255 + 64) / 128 = 128. Pixels of
            // opacity 0 were skipped above, as there is nothing to divide by.
            const auto full
                = [&](int shift) { return std::min(255u, ((weak >> shift & 255) * 255 + alpha / 2) / alpha); };
            // Red moves from the third byte to the lowest, the order that save() hands to libpng
            // as RGBA on a little-endian machine.
            canvas.at(x, y) = full(16) | full(8) << 8 | full(0) << 16 | alpha << 24;
        }
    }
    cairo_surface_destroy(surface);
    return canvas;
}

void Canvas::save(const std::filesystem::path& file) const
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = width;
    image.height = height;
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST; // to read: half the time for a tenth more room
    std::filesystem::create_directories(file.parent_path());
    if (!png_image_write_to_file(&image, file.c_str(), 0, pixels.data(), 0, nullptr))
        fail(file.string(), image.message);
}

namespace {

// Scaling mixes neighbours, also invisible ones: those take the colour of the
// nearest visible pixel, so that no rim turns dark.
void spreadColours(Canvas& canvas)
{
    constexpr uint32_t FAINT = 8; // too thin to tell its colour
    std::vector<int> edge;
    std::vector<bool> known(canvas.pixels.size());
    for (size_t i = 0; i < canvas.pixels.size(); ++i)
        if (canvas.pixels[i] >> 24 >= FAINT) {
            known[i] = true;
            edge.push_back(int(i));
        }
    // The list grows while it is read. All visible pixels come first, so colour spreads outwards
    // one ring at a time and each pixel takes it from the closest source, counted in steps along
    // rows and columns. Opacity stays as it was.
    for (size_t next = 0; next < edge.size(); ++next) {
        const int i = edge[next], x = i % canvas.width, y = i / canvas.width;
        const auto colour = canvas.pixels[i] & 0xFFFFFF;
        const auto give = [&](int to) {
            if (known[to])
                return;
            known[to] = true;
            canvas.pixels[to] = (canvas.pixels[to] & 0xFF000000) | colour;
            edge.push_back(to);
        };
        // Without these checks the colour would run over the end of a row into the next one, or
        // out of the picture.
        if (x > 0)
            give(i - 1);
        if (x + 1 < canvas.width)
            give(i + 1);
        if (y > 0)
            give(i - canvas.width);
        if (y + 1 < canvas.height)
            give(i + canvas.width);
    }
}

// Keeps both ends and the one column between them that is stretched. Its
// neighbours become equal to it, or they would shine into the stretched part.
Canvas cutEnds(const Canvas& whole, const Picture& picture)
{
    // The ends are counted in pixels. A picture 100 wide with ends of 20 and 30 becomes 51 wide:
    // columns 0 to 19, column 20 to be stretched, then the last 30. The left end must be at least
    // 1, which paint() checks.
    const int left = picture.leftEnd, right = picture.rightEnd;
    if (left + 1 + right > whole.width)
        fail(picture.place, "the ends of \"" + picture.name + "\" are wider than the picture");
    Canvas cut(left + 1 + right, whole.height);
    for (int y = 0; y < whole.height; ++y) {
        for (int x = 0; x < left; ++x)
            cut.at(x, y) = whole.at(x, y);
        for (int x = 0; x < right; ++x)
            cut.at(left + 1 + x, y) = whole.at(whole.width - right + x, y);
        const uint32_t middle = cut.at(left, y) = whole.at(left, y);
        cut.at(left - 1, y) = middle;
        if (right)
            cut.at(left + 1, y) = middle;
    }
    return cut;
}

}

Canvas paint(const Picture& picture)
{
    Canvas canvas = Canvas::draw(picture.drawing, picture.width, picture.height, PIXELS_PER_POINT, picture.place);
    if (picture.leftEnd)
        canvas = cutEnds(canvas, picture);
    // After the cut, so that colour comes only from columns that are kept.
    spreadColours(canvas);
    return canvas;
}
