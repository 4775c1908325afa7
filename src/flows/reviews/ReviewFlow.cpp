/*
 * Lays out the review of an episode on one page: two plates of money on the left, the meters in
 * two columns beside them, and the cards of the episode below. buildPage() picks one row height
 * and hands it to addMoney() and addMeters(), which both stack rows from TOP with the same gap, so
 * that their plates line up. OK closes the review first and then tells the listeners.
 */
#include "flows/reviews/ReviewFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "flows/reviews/CardStrip.h"
#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/person/Player.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/SoundManager.h"
#include "world/AttributeDisplay.h"

namespace {

constexpr double GAP = 6, MONEY = 118; // between the plates; the width of the first column

}

// The page keeps its own copy of the review, filled before update(), since addMoney() and
// addMeters() read from it.
ReviewFlow::ReviewFlow(const Story::Review& review)
    : _review(review)
{
    update(0);
}

void ReviewFlow::playSound()
{
    SoundManager::playSound(Sounds::SFX_LIFE_CARDS);
}

// Without a decision to look back on, money and meters have the whole page.
void ReviewFlow::buildPage(int)
{
    constexpr double ROW = 46, HIGH_ROW = 86, CAPTION_SIZE = 16, TRAY_HEIGHT = 78, MARGIN = 5;
    const std::vector<LifeCardRecord> cards = life().lifecards().getCardsOfEpisode();
    const double row = cards.empty() ? HIGH_ROW : ROW;
    addFlowBg(FlowText::getText(FlowText::REVIEW_FLOW_REVIEW_AT_TITLE, life().player().age()));
    addMoney(row);
    addMeters(row);

    // The end of both rows: 2 * 46 + 6 + 5 = 103 below TOP with cards, and 183 with the high rows.
    const double below = TOP + 2 * row + GAP + MARGIN;
    addLine(FlowText::getText(cards.empty() ? FlowText::REVIEW_NO_LIFE_CARDS_PLAYED : FlowText::REVIEW_FLOW_LIFE_CARDS),
        LEFT, below, WIDTH / 2, CAPTION_SIZE);
    addLine(FlowText::getText(FlowText::REVIEW_FLOW_STRESS_ACCUMULATED, life().chapter().decayRate()), LEFT + WIDTH / 2,
        below, WIDTH / 2, CAPTION_SIZE, AttributeDisplay::getColor(Attributes::STRESS))
        .setHAlign(TextField::RIGHT);
    if (!cards.empty()) {
        const double tray = below + CAPTION_SIZE + MARGIN;
        place(makePlate(WIDTH, TRAY_HEIGHT, Constants::SAND_COLOR), LEFT, tray);
        place(std::make_shared<CardStrip>(cards), 0, tray + MARGIN + 2);
    }
    addOkButton();
}

void ReviewFlow::addMoney(double height)
{
    constexpr double MARGIN = 8, CAPTION_SIZE = 14, FIGURE_SIZE = 20, LINES = 42;
    double y = TOP;
    for (const auto& [caption, amount] : {std::pair{FlowText::REVIEW_FLOW_INCOME, _review.income},
             std::pair{FlowText::REVIEW_FLOW_EXPENSES, _review.expense}}) {
        place(makePlate(MONEY, height), LEFT, y);
        // The two lines are centred as a block of 42: they begin 2 below the plate's top in a row
        // of 46, and 22 below it in one of 86.
        const double width = MONEY - 2 * MARGIN, top = y + (height - LINES) / 2;
        addLine(FlowText::getText(caption), LEFT + MARGIN, top, width, CAPTION_SIZE);
        addLine(dollars(amount), LEFT + MARGIN, top + CAPTION_SIZE + 2, width, FIGURE_SIZE, Constants::UI_FONT_COLOR);
        y += height + GAP;
    }
}

// Each with what has become of it: beside the meter, or below it where there is room.
void ReviewFlow::addMeters(double height)
{
    constexpr double X = LEFT + MONEY + GAP, WIDE = (RIGHT - X - GAP) / 2, MARGIN = 6;
    for (const Attributes::Id id : Attributes::ATTRIBUTES) {
        // The id itself gives the place: 0 and 1 share the first row, 2 and 3 the second.
        // Renumbering the attributes would move their plates.
        const double x = X + id % 2 * (WIDE + GAP), y = TOP + id / 2 * (height + GAP);
        place(makePlate(WIDE, height), x, y);
        const int change = _review.changes[id];
        // A negative number brings its own sign; no change reads "+0".
        const std::string text = (change < 0 ? "" : "+") + std::to_string(change);
        const auto meter = std::make_shared<AttributeDisplay>(id);
        const double room = WIDE - 2 * MARGIN, high = meter->height();
        // In a row of 86 a meter less than about 28.7 high gets its figure below it. The height is
        // read before the meter is scaled to the width of the plate.
        if (height > 3 * high) {
            constexpr double SIZE = 26;
            meter->setScale(room / meter->width());
            place(meter, x + MARGIN, y + 2 * MARGIN);
            place(makeText(text, room, SIZE + 2, SIZE, AttributeDisplay::getColor(id)), x + MARGIN,
                y + height - SIZE - 2 * MARGIN);
        } else {
            constexpr double SIZE = 17;
            place(meter, x + MARGIN, y + (height - high) / 2);
            // The figure gets what the meter leaves of the plate, less 3 on either side.
            const double behind = x + MARGIN + meter->width() + 3;
            addLine(
                text, behind, y + (height - SIZE - 2) / 2, x + WIDE - behind - 3, SIZE, AttributeDisplay::getColor(id));
        }
    }
}

void ReviewFlow::onNext()
{
    _container->setTouchable(false); // it may stay for a while
    // Closed before the dispatch, so that whoever hears closedSignal finds the review already
    // over. With touches off, neither can happen twice.
    Story::closeReview();
    closedSignal().dispatch();
}
