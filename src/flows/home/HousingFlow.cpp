#include "flows/home/HousingFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/SocialHandler.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/CostColumn.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/LoanPanel.h"
#include "events/pages/MoneyDisplay.h"
#include "events/pages/PickToggle.h"
#include "flows/home/HomePictures.h"
#include "flows/home/ItemsPurchasePage.h"
#include "flows/home/PaymentPlan.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/money/home/House.h"
#include "life/money/home/HousingText.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/FilterUtils.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/ScrubberCustom.h"
#include "velos/VeloEvent.h"

namespace {

struct Style {
    const char* name;
    uint32_t color;
};

// Of a renovation, by what it costs.
constexpr Style STYLES[]{
    {FlowText::HOUSING_RENOVATION_SIMPLE, Constants::ORANGE},
    {FlowText::HOUSING_RENOVATION_MODERN, Constants::GREEN},
    {FlowText::HOUSING_RENOVATION_DESIGNER, Constants::PINK},
};

constexpr double UNDER_HOMES = 158;

}

HousingFlow::HousingFlow(bool isMoneyTools)
    : SharedFlow(isMoneyTools)
    , _purchase(prices())
{
    addVisitor(NpcId::ID_LOAN_OFFICER);
    addCloseButton();
    update(INTRO);
}

void HousingFlow::buildPage(int page)
{
    switch (page) {
    case INTRO: return say(FlowText::HOUSING_INTRO_1, FlowText::HOUSING_DREAM_HOME);
    case LOAN_INTRO: return say(FlowText::HOUSING_INTRO_2, FlowText::HOUSING_DREAM_HOME);
    case PICK_HOME: return showHomes();
    case LOAN: return showLoan();
    case RENOVATION: return showRenovation();
    case HOUSEHOLD_INTRO: return say(FlowText::HOUSING_HOUSEHOLD_INTRO);
    case HOUSEHOLD: return showHousehold();
    case COSTS_INTRO: return say(FlowText::HOUSING_COSTS_INTRO);
    case COSTS: return showCosts();
    case INTEREST_INTRO: return say(FlowText::HOUSING_INTEREST_INTRO);
    case PICK_RATE: return showRates();
    case FIXED_RATE:
        return showRate(
            FlowText::HOUSING_FIXED_RATE_TITLE, HousingLoan::INTEREST_RATE_TYPE_FIXED, Textures::GRAPH_FIXED_RATE);
    case FLOATING_RATE:
        return showRate(FlowText::HOUSING_FLOATING_RATE_TITLE, HousingLoan::INTEREST_RATE_TYPE_FLOATING,
            Textures::GRAPH_FLOATING_RATE);
    case INSTALLMENT: return showInstallment();
    case PAYMENT_PLAN: return showPaymentPlan();
    case SUMMARY: return showSummary();
    case NEW_HOME: return showNewHome();
    case NEW_FLAT_INFO: return say(FlowText::HOUSING_BTO_INFO_1);
    case NEW_FLAT_KEYS: return say(FlowText::HOUSING_BTO_INFO_2);
    case SHARE: return askToShare(FlowText::getText(FlowText::HOUSING_SHARE_FACEBOOK));
    }
}

void HousingFlow::say(const char* text, const char* title)
{
    constexpr double TITLE_ROOM = 28;
    addDialogBubble();
    if (title)
        addText(FlowText::getText(title), 12, 24, 21, Constants::SCENE_FONT_COLOR);
    const double top = 12 + (title ? TITLE_ROOM : 0);
    addText(FlowText::getText(text, life().player().name()), top, 134 - top, 17);
    addOkBackButtons();
}

// --- Which home, and how much of it on credit

