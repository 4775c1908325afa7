#include "flows/family/MarriageFlow.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "events/LifeCard.h"
#include "events/SocialHandler.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/MoneyDisplay.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/ScrubberCustom.h"
#include "velos/SoundManager.h"

#include <algorithm>

namespace {

// The words come in three tiers, from plain to lavish.
struct Wish {
    const char *knob, *icon, *title, *caption, *tier;
    const char *tiers[3], *descriptions[3];
};

constexpr Wish WISHES[]{
    {Textures::SCRUBBER_CIRCLE_PROPOSAL, Textures::ICON_PROPOSAL, FlowText::MARRIAGE_PROPOSAL_TITLE,
        FlowText::MARRIAGE_SUMMARY_PROPOSAL, FlowText::MARRIAGE_CATEGORY_PROPOSAL,
        {FlowText::MARRIAGE_PROPOSAL_CATEGORY_1, FlowText::MARRIAGE_PROPOSAL_CATEGORY_2,
            FlowText::MARRIAGE_PROPOSAL_CATEGORY_3},
        {FlowText::MARRIAGE_PROPOSAL_DESCRIPTION_1, FlowText::MARRIAGE_PROPOSAL_DESCRIPTION_2,
            FlowText::MARRIAGE_PROPOSAL_DESCRIPTION_3}},
    {Textures::SCRUBBER_CIRCLE_WEDDING, Textures::ICON_WEDDING, FlowText::MARRIAGE_WEDDING_TITLE,
        FlowText::MARRIAGE_SUMMARY_WEDDING, FlowText::MARRIAGE_CATEGORY_WEDDING,
        {FlowText::MARRIAGE_WEDDING_CATEGORY_1, FlowText::MARRIAGE_WEDDING_CATEGORY_2,
            FlowText::MARRIAGE_WEDDING_CATEGORY_3},
        {FlowText::MARRIAGE_WEDDING_DESCRIPTION_1, FlowText::MARRIAGE_WEDDING_DESCRIPTION_2,
            FlowText::MARRIAGE_WEDDING_DESCRIPTION_3}},
    {Textures::SCRUBBER_CIRCLE_HONEYMOON, Textures::ICON_HONEYMOON, FlowText::MARRIAGE_HONEYMOON_TITLE,
        FlowText::MARRIAGE_SUMMARY_HONEYMOON, FlowText::MARRIAGE_CATEGORY_HONEYMOON,
        {FlowText::MARRIAGE_HONEYMOON_CATEGORY_1, FlowText::MARRIAGE_HONEYMOON_CATEGORY_2,
            FlowText::MARRIAGE_HONEYMOON_CATEGORY_3},
        {FlowText::MARRIAGE_HONEYMOON_DESCRIPTION_1, FlowText::MARRIAGE_HONEYMOON_DESCRIPTION_2,
            FlowText::MARRIAGE_HONEYMOON_DESCRIPTION_3}},
};

constexpr uint32_t TIER_COLORS[]{Constants::ORANGE, Constants::GREEN, Constants::PINK};

}

MarriageFlow::MarriageFlow(bool isMoneyTools)
    : SharedFlow(isMoneyTools)
{
    if (!isMoneyTools)
        std::ranges::transform(_budgets, _budgets.begin(), &Budget::inToday);
    addVisitor(isMoneyTools ? NpcId::ID_LOAN_OFFICER : NpcId::ID_AUNT); // family belongs to a life
    update(INTRO);
}

void MarriageFlow::buildPage(int page)
{
    if (page >= PROPOSAL && page <= SUMMARY)
        addCloseButton();
    else
        removeCloseButton();
    switch (page) {
    case INTRO: return say(FlowText::MARRIAGE_INTRO);
    case DID_YOU_KNOW: return say(FlowText::MARRIAGE_DID_YOU_KNOW);
    case PROPOSAL:
    case PARTY:
    case HONEYMOON: return showBudget(page);
    case SUMMARY: return showSummary();
    case SHARE: return askToShare(FlowText::getText(FlowText::MARRIAGE_SHARE_FACEBOOK));
    case MARRIED: return showCouple();
    case RED_PACKETS: return showRedPackets();
    case CHILD_UNLOCKED: return showUnlocked();
    }
}

