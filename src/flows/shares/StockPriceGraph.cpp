#include "flows/shares/StockPriceGraph.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/shares/Stocks.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Quad.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Circle.h"
#include "velos/MonthTabBar.h"
#include "velos/Parts.h"
#include "velos/VeloEvent.h"

namespace {

constexpr int POINTS = 10;
constexpr double WIDTH = 380, HEIGHT = 150, MARGIN = 10; // the margin lies over and behind the line
constexpr double SPACING = (WIDTH - MARGIN) / (POINTS - 1);
constexpr uint32_t INK = Constants::FLOW_ICON_COLOR;

// Whole dollars, as many as can be read: every one, every second, fifth, tenth …
double getScaleStep(double range)
{
    constexpr double MOST = 10;
    double step = 1;
    for (int i = 0; range / step > MOST; ++i)
        step *= i % 3 == 1 ? 2.5 : 2;
    return step;
}

}

StockPriceGraph::StockPriceGraph()
{
    constexpr double TABS = 17, TABS_TOP = 4, TAB_SPACING = 3, TABS_WIDTH = 386, PLOT_X = 20, PLOT_Y = 65;
    for (const double x : {TABS, TABS + 55})
        addChild(makePicture(Textures::TABBAR_BG_HISTORY))->setPosition(x, TABS_TOP);
    addChild(makeText("Interval", TABS_WIDTH, 16, 14, INK))->setPosition(TABS, 37);
    _plot = addChild(std::make_shared<Container>());
    _plot->setPosition(PLOT_X, PLOT_Y);
    const auto tabs = addChild(std::make_shared<MonthTabBar>());
    tabs->setX(TABS + 2);
    tabs->setTabSpacing(TAB_SPACING);
    tabs->addEventListener(VeloEvent::CHANGE, this, [this, tabs = tabs.get()] { plot(tabs->selectedIndex()); });
    tabs->addTabs({"1D", "1W", "1M", "3M", "6M", "1Y", "5Y"});
    tabs->setFontSize(17);
    _plot->addEventListener(TouchEvent::TOUCH, this, &StockPriceGraph::onTouch);
}

void StockPriceGraph::plot(int range)
{
    _plot->removeChildren();
    _plot->addChild(std::make_shared<Quad>(WIDTH, HEIGHT));
    for (int i = 1; i < POINTS; i += 2) {
        const double x = (i - 0.5) * SPACING;
        const auto band = std::make_shared<Quad>(std::min(SPACING, WIDTH - x), HEIGHT, Constants::SAND_COLOR);
        band->setAlpha(0.55);
        _plot->addChild(band)->setX(x);
    }
    _plot->addChild(std::make_shared<Quad>(1, HEIGHT, 0));
    _plot->addChild(std::make_shared<Quad>(WIDTH, 1, 0))->setY(HEIGHT - 1);
    _dots.clear();
    const auto history = life().stocks().stockGraphHistory().getHistory(range, POINTS);
    if (history.empty())
        return;

    const auto [cheapest, dearest] = std::minmax_element(
        history.begin(), history.end(), [](const auto& a, const auto& b) { return a.value < b.value; });
    const double lowest = std::floor(cheapest->value - 1), highest = std::ceil(dearest->value + 1);
    drawScale(lowest, highest);
    for (const StockGraphHistoryItem& item : history) {
        constexpr double RADIUS = 2.5, DATE_WIDTH = SPACING - 1, DATE_HEIGHT = 28, DATE_SIZE = 11;
        const double height = (item.value - lowest) / (highest - lowest) * (HEIGHT - MARGIN);
        const Point place{double(_dots.size()) * SPACING, HEIGHT - height};
        if (!_dots.empty())
            drawLine(_dots.back().place, place);
        _dots.push_back({place, item.value});
        _plot->addChild(std::make_shared<Circle>(RADIUS, INK))->setPosition(place.x - RADIUS, place.y - RADIUS);
        _plot->addChild(makeText(item.label, DATE_WIDTH, DATE_HEIGHT, DATE_SIZE, INK))
            ->setPosition(place.x - DATE_WIDTH / 2, HEIGHT + 1);
    }
    _price = _plot->addChild(makeText("", 80, 18, 16, INK));
    showPrice(int(_dots.size()) - 1);
}

void StockPriceGraph::drawScale(double lowest, double highest)
{
    constexpr double ROOM = 42, GAP = 5, SIZE = 13;
    const double step = getScaleStep(highest - lowest);
    for (double dollar = (std::floor(lowest / step) + 1) * step; dollar <= highest; dollar += step) {
        const double y = HEIGHT - (dollar - lowest) / (highest - lowest) * (HEIGHT - MARGIN);
        const auto line = _plot->addChild(std::make_shared<Quad>(WIDTH, 1, INK));
        line->setAlpha(0.2);
        line->setY(y);
        const auto label = _plot->addChild(makeLabel(dollars(dollar), ROOM, SIZE, INK));
        label->setHAlign(TextField::RIGHT);
        label->setPosition(-GAP - ROOM, y - label->height() / 2);
    }
}

void StockPriceGraph::drawLine(Point from, Point to)
{
    constexpr double THICKNESS = 1.5;
    const double dx = to.x - from.x, dy = to.y - from.y;
    const auto line = _plot->addChild(std::make_shared<Quad>(std::hypot(dx, dy), THICKNESS, INK));
    line->setPivotY(THICKNESS / 2);
    line->setPosition(from.x, from.y);
    line->setRotation(std::atan2(dy, dx));
}

void StockPriceGraph::onTouch(TouchEvent& event)
{
    constexpr double REACH = 18; // of a finger round a point
    if (event.touch().phase != Touch::ENDED || _dots.empty())
        return;
    const Point finger = event.touch().location(*_plot);
    const int nearest = std::clamp(int(std::lround(finger.x / SPACING)), 0, int(_dots.size()) - 1);
    const Point place = _dots[std::size_t(nearest)].place;
    _price->setVisible(std::hypot(finger.x - place.x, finger.y - place.y) <= REACH);
    if (_price->visible())
        showPrice(nearest);
}

void StockPriceGraph::showPrice(int index)
{
    constexpr double GAP = 4;
    const Dot& dot = _dots[std::size_t(index)];
    _price->setText(Utils::getNumberWithCommas(dot.price, 2, "$"));
    const double half = _price->textBounds().width / 2 + GAP;
    const double middle = std::clamp(dot.place.x, half, WIDTH - half); // clear of the scale
    _price->setPosition(middle - _price->width() / 2, dot.place.y - GAP - _price->height());
}
