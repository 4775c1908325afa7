/*
 * Collects price points for the chart in four lists, each with its own pace. An update adds
 * today's point, drops the oldest ones beyond the limit and adds the passive event for the next
 * update. Each list thus hangs on its own chain of events: if one update doesn't run, nothing here
 * adds the next. The ranges of 3 and 6 months and of 5 years have no list, but are picked out of
 * the months and years.
 */
#include "life/money/shares/StockGraphHistory.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/shares/Stocks.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

namespace {

using Points = std::vector<StockGraphHistoryItem>;

std::string monthLabel(const Date& date)
{
    return Utils::getShortMonthName(date.month()) + "\n" + std::to_string(date.year());
}

std::string dayLabel(const Date& date)
{
    return Utils::getIntStringWithLeadingZero(date.day(), 2) + " " + monthLabel(date);
}

void note(Points& points, std::size_t limit, const std::string& label, const Date& next, const char* nextEvent)
{
    // This call draws today's price if nobody has asked for it yet; sharePrice() could still be
    // that of an earlier day.
    points.push_back({label, life().stocks().getStocksPrice()});
    // The check also keeps end() - limit inside the list: with 11 points and a limit of 10, one
    // goes.
    if (points.size() > limit)
        points.erase(points.begin(), points.end() - limit);
    life().gameTimeline().addPassiveGameEvent(next, nextEvent);
}

// Every so many steps back from the newest.
Points everyNth(const Points& points, int step, int count)
{
    Points chosen;
    // Of 60 months in steps of 3, a count of 10 takes the indexes 59, 56 and so on down to 32. The
    // index is signed because it must pass below 0 to end the loop, and an empty list starts at
    // -1.
    for (int i = int(points.size()) - 1; i >= 0 && int(chosen.size()) < count; i -= step)
        chosen.push_back(points[i]);
    // They were picked newest first, but the chart goes from old to new.
    std::reverse(chosen.begin(), chosen.end());
    return chosen;
}

Tree savePoints(const Points& points)
{
    return saveList(points, [](const StockGraphHistoryItem& point) {
        Tree tree = Tree::object();
        saveVariable(tree, "label", point.label);
        saveVariable(tree, "value", point.value);
        return tree;
    });
}

Points loadPoints(const Tree& tree)
{
    Points points;
    loadList(tree, [&](const Tree& saved) {
        points.push_back({loadVariable(saved, "label", std::string{}), loadVariable(saved, "value", 0.0)});
    });
    return points;
}

}

// While these run, the calendar stands at the day that they were due.
void StockGraphHistory::update1d()
{
    const Date now = today();
    note(_days, HISTORY_LIMIT_1D, dayLabel(now), now.plusDays(1), CommonEvents::ID_UPDATE_STOCK_HISTORY_1D);
}

void StockGraphHistory::update1w()
{
    const Date now = today();
    note(_weeks, HISTORY_LIMIT_1W, dayLabel(now), now.plusDays(7), CommonEvents::ID_UPDATE_STOCK_HISTORY_1W);
}

void StockGraphHistory::update1m()
{
    const Date now = today();
    // Always the first of the month, whatever today's day is. In December the month is 12, and the
    // Date has to carry it into January.
    const Date nextMonth{now.year(), now.month() + 1, 1};
    note(_months, HISTORY_LIMIT_1M, monthLabel(now), nextMonth, CommonEvents::ID_UPDATE_STOCK_HISTORY_1M);
}

void StockGraphHistory::update1y()
{
    const Date now = today();
    // Months of a Date count from 0, so this is the first of January.
    const Date nextYear{now.year() + 1, 0, 1};
    note(
        _years, HISTORY_LIMIT_1Y, "Y" + std::to_string(now.year()), nextYear, CommonEvents::ID_UPDATE_STOCK_HISTORY_1Y);
}

std::vector<StockGraphHistoryItem> StockGraphHistory::getHistory(int range, int count) const
{
    // The limits leave ten points even at the widest step: 60 months by 6, and 50 years by 5.
    switch (range) {
    case TYPE_1D: return everyNth(_days, 1, count);
    case TYPE_1W: return everyNth(_weeks, 1, count);
    case TYPE_1M: return everyNth(_months, 1, count);
    case TYPE_3M: return everyNth(_months, 3, count);
    case TYPE_6M: return everyNth(_months, 6, count);
    case TYPE_1Y: return everyNth(_years, 1, count);
    case TYPE_5Y: return everyNth(_years, 5, count);
    // An unknown range gives all the days, whatever the count.
    default: return _days;
    }
}

Tree StockGraphHistory::save() const
{
    Tree tree = Tree::object();
    tree["history1D"] = savePoints(_days);
    tree["history1W"] = savePoints(_weeks);
    tree["history1M"] = savePoints(_months);
    tree["history1Y"] = savePoints(_years);
    return tree;
}

void StockGraphHistory::load(const Tree& tree)
{
    // Only the points come back here; loading adds no events for the next updates.
    _days = loadPoints(branch(tree, "history1D"));
    _weeks = loadPoints(branch(tree, "history1W"));
    _months = loadPoints(branch(tree, "history1M"));
    _years = loadPoints(branch(tree, "history1Y"));
}