void HousingFlow::showHomes()
{
    constexpr int TYPES[]{House::TYPE_HDB_NEW, House::TYPE_HDB_RESALE, House::TYPE_CONDOMINIUM, House::TYPE_LANDED};
    addFlowBg(FlowText::getText(FlowText::HOUSING_PICK_PLACE_TITLE));
    double x = LEFT;
    for (const int type : TYPES) {
        const auto home = std::make_shared<PickToggle>(HOME_PICTURES[type].tile, HOME_PICTURES[type].selectedTile,
            HousingText::getName(type), dollars(House::getHouseValue(type, prices())));
        home->select(type == _purchase.houseType());
        home->addEventListener(VeloEvent::PRESSED, this, [this, type] { pick(type); });
        place(home, x, TOP);
        x += (WIDTH - home->width()) / 3;
    }
    const auto ok = addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS, MoneyDisplay::CPF});
    if (_purchase.hasHome())
        return addLoan();
    ok->setFilter(FilterUtils::grayScale()); // it still answers
    place(makePickHint(FlowText::getText(FlowText::HOUSING_PICK_HINT)), LEFT, UNDER_HOMES);
}

void HousingFlow::pick(int houseType)
{
    const std::string warning = isMoneyTools() ? std::string{} : HomePurchase::checkEligibility(houseType);
    const bool isLoanRaised = warning.empty() && _purchase.chooseHome(houseType);
    update(PICK_HOME);
    if (isLoanRaised)
        explainLeastLoan();
    if (!warning.empty())
        WarningDialog::warn(warning);
    if (isMoneyTools() && houseType == House::TYPE_HDB_NEW) {
        tellRule(Warnings::ID_ELIGIBILITY_HDB_NEW_2); // the second half, below the first
        tellRule(Warnings::ID_ELIGIBILITY_HDB_NEW);
    } else if (isMoneyTools() && houseType == House::TYPE_HDB_RESALE) {
        tellRule(Warnings::ID_ELIGIBILITY_HDB_RESALE);
    }
}

// A calculator knows nobody's age, pay and purse.
void HousingFlow::tellRule(const char* warning)
{
    if (_rulesTold.insert(warning).second)
        WarningDialog::warn(Warnings::getWarningMessage(warning));
}

void HousingFlow::addLoan()
{
    // Whatever rate was quoted later on: here it is reckoned with the usual one.
    _purchase.setLoanPercentage(_purchase.loanPercentage());
    _loan = std::make_shared<LoanPanel>(HousingLoan::MIN_LOAN_PERIOD, _purchase.maxLoanYears(),
        LoanPanel::Terms{_purchase.loanPercentage(), _purchase.loanYears(), 0, 0, 0});
    _loan->setLimits(_purchase.maxLoanPercentage(), _purchase.maxLoanYears());
    _loan->percentageSignal().add(this, [this](int percentage) {
        const bool isRaised = _purchase.setLoanPercentage(percentage);
        writeLoan();
        if (isRaised)
            explainLeastLoan();
    });
    _loan->yearsSignal().add(this, [this](int years) {
        _purchase.setLoanYears(years);
        writeLoan();
    });
    place(_loan, LEFT, UNDER_HOMES);
    writeLoan();
    if (_purchase.maxLoanPercentage() == 0)
        _loan->refuse(FlowText::getText(FlowText::HOUSING_NO_LOAN));
}

void HousingFlow::explainLeastLoan()
{
    _loan->explain(HousingText::getDescription(HousingText::MIN_BANK_LOAN));
}

void HousingFlow::writeLoan()
{
    _loan->write({_purchase.loanPercentage(), _purchase.loanYears(), _purchase.downPayment(), _purchase.loanAmount(),
        _purchase.installment()});
}

void HousingFlow::showLoan()
{
    addDialogBubble();
    addText(FlowText::getText(FlowText::HOUSING_ELIGIBLE_CONTENT_1), 15, 20, 17);
    addText(dollars(_purchase.loanAmount()), 36, 32, 30, Constants::UI_FONT_COLOR);
    addText(FlowText::getText(FlowText::HOUSING_ELIGIBLE_CONTENT_2), 75, 20, 17);
    addText(FlowText::getText(FlowText::YEARS, _purchase.loanYears()), 96, 26, 24, Constants::UI_FONT_COLOR);
    addOkBackButtons();
}

// --- Making it a home

