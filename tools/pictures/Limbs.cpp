/*
 * Works out joints and draws limbs as SVG paths between them, and shades colours to go with them.
 * A limb is the outline around two circles, joined by the two straight lines that touch both.
 */
#include "Limbs.h"

#include "Formula.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <numbers>

Joint along(Joint from, double degrees, double length)
{
    const double angle = degrees * std::numbers::pi / 180;
    return {from.x + std::sin(angle) * length, from.y + std::cos(angle) * length};
}

Joint between(Joint a, Joint b, double part)
{
    return {a.x + (b.x - a.x) * part, a.y + (b.y - a.y) * part};
}

std::string limb(Joint a, double thickA, Joint b, double thickB, const std::string& colour, bool cut)
{
    // Keeps the division below from failing when both joints are at one point.
    const double length = std::max(std::hypot(b.x - a.x, b.y - a.y), 0.01);
    // The angle between the bone and the radius to the touching point. Equal ends give 90 degrees;
    // radii 3 and 1 at distance 4 give 60. The clamp serves circles of which one holds the other,
    // where acos would have no answer.
    const double lean = std::acos(std::clamp((thickA - thickB) / length, -1.0, 1.0));
    const double direction = std::atan2(b.y - a.y, b.x - a.x);
    const auto edge = [&](Joint centre, double radius, double side) {
        return written(centre.x + std::cos(direction + side * lean) * radius) + " "
            + written(centre.y + std::sin(direction + side * lean) * radius);
    };
    // The thicker end shows more than half of its circle, so it needs the large arc: 240 degrees
    // in that example, against 120 at the thin end.
    const auto arc = [](double radius, bool large) {
        return "A" + written(radius) + " " + written(radius) + " 0 " + (large ? "1" : "0") + " 0 ";
    };
    return "<path fill=\"" + colour + "\" d=\"M" + edge(a, thickA, 1) + "L" + edge(b, thickB, 1)
        + (cut ? "L" : arc(thickB, thickB > thickA)) + edge(b, thickB, -1) + "L" + edge(a, thickA, -1)
        + arc(thickA, thickA >= thickB) + edge(a, thickA, 1) + "Z\"/>";
}

std::string toned(const std::string& colour, double lightness)
{
    const int rgb = std::stoi(colour.substr(1), nullptr, 16);
    const auto part = [&](int shift, int dark) {
        const int value = (rgb >> shift) & 255;
        // Moves each part towards 255 or its dark end. At 0.5, a red of 100 becomes 60 and a blue
        // of 100 becomes 72, as blue stops at 45 and not 20.
        return int(value + ((lightness > 1 ? 255 : dark) - value) * std::abs(lightness - 1));
    };
    char text[16];
    std::snprintf(text, sizeof text, "#%02x%02x%02x", part(16, 20), part(8, 20), part(0, 45));
    return text;
}
