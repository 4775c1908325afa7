#include "velos/Row.h"

#include "stage/Image.h"
#include "stage/TextField.h"

Row::Row(double allocatedWidth, double allocatedHeight, int sidePadding, uint32_t backgroundColor,
    const std::string& fontName, double fontSize, uint32_t fontColor)
    : _allocatedWidth(allocatedWidth)
    , _allocatedHeight(allocatedHeight)
    , _backgroundColor(backgroundColor)
    , _fontName(fontName)
    , _fontSize(fontSize)
    , _fontColor(fontColor)
    , _nextX(sidePadding)
{
}

void Row::init(const std::vector<Cell>& cells)
{
    for (const Cell& cell : cells) {
        if (const auto* text = std::get_if<RowStringData>(&cell))
            addTextField(*text);
        else
            addImage(std::get<RowTextureData>(cell));
    }
    _background = addChildAt(std::make_shared<Quad>(_allocatedWidth, _allocatedHeight, _backgroundColor), 0);
}

void Row::place(DisplayObject& cell, double width)
{
    cell.setX(_nextX);
    _nextX += width;
}

std::shared_ptr<TextField> Row::addTextField(const RowStringData& cell)
{
    // The words of two cells side by side never touch.
    const double gap = cell.hAlign == TextField::LEFT ? 4 : 0;
    const auto text = addChild(std::make_shared<TextField>(
        cell.width - gap, _allocatedHeight - 2, cell.text, _fontName, _fontSize, _fontColor));
    text->setName(cell.name);
    text->setHAlign(cell.hAlign);
    text->setAutoScale(true);
    place(*text, cell.width);
    return text;
}

std::shared_ptr<Container> Row::addImage(const RowTextureData& cell)
{
    const auto slot = addChild(std::make_shared<Container>());
    slot->setTouchable(false);
    slot->setName(cell.name + "_parent");
    slot->addChild(std::make_shared<Quad>(cell.width, _allocatedHeight))->setAlpha(0);
    if (cell.texture) {
        const auto picture = slot->addChild(std::make_shared<Image>(cell.texture));
        picture->setName(cell.name);
        const double width = picture->width(), height = picture->height();
        const double room = cell.width - width;
        const double left = cell.hAlign == TextField::LEFT ? 0 : cell.hAlign == TextField::RIGHT ? room : room / 2;
        const double scale = std::min(1.0, _allocatedHeight / height); // about its middle
        picture->setScale(scale);
        picture->setPosition(left + width * (1 - scale) / 2, (_allocatedHeight - height * scale) / 2);
    }
    place(*slot, cell.width);
    return slot;
}