void HousingFlow::showRenovation()
{
    constexpr double SCALE = 0.75, KNOB_SIZE = 20, LABEL_SHIFT = 10;
    addDialogBubble();
    addText(FlowText::getText(FlowText::HOUSING_RENOVATION_INTRO), 6, 38, 17);
    const auto [min, point1, point2, max, preset] = House::getRenovationCostRange(_purchase.houseType(), prices());
    const auto slider = std::make_shared<ScrubberCustom>(
        AssetManager::instance().getTexture(Textures::SCRUBBER_CIRCLE_RENOVATION), min, point1, point2, max,
        HomePurchase::RENOVATION_STEP, _purchase.renovationCost(), KNOB_SIZE, LABEL_SHIFT);
    slider->setPrefix("$");
    slider->setShowValuesWithCommas(true);
    slider->setScale(SCALE);
    place(slider, (_container->childAt(0)->width() - slider->barWidth()) / 2, 47);
    TextField& style = addText("", 91, 20, 17);
    TextField& amount = addText("", 109, 28, 26);
    const auto write = [this, &slider = *slider, &style, &amount] {
        const auto& [name, color] = STYLES[slider.getCurrentPartition()];
        _purchase.setRenovationCost(slider.value());
        style.setText(FlowText::getText(name));
        amount.setText(dollars(slider.value()));
        amount.setColor(color);
    };
    slider->addEventListener(Event::CHANGE, this, write);
    write();
    addOkBackButtons();
}

void HousingFlow::showHousehold()
{
    addFlowBg(FlowText::getText(FlowText::HOUSING_HOUSEHOLD_TITLE));
    place(std::make_shared<ItemsPurchasePage>(_purchase.householdItems()), 0, 0);
    addOkBackButtons();
}

// --- What it costs

void HousingFlow::showCosts()
{
    constexpr double COLUMNS = 110, COLUMN_WIDTH = 209, ICON_SCALE = 0.85;
    const int home = _purchase.houseType();
    addFlowBg(FlowText::getText(FlowText::HOUSING_ALL_COSTS_TITLE));
    place(makePicture(HOME_PICTURES[home].icon), LEFT, TOP - 2).setScale(ICON_SCALE);
    addLine(HousingText::getName(home), LEFT + 80, 56, 300, 21);
    addLine(dollars(_purchase.houseValue()), LEFT + 80, 79, 200, 21, Constants::UI_FONT_COLOR);

    const std::vector<Cost> once = _purchase.oneTimeCosts(), monthly = _purchase.monthlyCosts();
    const auto addColumn = [&](const char* header, const std::vector<Cost>& costs, double x) {
        std::vector<CostColumn::Line> lines;
        for (const auto& [key, amount] : costs) {
            const std::string title = key == House::HOUSING_GRANT
                ? FlowText::getText(FlowText::HOUSING_SUMMARY_CPF_GRANT)
                : HousingText::getTitle(key);
            lines.push_back({title, amount, HousingText::getDescription(key)});
        }
        place(std::make_shared<CostColumn>(FlowText::getText(header), Cost::total(costs), lines, COLUMN_WIDTH,
                  std::max(once.size(), monthly.size())),
            x, COLUMNS);
    };
    addColumn(FlowText::HOUSING_UPFRONT, once, LEFT);
    addColumn(FlowText::HOUSING_MONTHLY, monthly, RIGHT - COLUMN_WIDTH);
    addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS, MoneyDisplay::CPF});
}

// --- What the bank asks for its money

void HousingFlow::showRates()
{
    constexpr double FIRST = 44, SPACING = 46;
    addDialogBubble();
    addText(FlowText::getText(FlowText::HOUSING_CHOOSE_INTEREST), 12, 22, 17);
    double y = FIRST;
    const auto addRate = [&](const char* name, const char* type, int page) {
        const auto button = std::make_shared<ButtonGreen>(FlowText::getText(name));
        button->addEventListener(Event::TRIGGERED, this, [this, type, page] {
            _purchase.setInterestRateType(type);
            goOn(page);
        });
        place(button, (_container->childAt(0)->width() - button->width()) / 2, y);
        y += SPACING;
    };
    addRate(FlowText::HOUSING_FIXED_RATE, HousingLoan::INTEREST_RATE_TYPE_FIXED, FIXED_RATE);
    addRate(FlowText::HOUSING_FLOATING_RATE, HousingLoan::INTEREST_RATE_TYPE_FLOATING, FLOATING_RATE);
    addBackButton();
    addAdvice(FinLitAdvice::HOME_LOANS);
}

