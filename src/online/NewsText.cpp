#include "online/NewsText.h"

NewsText::NewsText(
    double width, double height, const std::string& text, const std::string& fontName, double fontSize, uint32_t color)
    : TextField(width, height, text, fontName, fontSize, color)
{
    setHAlign(LEFT);
}
