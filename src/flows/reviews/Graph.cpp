/*
 * Draws income as bars that stand on a middle line and expenses as bars that hang below it, on
 * content that scrolls sideways past a fixed scale. drawCharts() keeps the columns, derives one
 * maximum from them and rebuilds scale, bars and scrolling. Both halves share that maximum, so
 * their bars can be compared. A tap goes from onTouch() to showAmountAt(), which reads the kept
 * columns and so tells the full amount even of a bar that was trimmed.
 */
#include "flows/reviews/Graph.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "stage/Quad.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/BarChart.h"
#include "velos/GraphLabel.h"
#include "velos/Parts.h"
#include "velos/SoftEnds.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

constexpr uint32_t PAPER = 0xFFFFFF;
constexpr double BAR_WIDTH = Chart::BAR_WIDTH, BAR_SPACING = Chart::BAR_SPACING, COLUMN = BAR_WIDTH + BAR_SPACING;
constexpr double MARGIN = BAR_SPACING / 2; // before the first column, and behind the last one
constexpr double DATE_SIZE = 11, DATE_TOP = 3, DATES = DATE_TOP + DATE_SIZE + 2; // below the bars

}

// Counted in the content's coordinates, where the first bar begins at 0 and the margin before it
// lies at negative x.
double Graph::getBarPosition(int index)
{
    return BAR_WIDTH / 2 + COLUMN * index;
}

Graph::Graph(double width, double height, double fontSize)
    : _width(width)
    , _height(height)
    , _fontSize(fontSize)
{
    const auto board = addChild(std::make_shared<Container>());
    board->addChild(std::make_shared<Quad>(width, height + DATES, PAPER));
    // A sibling of the window and not its child: the amounts stand left of x = 0, where the clip
    // rectangle would cut them off.
    _scale = board->addChild(std::make_shared<Container>());
    _scale->setTouchable(false);
    _window = board->addChild(std::make_shared<Container>());
    _window->setClipRect(Rectangle{0, 0, width, height + DATES});
    _content = _window->addChild(std::make_shared<Container>());
    // Added to the window after the content, so it lies over the columns and stays in place while
    // they scroll.
    _window->addChild(std::make_shared<SoftEnds>())->init(*_content, 0, width, PAPER, true);
    board->addEventListener(TouchEvent::TOUCH, this, &Graph::onTouch);
}

void Graph::drawCharts(std::vector<Column> columns)
{
    constexpr double STEP = 1000;
    _columns = std::move(columns);
    // Rounded up to full thousands: 3200 gives 4000. Without columns it is 0.
    const int maximum = clampToInt(std::ceil(highestUsual() / STEP) * STEP);
    _scale->removeChildren();
    drawScale(maximum);
    _content->removeChildren();
    if (!_columns.empty())
        drawBars(maximum);
    _content->setX(MARGIN);
    _scrolling.init(ScrollHandler::HORIZONTAL, _width, MARGIN, *_window->parent(), *_content);
}

// A home bought or sold would flatten all other bars: what is far beyond the
// usual ends at the edge, cut through.
double Graph::highestUsual() const
{
    constexpr double FAR = 5, ROOM = 1.25;
    std::vector<double> amounts;
    for (const Column& column : _columns)
        amounts.push_back(std::max(column.income, column.expense));
    if (amounts.empty())
        return 0;
    std::ranges::sort(amounts);
    // Amounts of 2000, 3000, 4000 and 90000 have the median 4000 and the limit 20000, so 90000 is
    // far and the result is 1.25 * 4000 = 5000.
    const double median = amounts[amounts.size() / 2];
    const auto far = std::ranges::upper_bound(amounts, FAR * median);
    // A median above 0 lies below its own limit, so far[-1] exists. With a median of 0 any income
    // at all would be far, so the largest amount is taken.
    return median > 0 && far != amounts.end() ? ROOM * far[-1] : amounts.back();
}