void HousingFlow::showRate(const char* title, const char* type, const char* graph)
{
    addDialogBubble();
    addText(FlowText::getText(title), 8, 20, 17, Constants::SCENE_FONT_COLOR);
    addText(HousingText::getDescription(type), 28, 46, 14);
    const auto picture = makePicture(graph);
    place(picture, (_container->childAt(0)->width() - picture->width()) / 2, 73);
    addOkBackButtons();
    addAdvice(FinLitAdvice::HOME_LOANS);
}

void HousingFlow::showInstallment()
{
    addDialogBubble();
    addText(FlowText::getText(FlowText::HOUSING_INTEREST_CONCLUDE_1), 15, 20, 17);
    addText(numberText(_purchase.quotedRate()) + "%", 35, 26, 24, Constants::UI_FONT_COLOR);
    addText(FlowText::getText(FlowText::HOUSING_INTEREST_CONCLUDE_2), 70, 20, 17);
    addText(FlowText::getText(FlowText::AMOUNT_MONTHLY, dollars(_purchase.installment())), 91, 34, 30,
        Constants::UI_FONT_COLOR);
    addOkBackButtons();
}

// --- Who pays: the purse or the CPF

void HousingFlow::showPaymentPlan()
{
    addFlowBg(FlowText::getText(FlowText::HOUSING_REPAYMENT_PLAN_TITLE));
    place(std::make_shared<PaymentPlan>(_purchase), LEFT, TOP);
    addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS, MoneyDisplay::CPF});
}

void HousingFlow::showSummary()
{
    constexpr double PLATE_LEFT = 90, PLATE_WIDTH = 300, MARGIN = 15, LINE = 24, SIZE = 17, TOTAL_SIZE = 24;
    constexpr double FIRST = PLATE_LEFT + MARGIN, END = PLATE_LEFT + PLATE_WIDTH - MARGIN;
    addFlowBg(FlowText::getText(FlowText::HOUSING_SUMMARY_TITLE));
    const bool hasGrant = _purchase.grant() > 0;
    place(makePlate(PLATE_WIDTH, hasGrant ? 175 : 175 - LINE), PLATE_LEFT, TOP + 5);
    double y = TOP + 13;
    addLine(FlowText::getText(FlowText::HOUSING_SUMMARY_DOWN_PAYMENT), FIRST, y, 200, SIZE);
    const auto addCost = [&](const char* caption, int amount, double indent = 0, uint32_t color = 0) {
        y += LINE;
        addLine(FlowText::getText(caption), FIRST + indent, y, 160, SIZE);
        addAmount(dollars(amount), END, y, SIZE, color);
    };
    addCost(FlowText::HOUSING_SUMMARY_CASH, _purchase.downPaymentCash(), MARGIN);
    addCost(FlowText::HOUSING_SUMMARY_CPF, _purchase.downPaymentCpf(), MARGIN);
    addCost(FlowText::HOUSING_SUMMARY_OTHER_FEES, _purchase.otherCosts());
    if (hasGrant)
        addCost(FlowText::HOUSING_SUMMARY_CPF_GRANT, -_purchase.grant(), 0, Constants::GREEN);
    y += LINE + 2;
    place(std::make_shared<Quad>(PLATE_WIDTH - 2 * MARGIN, 1, Constants::PAPER_SHADE_COLOR), FIRST, y);
    y += 6;
    addLine(FlowText::getText(FlowText::HOUSING_SUMMARY_TOTAL), FIRST, y, 100, TOTAL_SIZE);
    addAmount(dollars(Cost::total(_purchase.oneTimeCosts())), END, y, TOTAL_SIZE, Constants::UI_FONT_COLOR);
    if (life().player().isMarriedAndSpouseWorking())
        addText(FlowText::getText(FlowText::SPLIT_COSTS), 238, 18, 15, Constants::SUBTITLE_FONT_COLOR);
    addOkBackButtons();
}

