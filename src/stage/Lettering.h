#pragma once
#include "stage/Bitmap.h"

// Measures and writes single lines of text. A font name stands for several
// files: each letter comes from the first that has it, and one that none has
// from the fonts that help out.
class Lettering {
public:
    Lettering() = delete;

    static bool canWrite(char32_t letter); // in every font

    // In points, the same for every window.
    static double width(const std::string& text, const std::string& fontName, double fontSize);
    static double ascent(const std::string& fontName, double fontSize);
    static double descent(const std::string& fontName, double fontSize);

    // White letters, as high as ascent and descent together.
    static Bitmap write(const std::string& text, const std::string& fontName, double fontSize, double pixelsPerPoint);

    static void preload(); // every font that the game itself writes
    static void close();
};
