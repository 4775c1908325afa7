#pragma once
#include "stage/TextField.h"

// Words in the game's font that always fit, on a coloured block if wanted.
class DisplayLabel : public TextField {
public:
    DisplayLabel(double width, double height, const std::string& text = {}, double fontSize = 12, uint32_t color = 0);

    void addBackground(uint32_t color); // or gives it another colour

protected:
    void draw(Painter& painter) override;

private:
    std::optional<uint32_t> _background;
};
