#pragma once
#include <string>

// Where two bones meet, in points; y grows downwards.
struct Joint {
    double x = 0, y = 0;
};

// Where a bone ends that hangs from a joint: 0 degrees is straight down,
// positive angles swing forwards, to the right.
Joint along(Joint from, double degrees, double length);
Joint between(Joint a, Joint b, double part);

// A limb, round at both ends, that may be thicker at one than at the other; or
// a sleeve or trouser leg, which is cut off straight at its end.
std::string limb(Joint a, double thickA, Joint b, double thickB, const std::string& colour, bool cut = false);

// A lighter (above 1) or darker colour; shade leans towards blue, as it does on
// a sunny street. The shape "dusk" of the clothes darkens by as much as 0.8.
std::string toned(const std::string& colour, double lightness);
