#include "flows/car/CarFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/SocialHandler.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/CostColumn.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/LoanPanel.h"
#include "events/pages/MoneyDisplay.h"
#include "events/pages/PickToggle.h"
#include "flows/car/CarPictures.h"
#include "life/GameManager.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarText.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/FilterUtils.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"
#include "velos/VeloEvent.h"

#include <utility>

namespace {

constexpr double UNDER_CARS = 158;

}

CarFlow::CarFlow(bool isMoneyTools)
    : SharedFlow(isMoneyTools)
    , _purchase(isMoneyTools ? Prices::BASE_YEAR : Prices::TODAY)
{
    addVisitor(NpcId::ID_LOAN_OFFICER);
    addCloseButton();
    update(PICK_CAR);
}

void CarFlow::buildPage(int page)
{
    switch (page) {
    case PICK_CAR: return showCars();
    case COSTS: return showCosts();
    case INTEREST_INTRO: return showInterest();
    case SAVE_TIME_INFO:
        addDialogBubble();
        addText(FlowText::getText(FlowText::CAR_SAVE_TIME_INFO), 15, 115, 17);
        addOkBackButtons();
        return addAdvice(FinLitAdvice::BUYING_CAR);
    case INTEREST_CONCLUDE: return showInstallment();
    case CONCLUDE: return showNewCar();
    case SHARE: return askToShare(FlowText::getText(FlowText::CAR_SHARE_FACEBOOK));
    }
}

// --- Which car, and how much of it on credit

void CarFlow::showCars()
{
    addFlowBg(FlowText::getText(FlowText::CAR_PICK_CAR_TITLE));
    for (int type = 0; type < int(_cars.size()); ++type) {
        std::shared_ptr<PickToggle>& car = _cars[std::size_t(type)];
        if (!car) {
            const int price = Car::getCarValue(type, isMoneyTools() ? Prices::BASE_YEAR : Prices::TODAY);
            car = std::make_shared<PickToggle>(
                CAR_PICTURES[type].tile, CAR_PICTURES[type].selectedTile, CarText::getModelName(type), dollars(price));
            car->addEventListener(VeloEvent::PRESSED, this, [this, type] { pick(type); });
        }
        place(car, LEFT + type * (WIDTH - car->width()) / 3, TOP);
    }
    _btnOk = addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS});
    if (_purchase.hasCar())
        return showLoan();
    _btnOk->setFilter(FilterUtils::grayScale()); // it still answers
    _hint = makePickHint(FlowText::getText(FlowText::CAR_PICK_HINT));
    place(_hint, LEFT, UNDER_CARS);
}

void CarFlow::pick(int carType)
{
    if (_purchase.hasCar())
        _cars[std::size_t(_purchase.carType())]->select(false);
    _purchase.chooseCar(carType);
    _btnOk->setFilter(nullptr);
    _hint->removeFromParent();
    showLoan();
    _loan->setLimits(CarLoan::getMaxPercentage(carType), CarLoan::MAX_LOAN_PERIOD);
    writeLoan();
}

void CarFlow::showLoan()
{
    if (!_loan) {
        _loan = std::make_shared<LoanPanel>(CarLoan::MIN_LOAN_PERIOD, CarLoan::MAX_LOAN_PERIOD,
            LoanPanel::Terms{_purchase.loanPercentage(), _purchase.loanYears(), 0, 0, 0});
        _loan->percentageSignal().add(this, [this](int percentage) {
            _purchase.setLoanPercentage(percentage);
            writeLoan();
        });
        _loan->yearsSignal().add(this, [this](int years) {
            _purchase.setLoanYears(years);
            writeLoan();
        });
    }
    place(_loan, LEFT, UNDER_CARS);
    writeLoan();
}

void CarFlow::writeLoan()
{
    _loan->write({_purchase.loanPercentage(), _purchase.loanYears(), _purchase.downPayment(), _purchase.loanAmount(),
        _purchase.installment()});
}

// --- What it costs

void CarFlow::showCosts()
{
    constexpr double COLUMNS = 110, PRICE_WIDTH = 238, MONTHLY_WIDTH = 180, ICON_SCALE = 0.85;
    const int car = _purchase.carType();
    addFlowBg(FlowText::getText(FlowText::CAR_ALL_THE_COSTS_TITLE));
    Image& icon = place(makePicture(CAR_PICTURES[car].icon), LEFT, TOP - 2);
    icon.setScale(ICON_SCALE);
    addLine(CarText::getName(car), LEFT + 95, 56, 300, 21);
    addLine(dollars(_purchase.carValue()), LEFT + 95, 79, 200, 21, Constants::UI_FONT_COLOR);

    const auto linesOf = [](const std::vector<Cost>& costs) {
        std::vector<CostColumn::Line> lines;
        for (const Cost& cost : costs)
            lines.push_back({CarText::getTitle(cost.key), cost.amount, CarText::getDescription(cost.key)});
        return lines;
    };
    const auto price = std::make_shared<CostColumn>(
        CarText::getTitle(Car::TOTAL), _purchase.carValue(), linesOf(_purchase.oneTimeCosts()), PRICE_WIDTH);
    price->addResult(FlowText::getText(FlowText::CAR_UPFRONT_PAYMENT), _purchase.downPayment());
    place(price, LEFT, COLUMNS);
    const std::vector<Cost> costs = _purchase.monthlyCosts();
    const auto monthly = std::make_shared<CostColumn>(
        FlowText::getText(FlowText::CAR_MONTHLY), Cost::total(costs), linesOf(costs), MONTHLY_WIDTH);
    place(monthly, RIGHT - MONTHLY_WIDTH, COLUMNS);
    addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS});
}

