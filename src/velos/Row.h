#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

#include <variant>

class TextField;

// What stands in the cells of a row.
struct RowStringData {
    std::string text;
    double width = 100;
    std::string hAlign = "center";
    std::string name = {}; // to find its text field by
};
struct RowTextureData {
    Texture texture; // none: an empty cell
    double width;
    std::string hAlign = "center";
    std::string name = {}; // of the picture; its cell's is this and "_parent"
};

// One line of a table: cells side by side on a coloured strip.
class Row : public Container {
public:
    using Cell = std::variant<RowStringData, RowTextureData>;

    Row(double allocatedWidth, double allocatedHeight, int sidePadding = 5, uint32_t backgroundColor = 0xFFFFFF,
        const std::string& fontName = {}, double fontSize = 12, uint32_t fontColor = 0);

    void init(const std::vector<Cell>& cells); // once
    double allocatedWidth() const { return _allocatedWidth; }
    double allocatedHeight() const { return _allocatedHeight; }

protected:
    std::shared_ptr<TextField> addTextField(const RowStringData& cell);
    std::shared_ptr<Container> addImage(const RowTextureData& cell);

    double _allocatedWidth, _allocatedHeight;
    uint32_t _backgroundColor;
    std::string _fontName;
    double _fontSize;
    uint32_t _fontColor;
    std::shared_ptr<DisplayObject> _background; // from init on

private:
    void place(DisplayObject& cell, double width);

    double _nextX; // where the next cell begins: they abut
};
