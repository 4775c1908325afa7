/*
 * Packs the pictures of one atlas onto sheets and writes an image and a list for each. pack()
 * estimates a width that gives a nearly square sheet, and arrange() fills it row by row without
 * painting anything, so a second try at full width costs little. Only the final layout is painted,
 * by put(). Places and painted pictures share their index throughout.
 */
#include "Packing.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <numeric>

namespace {

constexpr int LARGEST = 2048;
constexpr int BORDER = 2; // repeated edge pixels around each picture

struct Place {
    // x and y are the corner of the picture itself, inside its border; sheets count from 0.
    int sheet, x, y;
};

struct Size {
    int width = 0, height = 0;
};

struct Layout {
    std::vector<Place> places;
    std::vector<Size> sheets;
};

// Rows of pictures, the tallest first.
Layout arrange(const std::vector<Canvas>& painted, int width)
{
    std::vector<size_t> order(painted.size());
    std::iota(order.begin(), order.end(), 0);
    // Similar heights in a row waste little room. The stable sort keeps equal ones in their given
    // order, so the same input gives the same layout.
    std::stable_sort(
        order.begin(), order.end(), [&](size_t a, size_t b) { return painted[a].height > painted[b].height; });
    // Begins with one empty sheet, so back() below has something to return.
    Layout layout{std::vector<Place>(painted.size()), {{}}};
    int x = 0, y = 0, row = 0;
    for (size_t i : order) {
        const int w = painted[i].width + 2 * BORDER, h = painted[i].height + 2 * BORDER;
        // A row is as high as its tallest picture. pack() makes the width no smaller than the
        // widest one with its border, so each fits into an empty row.
        if (x + w > width) {
            x = 0;
            y += row;
            row = 0;
        }
        if (y + h > LARGEST) {
            x = y = row = 0;
            layout.sheets.push_back({});
        }
        layout.places[i] = {int(layout.sheets.size()) - 1, x + BORDER, y + BORDER};
        x += w;
        row = std::max(row, h);
        Size& sheet = layout.sheets.back();
        // A sheet grows only as far as its pictures reach, which may be less than the width
        // allowed.
        sheet = {std::max(sheet.width, x), std::max(sheet.height, y + h)};
    }
    return layout;
}

// Coordinates beyond the picture are clamped to its nearest edge pixel, which fills the border;
// smooth scaling then finds no foreign colours there. The picture must be at least one pixel wide
// and high.
void put(const Canvas& picture, Canvas& sheet, const Place& place)
{
    for (int y = -BORDER; y < picture.height + BORDER; ++y)
        for (int x = -BORDER; x < picture.width + BORDER; ++x)
            sheet.at(place.x + x, place.y + y)
                = picture.at(std::clamp(x, 0, picture.width - 1), std::clamp(y, 0, picture.height - 1));
}

}

std::vector<std::string> pack(const Atlas& atlas, const std::vector<Canvas>& painted, const std::filesystem::path& data)
{
    int width = 64;
    double area = 0;
    for (size_t i = 0; i < painted.size(); ++i) {
        const Canvas& picture = painted[i];
        if (std::max(picture.width, picture.height) + 2 * BORDER > LARGEST)
            fail(atlas.pictures[i].place, "\"" + atlas.pictures[i].name + "\" is too large for an atlas");
        width = std::max(width, picture.width + 2 * BORDER);
        area += double(picture.width + 2 * BORDER) * (picture.height + 2 * BORDER);
    }
    // A tenth more area allows for gaps. Four pictures of 96 by 96 take 100 by 100 each with
    // borders: the root of 44000 gives a width of 209, so two rows of two.
    width = std::min(LARGEST, std::max(width, int(std::sqrt(area * 1.1))));
    Layout layout = arrange(painted, width);
    // The narrower width ran out of height, so the full width may still save a sheet.
    if (layout.sheets.size() > 1)
        layout = arrange(painted, LARGEST);

    std::vector<std::string> written;
    for (size_t sheet = 0; sheet < layout.sheets.size(); ++sheet) {
        // The first sheet keeps the plain path and the second, with index 1, gets "-2".
        const std::string path = atlas.path + (sheet ? "-" + std::to_string(sheet + 1) : "");
        Canvas canvas(layout.sheets[sheet].width, layout.sheets[sheet].height);
        std::string list;
        for (size_t i = 0; i < painted.size(); ++i) {
            const Place& place = layout.places[i];
            if (place.sheet != int(sheet))
                continue;
            put(painted[i], canvas, place);
            list += "  <picture name=\"" + atlas.pictures[i].name + "\" x=\"" + std::to_string(place.x) + "\" y=\""
                + std::to_string(place.y) + "\" width=\"" + std::to_string(painted[i].width) + "\" height=\""
                + std::to_string(painted[i].height) + "\"/>\n";
        }
        canvas.save(data / (path + ".png"));
        std::ofstream(data / (path + ".xml")) << "<atlas image=\"" << std::filesystem::path(path).filename().string()
                                              << ".png\" scale=\"" << PIXELS_PER_POINT << "\">\n"
                                              << list << "</atlas>\n";
        written.push_back(path);
    }
    return written;
}