void CarFlow::showInterest()
{
    constexpr double SUMMARY = 72, LINE = 19;
    addDialogBubble();
    addText(FlowText::getText(FlowText::CAR_INTEREST_INTRO_CONTENT), 12, 55, 17);
    const double right = _container->childAt(0)->width() - 18;
    TextField& captions = addText(FlowText::getText(FlowText::CAR_INTEREST_SUMMARY), SUMMARY, 3 * LINE, 17);
    captions.setHAlign(TextField::LEFT);
    double y = SUMMARY;
    for (const int amount :
        {_purchase.loanAmount(), _purchase.interest(), _purchase.loanAmount() + _purchase.interest()}) {
        addAmount(dollars(amount), right, y, 17, Constants::UI_FONT_COLOR);
        y += LINE;
    }
    addOkBackButtons();
    addAdvice(FinLitAdvice::BUYING_CAR);
}

void CarFlow::showInstallment()
{
    addDialogBubble();
    const std::string years = FlowText::getText(FlowText::YEARS, _purchase.loanYears());
    addText(FlowText::getText(FlowText::CAR_INTEREST_CONCLUDE_CONTENT, years), 15, 45, 17);
    addText(FlowText::getText(FlowText::AMOUNT_MONTHLY, dollars(_purchase.installment())), 65, 32, 30,
        Constants::UI_FONT_COLOR);
    if (life().player().isMarriedAndSpouseWorking())
        addText(FlowText::getText(FlowText::SPLIT_COSTS), 102, 20, 15, Constants::SUBTITLE_FONT_COLOR);
    addOkBackButtons();
    addAdvice(FinLitAdvice::BUYING_CAR);
}

void CarFlow::showNewCar()
{
    const int car = _purchase.carType();
    addDialogBubble();
    addText(FlowText::getText(FlowText::CONGRATULATIONS), 8, 22, 20);
    addText(FlowText::getText(FlowText::CAR_DRIVE_AWAY), 32, 16, 14);
    const auto icon = makePicture(CAR_PICTURES[car].icon);
    place(icon, (_container->childAt(0)->width() - icon->width()) / 2, 54);
    addText(CarText::getName(car), 112, 22, 18, Constants::FLOW_ICON_COLOR);
    addOkBackButtons();
    SoundManager::playSpecial(Sounds::SFX_CAR);
}

// --- The way through the pages

void CarFlow::onNext()
{
    switch (state()) {
    case PICK_CAR: return isReady() ? goOn(COSTS) : void();
    case COSTS: return goOn(hasLoan() ? INTEREST_INTRO : SAVE_TIME_INFO);
    case INTEREST_INTRO: return goOn(SAVE_TIME_INFO);
    case SAVE_TIME_INFO: return goOn(hasLoan() ? INTEREST_CONCLUDE : CONCLUDE);
    case INTEREST_CONCLUDE: return goOn(CONCLUDE);
    case CONCLUDE: return goOn(isMoneyTools() ? STATE_MONEY_TOOLS_LAST_PAGE : int(SHARE));
    case SHARE: return tellFriends();
    }
}

void CarFlow::onBack()
{
    if (state() == SHARE)
        keepToMyself(SocialHandler::EVENT_CAR, [this] { buy(false); });
    else
        Flow::onBack();
}

bool CarFlow::isReady()
{
    // A calculator knows nobody's purse: it only tells of the rule, once.
    if (isMoneyTools() && _purchase.hasCar()) {
        if (!std::exchange(_isDebtServicingInfoShown, true))
            WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_DEBT_SERVICING_INFO));
        return true;
    }
    const std::string warning = _purchase.checkLoan();
    if (!warning.empty())
        WarningDialog::warn(warning);
    return warning.empty();
}

// A friend who hears of it knows a cheaper dealer, and comes by to say so.
void CarFlow::tellFriends()
{
    share(SocialHandler::EVENT_CAR, {CarText::getBrandName(_purchase.carType())}, [this] {
        receive(BackgroundId::ID_NIGHT, NpcId::ID_FRIEND_ZAINAL, CommonEvents::ID_CAR_FRIEND, [this] { buy(true); });
    });
}

void CarFlow::buy(bool isShared)
{
    _purchase.buy(isShared);
    hide();
}