void MarriageFlow::say(const char* text)
{
    addDialogBubble();
    addText(FlowText::getText(text), 15, 110, 18);
    addOkBackButtons();
}

// --- What it may cost

void MarriageFlow::showBudget(int page)
{
    constexpr double SCALE = 1.4, LABEL_SIZE = 13;
    constexpr int LABEL_SHIFT = 15;
    const Wish& wish = WISHES[page - PROPOSAL];
    Budget& budget = _budgets[std::size_t(page - PROPOSAL)];
    addFlowBg(FlowText::getText(wish.title));
    const auto slider = std::make_shared<ScrubberCustom>(AssetManager::instance().getTexture(wish.knob), budget.lowest,
        budget.plainUpTo, budget.decentUpTo, budget.highest, budget.step, budget.start, LABEL_SIZE, LABEL_SHIFT);
    slider->setPrefix("$");
    slider->setShowValuesWithCommas(true);
    slider->setScale(SCALE);
    place(slider, (LEFT + RIGHT - slider->barWidth()) / 2, 62);
    TextField& tier = addText("", 132, 26, 22);
    TextField& amount = addText("", 157, 36, 32);
    TextField& description = addText("", 193, 40, 16, Constants::SUBTITLE_FONT_COLOR);
    description.setVAlign(TextField::TOP);
    TextField& total = addText("", 236, 22, 16);
    const auto write = [this, &wish, &budget, &slider = *slider, &tier, &amount, &description, &total] {
        budget.start = slider.value();
        const int now = slider.getCurrentPartition();
        tier.setText(FlowText::getText(wish.tier, upperCase(FlowText::getText(wish.tiers[now]))));
        tier.setColor(TIER_COLORS[now]);
        amount.setText(dollars(budget.start));
        amount.setColor(TIER_COLORS[now]);
        description.setText(FlowText::getText(wish.descriptions[now]));
        total.setText(FlowText::getText(
            life().player().isMale() ? FlowText::MARRIAGE_ALL_PLANNED_MALE : FlowText::MARRIAGE_ALL_PLANNED_FEMALE,
            dollars(plan().total())));
    };
    slider->addEventListener(Event::CHANGE, this, write);
    write();
    addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS});
}

// The ring is a man's expense.
int MarriageFlow::cost(int page) const
{
    return page == PROPOSAL && !life().player().isMale() ? 0 : _budgets[std::size_t(page - PROPOSAL)].start;
}

Wedding MarriageFlow::plan() const
{
    return {cost(PROPOSAL), cost(PARTY), cost(HONEYMOON)};
}

void MarriageFlow::showSummary()
{
    constexpr double PLATE_LEFT = 90, PLATE_WIDTH = 300, MARGIN = 15, ROW = 44, ICON = 36;
    constexpr double FIRST = PLATE_LEFT + MARGIN, END = PLATE_LEFT + PLATE_WIDTH - MARGIN;
    _wedding = plan();
    addFlowBg(FlowText::getText(FlowText::MARRIAGE_SUMMARY_TITLE));
    const int first = life().player().isMale() ? PROPOSAL : PARTY;
    place(makePlate(PLATE_WIDTH, (HONEYMOON - first + 1) * ROW + 50), PLATE_LEFT, TOP + 5);
    double y = TOP + 11;
    for (int page = first; page <= HONEYMOON; ++page) {
        const Wish& wish = WISHES[page - PROPOSAL];
        const auto icon = makePicture(wish.icon);
        icon->setScale(ICON / icon->height());
        place(icon, FIRST, y);
        addLine(FlowText::getText(wish.caption), FIRST + 55, y + 7, 110, 20);
        addAmount(dollars(cost(page)), END, y + 7, 20, Constants::UI_FONT_COLOR);
        y += ROW;
    }
    place(std::make_shared<Quad>(PLATE_WIDTH - 2 * MARGIN, 1, Constants::PAPER_SHADE_COLOR), FIRST, y);
    addLine(FlowText::getText(FlowText::MARRIAGE_TOTAL_PAYABLE), FIRST, y + 6, 130, 24);
    addAmount(dollars(_wedding.total()), END, y + 6, 24, Constants::UI_FONT_COLOR);
    addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS});
}

