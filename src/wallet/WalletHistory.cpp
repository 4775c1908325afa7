#include "wallet/WalletHistory.h"

#include "base/Utils.h"
#include "events/pages/BookingTable.h"
#include "flows/reviews/Graph.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/History.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "velos/MonthTabBar.h"
#include "velos/Parts.h"
#include "velos/Tab.h"
#include "velos/ToggleButton.h"
#include "velos/VeloEvent.h"
#include "velos/WalletConstants.h"

namespace {

constexpr int MONTHS = 6;
constexpr double TABS = 10, HEADER = 48, ROW = 26, FONT_SIZE = 15;

}

WalletHistory::WalletHistory()
    : WalletListComponent(HEADER + ROW)
    , _top(addChild(std::make_shared<Container>()))
{
    addTabs();
    _top->addChild(BookingTable{ROW, FONT_SIZE}.makeHeader())->setPosition(Constants::WALLET_PADDING, HEADER);

    AssetManager& assets = AssetManager::instance();
    _toggle = addChild(std::make_shared<ToggleButton>(
        assets.getTexture(Textures::TOGGLE_LIST), assets.getTexture(Textures::TOGGLE_GRAPH)));
    _toggle->setPosition(Constants::WALLET_PADDING + Constants::WALLET_WIDTH - _toggle->width(), TABS);
    _toggle->addEventListener(VeloEvent::TOGGLE, this, [this] { showChart(_toggle->isSelected()); });

    constexpr double CHART_X = 70, CHART_Y = 48;
    _chart = addChild(std::make_shared<Graph>(WalletConstants::CHART_WIDTH, WalletConstants::CHART_HEIGHT));
    _chart->setPosition(CHART_X, CHART_Y);
    _chart->setVisible(false);
}

void WalletHistory::addTabs()
{
    constexpr double X = 37, SPACING = 3, SIZE = 12;
    _top->addChild(makePicture(Textures::TABBAR_BG_HISTORY))->setPosition(X - 2, TABS + 4);
    _months = _top->addChild(std::make_shared<MonthTabBar>());
    _months->setTabSpacing(SPACING);
    _months->addTabs(MONTHS);
    _months->setFontSize(SIZE);
    _months->setPosition(X, TABS);
    _months->addEventListener(VeloEvent::CHANGE, this, [this](Event& event) { listMonth(*event.data<int>()); });
}

void WalletHistory::update()
{
    const auto months = life().gameTimeline().getPastMonths(MONTHS);
    for (int i = 0; i < MONTHS; ++i) {
        const bool isPast = i < int(months.size());
        Tab& tab = _months->getTabAt(i);
        tab.setTitle(
            isPast ? Utils::getMonthAndYear({months[std::size_t(i)].year, months[std::size_t(i)].month, 1}) : "");
        tab.setEnabled(isPast);
        tab.setVisible(isPast);
    }
    _months->selectTab(0);
    showChart(_toggle->isSelected());
}

void WalletHistory::listMonth(int monthsAgo)
{
    _table->removeChildren();
    const auto month = life().gameTimeline().getPastMonths(MONTHS).at(std::size_t(monthsAgo));
    if (const HistoryMonth* history = life().history().getRecords(month.month, month.year)) {
        const auto bookings = _table->addChild(std::make_shared<BookingTable>(ROW, FONT_SIZE));
        bookings->setX(Constants::WALLET_PADDING);
        for (const HistoryRecord& record : history->records())
            bookings->add(record, record.amount(),
                record.amount() < 0 ? WalletConstants::RED_FONT_COLOR : WalletConstants::GREEN_FONT_COLOR);
        bookings->addBalance(history->total());
    }
    initScrollHandler();
    scrollToTop();
}

void WalletHistory::showChart(bool isShown)
{
    constexpr int MONTHS_IN_CHART = 18;
    _top->setVisible(!isShown);
    _window->setVisible(!isShown);
    _chart->setVisible(isShown);
    if (!isShown)
        return;
    std::vector<Graph::Column> columns;
    for (const auto& [month, year] : life().gameTimeline().getPastMonths(MONTHS_IN_CHART)) {
        const HistoryMonth* history = life().history().getRecords(month, year);
        columns.push_back({Utils::getMonthAndYear({year, month, 1}), history ? history->totalIncome() : 0,
            history ? history->totalExpense() : 0});
    }
    _chart->drawCharts(std::move(columns));
}
