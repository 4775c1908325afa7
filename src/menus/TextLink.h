#pragma once
#include "stage/Container.h"

// Underlined words that lead somewhere: they send "triggered" like a button.
class TextLink : public Container {
public:
    TextLink(const std::string& text, double fontSize, uint32_t color);
};