// --- After the great day

void MarriageFlow::showCouple()
{
    constexpr double SIZE = 56;
    addPopup();
    const auto flowers = makePicture(Textures::ICON_WEDDING);
    flowers->setScale(SIZE / flowers->height());
    place(flowers, (_container->childAt(0)->width() - flowers->width()) / 2, 12);
    addText(FlowText::getText(FlowText::MARRIAGE_NOW_MARRIED), 68, 46, 18);
    addOkButton();
}

void MarriageFlow::showRedPackets()
{
    addPopup();
    addText(FlowText::getText(FlowText::MARRIAGE_ANGBOW), 18, 44, 18);
    addText(dollars(_wedding.getReimbursement()), 66, 40, 34, Constants::UI_FONT_COLOR);
    addOkButton();
    SoundManager::playSound(Sounds::SFX_PARTY);
}

void MarriageFlow::showUnlocked()
{
    constexpr double SCALE = 0.46, TOP_OF_CARD = 18, WORDS = 34, WIDTH_OF_WORDS = 130, CARD_X = 178;
    addPopup();
    const auto card = std::make_shared<LifeCard>(LifeCards::ID_CHILD);
    card->setTouchable(false);
    card->setScale(SCALE);
    place(card, CARD_X, TOP_OF_CARD);
    place(makeText(FlowText::getText(FlowText::MARRIAGE_LIFECARD_UNLOCKED), WIDTH_OF_WORDS, card->height(), 22), WORDS,
        TOP_OF_CARD);
    addOkButton();
}

// --- The way through the pages

void MarriageFlow::onNext()
{
    switch (state()) {
    case DID_YOU_KNOW: return goOn(life().player().isMale() ? PROPOSAL : PARTY);
    case SUMMARY:
        if (isMoneyTools())
            return goOn(STATE_MONEY_TOOLS_LAST_PAGE);
        if (_wedding.isAffordable())
            return goOn(SHARE);
        WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY));
        return;
    case SHARE: return tellFriends();
    case RED_PACKETS: _wedding.receiveReimbursement(); return goOn(CHILD_UNLOCKED);
    case CHILD_UNLOCKED: return hide();
    default: goOn(state() + 1);
    }
}

void MarriageFlow::onBack()
{
    if (state() == SHARE)
        keepToMyself(SocialHandler::EVENT_MARRIAGE, [this] { celebrate(); });
    else
        Flow::onBack();
}

// Who hears of it comes by, one after the other.
void MarriageFlow::tellFriends()
{
    const Budget& party = _budgets[PARTY - PROPOSAL];
    const int tier = (party.start > party.plainUpTo) + (party.start > party.decentUpTo);
    const std::string name = FlowText::getText(WISHES[PARTY - PROPOSAL].tiers[tier]);
    share(SocialHandler::EVENT_MARRIAGE, {name}, [this] {
        _visits = Wedding::tellFriends();
        receiveVisits();
    });
}

void MarriageFlow::receiveVisits()
{
    if (_visits.empty())
        return celebrate();
    const Wedding::Visit visit = _visits.front();
    _visits.erase(_visits.begin());
    _wedding.receive(visit);
    receive(visit.background, visit.npc, visit.eventId, [this] { receiveVisits(); });
}

void MarriageFlow::celebrate()
{
    _wedding.pay();
    Outside::Scene scene;
    scene.name = "WeddingCutScene";
    scene.hasGuests = _wedding.hasGuests() || !SocialHandler::isSupported(); // where nobody can be told, they just come
    scene.whenBlack = whileAlive(this, once([this] { marry(); }));
    Outside::instance().playScene(scene);
}

void MarriageFlow::marry()
{
    _wedding.marry();
    update(MARRIED);
}
