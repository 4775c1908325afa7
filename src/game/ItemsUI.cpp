#include "game/ItemsUI.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/ScrollBar.h"
#include "velos/TouchUtils.h"
#include "velos/WalletConstants.h"

namespace {

constexpr double LEFT = Constants::WALLET_PADDING, WIDTH = Stage::WIDTH - 2 * LEFT, GAP = 5;
constexpr double TABS_TOP = LEFT + GAP, TAB_WIDTH = 100, ROW = 30;
constexpr double TAB_ALPHA = 0.6;

}

ItemsUI::ItemsUI()
{
    const auto frame = addChild(ScaledSprites::getSprite(ScaledSprites::WALLET_FRAME));
    frame->setHeight(Stage::HEIGHT);
    _page = addChild(std::make_shared<Container>());
    for (int type = 0; type < Items::TOTAL_TYPES; ++type)
        addTab(type);
    const auto close = addChild(makeButton(Textures::BTN_CLOSE, this, &ItemsUI::hide));
    close->setPosition(Stage::WIDTH - GAP - close->width(), GAP);
}

void ItemsUI::addTab(int type)
{
    constexpr double SPACING = 2, MARGIN = 3, LETTERS = 14;
    const double x = LEFT + type * (TAB_WIDTH + SPACING);
    const auto tab = addChild(std::make_shared<Quad>(TAB_WIDTH, ROW, WalletConstants::HEADER_BG_COLOR));
    tab->setPosition(x, TABS_TOP);
    tab->setAlpha(TAB_ALPHA);
    TouchUtils::whenTapped(*tab, this, [this, type] { showTab(type); });
    const auto icon = addChild(makePicture(Items::getIconTextureName(type)));
    icon->setScale((ROW - 2 * MARGIN) / icon->height());
    icon->setPosition(x + MARGIN, TABS_TOP + MARGIN);
    icon->setTouchable(false);
    const double words = icon->width() + 3 * MARGIN;
    const auto title = addChild(
        makeLabel(Items::getTitle(type), TAB_WIDTH - words - MARGIN, LETTERS, WalletConstants::HEADER_FONT_COLOR));
    title->setPosition(x + words, TABS_TOP + (ROW - title->height()) / 2);
    _tabs[std::size_t(type)] = tab;
}

void ItemsUI::showTab(int type)
{
    constexpr double TITLE = 24;
    if (type == _type)
        return;
    _type = type;
    for (int tab = 0; tab < Items::TOTAL_TYPES; ++tab)
        _tabs[std::size_t(tab)]->setAlpha(tab == type ? 1 : TAB_ALPHA);
    _page->removeChildren();
    const auto icon = _page->addChild(makePicture(Items::getIconTextureName(type)));
    icon->setPosition(LEFT, TABS_TOP + ROW + GAP);
    const auto title = _page->addChild(makeLabel(Items::getTitle(type), 240, TITLE));
    title->setPosition(LEFT + icon->width() + 2 * GAP, icon->y() + (icon->height() - title->height()) / 2);
    const auto line = _page->addChild(makePicture(Textures::SEPARATOR));
    line->setPosition(LEFT, icon->y() + icon->height() + GAP);
    addList(life().items().getItems(type), line->y() + GAP);
}

void ItemsUI::addList(const std::vector<Item>& items, double y)
{
    constexpr double LETTERS = 18, COST_WIDTH = 100;
    const double height = Stage::HEIGHT - LEFT - y;
    const auto window = _page->addChild(std::make_shared<Container>());
    window->setPosition(LEFT, y);
    window->setClipRect(Rectangle{0, 0, WIDTH, height});
    const auto rows = window->addChild(std::make_shared<Container>());
    for (const Item& item : items) {
        const int number = rows->numChildren();
        const auto row = rows->addChild(std::make_shared<Container>());
        row->setY(number * ROW);
        const auto strip = row->addChild(std::make_shared<Quad>(WIDTH, ROW, WalletConstants::HEADER_BG_COLOR));
        strip->setAlpha(number % 2 == 0 ? 0.1 : 0.2);
        const auto name = row->addChild(makeLabel(item.name(), WIDTH - COST_WIDTH - 3 * GAP, LETTERS));
        name->setPosition(GAP, (ROW - name->height()) / 2);
        const auto cost = row->addChild(makeLabel(dollars(item.cost()), COST_WIDTH, LETTERS));
        cost->setHAlign(TextField::RIGHT);
        cost->setPosition(WIDTH - GAP - COST_WIDTH, name->y());
    }
    if (items.empty())
        rows->addChild(makeText("No Items", WIDTH, height - 2 * GAP, 24));
    _scrolling.init(ScrollHandler::VERTICAL, height, 0, *window, *rows);
    _scrolling.showScrollBar();
    _scrolling.scrollBar()->setX(WIDTH - GAP);
}
