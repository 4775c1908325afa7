#include "velos/List.h"

std::vector<std::shared_ptr<ListRow>> List::rows() const
{
    std::vector<std::shared_ptr<ListRow>> rows;
    for (int i = 0; i < numChildren(); ++i)
        rows.push_back(std::static_pointer_cast<ListRow>(childAt(i)));
    return rows;
}

void List::addRow(std::shared_ptr<ListRow> row)
{
    row->setY(localBounds().height);
    addChild(std::move(row));
}

void List::rearrange()
{
    double y = 0;
    for (const auto& row : rows()) {
        if (!row->visible())
            continue;
        if (childIndex(*row) > 0)
            row->setY(y);
        y += row->getCurrentHeight();
    }
}

void List::init()
{
    for (const auto& row : rows())
        row->init();
}

void List::deinit()
{
    for (const auto& row : rows())
        row->deinit();
}

void List::update()
{
    for (const auto& row : rows())
        row->update();
}

void List::clear()
{
    removeChildren();
}
