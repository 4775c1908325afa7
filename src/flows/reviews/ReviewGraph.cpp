/*
 * Fills the graph with the totals of each year and pins the cards played onto their years. _cards
 * runs parallel to the life's list of card records, so an index into that list finds its card in
 * moveToCard().
 */
#include "flows/reviews/ReviewGraph.h"

#include "events/LifeCard.h"
#include "life/GameManager.h"
#include "life/money/History.h"
#include "life/person/LifeCards.h"

ReviewGraph::ReviewGraph(double width, double height, int mostYears)
    : Graph(width, height, 12)
{
    const int thisYear = today().year();
    // In 2030 with mostYears = 3 this is 2027, and the loop below ends with 2029. A huge mostYears
    // falls back to the year the game starts.
    const int firstYear = std::max(life().GAME_START_DATE_OBJECT().year(), thisYear - mostYears);
    const int lastYear = std::max(thisYear - 1, firstYear); // whoever gets no further sees the one that has begun
    std::vector<Column> columns;
    for (int year = firstYear; year <= lastYear; ++year) {
        const auto [income, expense] = life().history().getTotalIncomeExpenseForYear(year);
        columns.push_back({std::to_string(year), income, expense});
    }
    const int years = int(columns.size());
    drawCharts(std::move(columns));
    // Has to follow drawCharts(), which empties the content.
    pinCards(firstYear, years);
}

// Those of one year lie over each other like a hand of cards.
void ReviewGraph::pinCards(int firstYear, int years)
{
    constexpr double HEIGHT = 30, FAN = 5;
    std::map<int, int> played;
    for (const LifeCardRecord& record : life().lifecards().lifeCardRecords()) {
        // Added before the year is checked: a record outside the graph keeps an empty entry, so
        // that later indexes still match.
        auto& card = _cards.emplace_back();
        const int column = record.yearPlayed() - firstYear;
        if (column < 0 || column >= years)
            continue;
        const double shift = FAN * played[column]++;
        card = _content->addChild(std::make_shared<LifeCard>(record.id()));
        card->hideTitle();
        card->setPivot(card->width() / 2, card->height() / 2);
        card->setScale(HEIGHT / card->height());
        card->setPosition(getBarPosition(column) + shift, _height / 2 + shift);
        // The listener keeps an index, as a reference into _cards would dangle once the vector
        // grows.
        card->addEventListener(Event::TRIGGERED, this, [this, index = _cards.size() - 1] {
            _content->addChild(_cards[index]); // to the top
        });
    }
}

void ReviewGraph::moveToCard(int index)
{
    const auto& card = _cards.at(std::size_t(index));
    if (!card)
        return;
    _content->addChild(card);
    // The content's x that brings the card to the middle: at a width of 385, a card at 500 needs
    // 192.5 - 500 = -307.5.
    _scrolling.scrollTo(_width / 2 - card->x());
}
