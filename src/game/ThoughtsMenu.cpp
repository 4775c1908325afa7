#include "game/ThoughtsMenu.h"

#include "life/GameManager.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "velos/ButtonArrow.h"
#include "velos/ButtonCustom.h"

namespace {

// Above the meters: they say what to choose.
constexpr double ROOM = 246;

}

ThoughtsMenu::ThoughtsMenu()
    : _page(addChild(std::make_shared<Container>()))
{
    _panel->removeFromParent();
    _overlay->setAlpha(0.45);
}

void ThoughtsMenu::show()
{
    _thoughts = life().thoughts().getThoughts();
    _titles.clear(); // drawn once: the hobby stays the same while the pages are turned
    for (const Thought& thought : _thoughts)
        _titles.push_back(thought.title());
    showPage(0);
    init();
    OverlayPopup::show();
}

void ThoughtsMenu::showPage(int page)
{
    constexpr double SPACING = 4;
    _page->removeChildren();
    const auto column = _page->addChild(std::make_shared<Container>());
    const std::size_t first = std::size_t(page * DECISIONS_PER_PAGE);
    const std::size_t last = std::min(first + DECISIONS_PER_PAGE, _thoughts.size());
    double y = 0;
    for (std::size_t i = first; i < last; ++i) {
        const auto button = column->addChild(std::make_shared<ButtonGreen>(_titles[i]));
        button->setY(y);
        button->addEventListener(Event::TRIGGERED, this, [this, i] { choose(i); });
        y += button->height() + SPACING;
    }
    column->setPosition((Stage::WIDTH - column->width()) / 2, (ROOM - column->height()) / 2);
    if (page > 0)
        addArrow(page - 1, false);
    if (last < _thoughts.size())
        addArrow(page + 1, true);
}

void ThoughtsMenu::addArrow(int page, bool isNext)
{
    constexpr double DISTANCE = 15;
    const DisplayObject& column = *_page->childAt(0);
    const auto arrow = _page->addChild(std::make_shared<ButtonArrow>());
    const double width = arrow->width();
    arrow->setPosition(isNext ? column.x() + column.width() + DISTANCE + width : column.x() - DISTANCE - width,
        (ROOM - arrow->height()) / 2);
    arrow->setScaleX(isNext ? -1 : 1);
    arrow->addEventListener(Event::TRIGGERED, this, [this, page] { showPage(page); });
}

void ThoughtsMenu::choose(std::size_t index)
{
    const Thought thought = _thoughts[index];
    hide();
    life().thoughts().clickThought(thought.id(), thought.isDefault(), thought.data());
}