void Graph::drawScale(int maximum)
{
    constexpr int INTERVALS = 8;
    constexpr double GAP = 5, ROOM = 52, AIR = 1.2;
    const auto addLine = [this](double x, double y, double width, double height) {
        const auto line = _scale->addChild(std::make_shared<Quad>(width, height, Constants::CHART_FONT_COLOR));
        line->setPosition(x, y);
        return line;
    };
    for (int i = 0; i <= INTERVALS; ++i) {
        const double y = _height / INTERVALS * i;
        const bool isZero = i == INTERVALS / 2;
        addLine(0, y, _width, 1)->setAlpha(isZero ? 1 : 0.2);
        // At a height of 101 and a font size of 12 the lines are 12.6 apart, less than 14.4, so
        // the odd ones stay without an amount.
        const bool isClose = _height / INTERVALS < AIR * _fontSize; // then every second line has its amount
        if (!isZero && (maximum == 0 || (isClose && i % 2)))
            continue;
        // A maximum of 5000 goes down in steps of 1250 to -5000 at the bottom. Full thousands
        // divide by 4 without a remainder.
        const std::string amount = Utils::getNumberWithCommas(maximum - maximum / (INTERVALS / 2) * i);
        const auto label = _scale->addChild(makeLabel(amount, ROOM, _fontSize, Constants::CHART_FONT_COLOR));
        label->setHAlign(TextField::RIGHT);
        label->setPosition(-GAP - ROOM, y - label->height() / 2);
    }
    addLine(-1, 0, 1, _height);
    addLine(_width, 0, 1, _height);
}

void Graph::drawBars(int maximum)
{
    const int count = int(_columns.size());
    std::vector<double> income, expense;
    for (const Column& column : _columns) {
        // Trimmed for drawing only; _columns keeps the full amounts for the cuts below and for
        // taps.
        income.push_back(std::min(column.income, maximum));
        expense.push_back(std::min(column.expense, maximum));
    }
    // The margins belong to it, and whatever stands at its end makes it no wider.
    const double length = COLUMN * count;
    const auto ground = _content->addChild(std::make_shared<Quad>(length, _height, 0));
    ground->setX(-MARGIN);
    ground->setVisible(false);
    _content->setClipRect(Rectangle{-MARGIN, 0, length, _height + DATES});
    const auto up = _content->addChild(
        std::make_shared<BarChart>(std::move(income), Constants::CHART_POSITIVE, maximum, _height / 2));
    const auto down = _content->addChild(
        std::make_shared<BarChart>(std::move(expense), Constants::CHART_NEGATIVE, maximum, _height / 2));
    down->setIsNegative(true);
    for (const auto& chart : {up, down}) {
        chart->setY(_height / 2);
        chart->setTouchable(false);
    }
    constexpr double CUT = 3, BELOW_EDGE = 8;
    for (int i = 0; i < count; ++i) {
        const Column& column = _columns[std::size_t(i)];
        for (const auto& [amount, y] :
            {std::pair{column.income, BELOW_EDGE}, std::pair{column.expense, _height - BELOW_EDGE - CUT}}) {
            // A strip in the colour of the paper, laid over the trimmed bar near its end, makes it
            // look cut.
            if (amount > maximum)
                _content->addChild(std::make_shared<Quad>(BAR_WIDTH, CUT, 0xFFFFFF))->setPosition(COLUMN * i, y);
        }
        const auto date
            = _content->addChild(makeText(column.date, COLUMN, DATE_SIZE + 2, DATE_SIZE, Constants::CHART_FONT_COLOR));
        date->setPosition(getBarPosition(i) - COLUMN / 2, _height + DATE_TOP);
    }
    _amount = _content->addChild(std::make_shared<GraphLabel>());
    _amount->setPivot(_amount->width() / 2, _amount->height() / 2);
    _amount->setVisible(false);
}

void Graph::onTouch(TouchEvent& event)
{
    constexpr double LONGEST_TAP = 10;
    const Touch& touch = event.touch();
    // A longer drag was meant to scroll. The charts are not touchable, so a tap on a bar doesn't
    // count as one on the content.
    if (touch.phase == Touch::ENDED && !touch.isOn(*_content) && _scrolling.dragDistance() <= LONGEST_TAP)
        showAmountAt(touch.location(*_content));
}

void Graph::showAmountAt(Point point)
{
    // floor matters left of the first bar: x = -3 gives -1 and misses, while a plain cast would
    // give 0 and hit.
    const int index = int(std::floor(point.x / COLUMN));
    const bool isOnBar = index >= 0 && index < int(_columns.size()) && point.x - index * COLUMN <= BAR_WIDTH;
    if (_amount)
        _amount->setVisible(isOnBar);
    if (!isOnBar)
        return;
    const Column& column = _columns[std::size_t(index)];
    const bool isIncome = point.y < _height / 2;
    _amount->setText(Utils::getNumberWithCommas(isIncome ? column.income : column.expense));
    // Centred on its bar, but moved left where half the label would pass the clipped end of the
    // content.
    const double rightmost = _content->clipRect()->right() - _amount->width() / 2;
    _amount->setPosition(std::min(getBarPosition(index), rightmost), _height * (isIncome ? 0.25 : 0.75));
}