void HousingFlow::showNewHome()
{
    const int home = _purchase.houseType();
    addDialogBubble();
    addText(FlowText::getText(FlowText::CONGRATULATIONS), 8, 22, 20);
    addText(FlowText::getText(FlowText::HOUSING_PROUD_OWNER), 32, 16, 14);
    const auto icon = makePicture(HOME_PICTURES[home].icon);
    place(icon, (_container->childAt(0)->width() - icon->width()) / 2, 50);
    addText(HousingText::getName(home) + "!", 114, 22, 20, Constants::FLOW_ICON_COLOR);
    addOkButton();
}

// --- The way through the pages

bool HousingFlow::isNewFlat() const
{
    return _purchase.houseType() == House::TYPE_HDB_NEW;
}

int HousingFlow::pageAfter(int page) const
{
    switch (page) {
    case PICK_HOME: return hasLoan() ? LOAN : RENOVATION;
    case COSTS: return hasLoan() ? INTEREST_INTRO : PAYMENT_PLAN;
    case FIXED_RATE: return INSTALLMENT;
    case SUMMARY:
        return !isMoneyTools() ? int(NEW_HOME) : isNewFlat() ? int(NEW_FLAT_INFO) : STATE_MONEY_TOOLS_LAST_PAGE;
    case NEW_HOME: return isNewFlat() ? NEW_FLAT_INFO : SHARE;
    case NEW_FLAT_INFO: return isMoneyTools() ? STATE_MONEY_TOOLS_LAST_PAGE : int(NEW_FLAT_KEYS);
    default: return page + 1;
    }
}

void HousingFlow::onNext()
{
    if (state() == SHARE)
        tellFriends();
    else if (isReady())
        goOn(pageAfter(state()));
}

void HousingFlow::onBack()
{
    if (state() == SHARE)
        keepToMyself(SocialHandler::EVENT_HOUSE, [this] { buy(false); });
    else
        Flow::onBack();
}

bool HousingFlow::isReady()
{
    if (isMoneyTools() && _purchase.hasHome()) {
        if (state() == PICK_HOME)
            tellRule(Warnings::ID_DEBT_SERVICING_INFO);
        return true;
    }
    const std::string warning = state() == PICK_HOME ? _purchase.checkLoan()
        : state() == PAYMENT_PLAN                    ? _purchase.checkCpf()
        : state() == SUMMARY                         ? _purchase.checkMoney()
                                                     : std::string{};
    if (!warning.empty())
        WarningDialog::warn(warning);
    return warning.empty();
}

// Uncle hears of it, and knows somebody who renovates for less.
void HousingFlow::tellFriends()
{
    share(SocialHandler::EVENT_HOUSE, {HousingText::getName(_purchase.houseType())}, [this] {
        life().attributes().addPoint(Attributes::SOCIAL, 3);
        receive(BackgroundId::ID_HDB, NpcId::ID_UNCLE, CommonEvents::ID_HOUSING_UNCLE, [this] { buy(true); });
    });
}

// The first look at it. Friends who were told come to carry the boxes.
void HousingFlow::buy(bool isShared)
{
    _purchase.buy(isShared);
    Outside::Scene home, friends;
    home.background = BackgroundId::ID_HOME;
    home.npc = life().player().isMarried() ? NpcId::ID_PARTNER : -1;
    home.isCentred = true;
    home.sound = Sounds::SFX_PARTY;
    friends.name = "FriendsVisitingHomeCutScene";
    friends.eventId = CommonEvents::ID_HOUSING_FRIENDS;
    friends.data = 0;
    friends.whenBlack = whileAlive(this, [this] { hide(); });
    if (isShared)
        home.whenBlack = once([friends] { Outside::instance().playScene(friends); });
    else
        home.whenBlack = friends.whenBlack;
    Outside::instance().playScene(home);
}
