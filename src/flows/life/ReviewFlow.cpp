#include "flows/life/ReviewFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "flows/life/CardStrip.h"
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

ReviewFlow::ReviewFlow(const Story::Review& review)
    : _review(review)
{
    update(0);
}

void ReviewFlow::playSound()
{
    SoundManager::playSound(Sounds::SFX_LIFE_CARDS);
}

void ReviewFlow::buildPage(int)
{
    addFlowBg(FlowText::getText(FlowText::REVIEW_FLOW_REVIEW_AT_TITLE, life().player().age()));
    addMoney();
    addMeters();
    addCards();
    addOkButton();
}

void ReviewFlow::addMoney()
{
    constexpr double PLATE_WIDTH = 130, PLATE_HEIGHT = 54, MARGIN = 8, LINE = 24;
    double y = TOP + 1;
    for (const auto& [caption, amount] : {std::pair{FlowText::REVIEW_FLOW_INCOME, _review.income},
             std::pair{FlowText::REVIEW_FLOW_EXPENSES, _review.expense}}) {
        place(makePlate(PLATE_WIDTH, PLATE_HEIGHT), LEFT, y);
        const double width = PLATE_WIDTH - 2 * MARGIN;
        addLine(FlowText::getText(caption), LEFT + MARGIN, y + 1, width, LINE);
        addLine(dollars(amount), LEFT + MARGIN, y + 1 + LINE, width, LINE, Constants::UI_FONT_COLOR);
        y += PLATE_HEIGHT + 5;
    }
}

void ReviewFlow::addMeters()
{
    constexpr double X = 163, PLATE_WIDTH = 142, PLATE_HEIGHT = 42, CHANGE = 107, CHANGE_SIZE = 18;
    for (const Attributes::Id id : Attributes::ATTRIBUTES) {
        const double x = X + id % 2 * (PLATE_WIDTH + 8), y = TOP + 1 + id / 2 * (PLATE_HEIGHT + 5);
        const int change = _review.changes[id];
        place(makePlate(PLATE_WIDTH, PLATE_HEIGHT), x, y);
        place(std::make_shared<AttributeDisplay>(id), x + 7, y + 9);
        addLine((change < 0 ? "" : "+") + std::to_string(change), x + CHANGE, y + 10, PLATE_WIDTH - CHANGE - 3,
            CHANGE_SIZE, AttributeDisplay::getColor(id));
    }
    constexpr double STRESS = 149, STRESS_SIZE = 16;
    addLine(FlowText::getText(FlowText::REVIEW_FLOW_STRESS_ACCUMULATED, life().chapter().decayRate()), X, STRESS,
        RIGHT - X, STRESS_SIZE, AttributeDisplay::getColor(Attributes::STRESS))
        .setHAlign(TextField::CENTER);
}

void ReviewFlow::addCards()
{
    constexpr double LINE = 175, CAPTION = 179, CAPTION_SIZE = 16, TRAY = 199, TRAY_HEIGHT = 57, CARDS = 204.5;
    const std::vector<LifeCardRecord> cards = life().lifecards().getCardsOfEpisode();
    place(makePicture(Textures::SEPARATOR), LEFT, LINE);
    addLine(FlowText::getText(FlowText::REVIEW_FLOW_LIFE_CARDS), LEFT, CAPTION, WIDTH, CAPTION_SIZE);
    if (!cards.empty())
        place(makePlate(WIDTH, TRAY_HEIGHT, Constants::SAND_COLOR), LEFT, TRAY);
    place(std::make_shared<CardStrip>(cards), 0, CARDS);
}

void ReviewFlow::onNext()
{
    _container->setTouchable(false); // it may stay for a while
    Story::closeReview();
    closedSignal().dispatch();
}
