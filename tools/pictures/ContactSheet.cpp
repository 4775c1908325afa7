/*
 * Fills sheets from left to right and top to bottom, each picture in its own nested SVG with its
 * name below. A full sheet is saved under the atlas path and a running number, and the layout
 * starts again at the top left.
 */
#include "ContactSheet.h"

#include <algorithm>

void drawContactSheets(const Atlas& atlas, Lettering& lettering, const std::filesystem::path& folder)
{
    constexpr double WIDTH = 1000, HEIGHT = 900, GAP = 10, CAPTION = 12, SCALE = 1.5;
    std::string file = atlas.path;
    std::replace(file.begin(), file.end(), '/', '-');

    std::string drawing;
    double x = GAP, y = GAP, row = 0;
    int sheet = 1;
    // Saves what has gathered and resets the position for the next sheet; the number goes up with
    // each file.
    const auto finish = [&](double height) {
        const std::string ground = "<rect width=\"1000\" height=\"" + written(height) + "\" fill=\"#9fb8c0\"/>";
        Canvas::draw(ground + drawing, WIDTH, height, SCALE, atlas.path)
            .save(folder / (file + "-" + std::to_string(sheet++) + ".png"));
        drawing.clear();
        x = y = GAP;
        row = 0;
    };
    for (const Picture& picture : atlas.pictures) {
        const auto caption = lettering.write(picture.name, "arial_0", 8, picture.place);
        // A name can be wider than its picture, so the wider of both decides the room.
        const double width = std::max(picture.width, caption.width);
        // The second condition keeps a picture wider than the sheet from starting new rows forever
        // empty; the one for the height below does the same for sheets.
        if (x + width + GAP > WIDTH && x > GAP) {
            x = GAP;
            y += row + GAP;
            row = 0;
        }
        if (y + picture.height + CAPTION > HEIGHT && y > GAP)
            finish(y);
        drawing += "<svg x=\"" + written(x) + "\" y=\"" + written(y) + "\" width=\"" + written(picture.width)
            + "\" height=\"" + written(picture.height) + "\" viewBox=\"0 0 " + written(picture.width) + " "
            + written(picture.height) + "\">" + picture.drawing + "</svg><path fill=\"#1c2b33\" transform=\"translate("
            + written(x) + " " + written(y + picture.height + 9) + ")\" d=\"" + caption.path + "\"/>";
        x += width + GAP;
        row = std::max(row, picture.height + CAPTION);
    }
    finish(y + row + GAP);
}
