/*
 * Decides whether somebody marries, has a child, buys or sells a home, a car or shares, and then
 * carries it out. begin() hands a life card to the method for it, while lookIntoWallet(), trade()
 * and applyForBestCard() go by the state of the purse. A plan is weighed against the game's
 * conditions and what the character dares; then playOnScreen gets the choices, by position. Where
 * it returns false, the same choices are applied to the life here, and _play runs the events that
 * friends bring along. For weddings, homes, cars and shares the diary entry comes last, on both
 * paths.
 */
#include "tests/player/Plans.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/Prices.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarPurchase.h"
#include "life/money/car/CarText.h"
#include "life/money/car/Cars.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/HomePurchase.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/home/HousingText.h"
#include "life/money/shares/Investment.h"
#include "life/money/shares/ShareOrder.h"
#include "life/money/shares/Stocks.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/Wedding.h"
#include "life/story/CommonEvents.h"
#include "life/story/Story.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "tests/player/Character.h"
#include "tests/player/Diary.h"
#include "tests/player/Purse.h"

namespace {

// Whole months that the cash would last, rounded down: 5,900 at 2,000 a month are 2. The floor of
// 1 keeps a life without expenses from dividing by zero.
int monthsOfReserve()
{
    return money() / std::max(life().lifestyle().getAllExpenses(), 1);
}

// Counts the shares as well as the cash, but neither home nor car.
int monthsOfWealth()
{
    const int wealth = money() + int(life().stocks().getStocksValue());
    return wealth / std::max(life().lifestyle().getAllExpenses(), 1);
}

// Looks for the job offer among the scheduled events, so that nobody searches again while one is
// on its way.
bool isWaitingForOffer()
{
    const auto& schedule = life().gameTimeline().schedule();
    return std::any_of(schedule.begin(), schedule.end(),
        [](const auto& entry) { return entry.gameEventId() == CommonEvents::ID_FOUND_NEW_JOB; });
}

}

// The character and the diary are kept by reference and must outlive the plans; Person declares
// both before its _plans.
Plans::Plans(Character& character, Diary& diary, std::function<void(const std::string& eventId)> play)
    : _character(character)
    , _diary(diary)
    , _play(std::move(play))
{
}

bool Plans::begin(const std::string& card)
{
    constexpr int ENOUGH_TO_RETIRE = 12 * 12, AGE_TO_RETIRE = 50;
    if (card == LifeCards::ID_MARRIAGE)
        return marry();
    if (card == LifeCards::ID_HOUSE)
        return buyHome();
    if (card == LifeCards::ID_SELL_HOUSE)
        return sellHome();
    if (card == LifeCards::ID_CAR)
        return buyCar();
    if (card == LifeCards::ID_SELL_CAR)
        return sellCar();
    // The home comes before the child, but not for ever.
    constexpr int LATE_FOR_A_CHILD = 34;
    // Owning a home is enough at any age; without one, the wish has to wait until 34.
    const bool isSettled = life().houses().ownHouse() || life().player().age() >= LATE_FOR_A_CHILD;
    if (card == LifeCards::ID_CHILD && isSettled && life().kids().getNumKids() < 3 && _character.dares(10000, 600)) {
        // Off the screen, the attempt counts as something that came of the card, whatever its
        // result.
        if (!playOnScreen(card, {})) {
            life().kids().attemptToConceive();
            _diary.note(FlowText::getText(FlowText::KID_GOOD_LUCK));
        }
        return true;
    }
    // Retiring takes more than 144 months of wealth and looking for a job fewer, so the two never
    // compete; at exactly 144, neither happens. Cards not named here are left alone.
    const bool wantsTo = card == LifeCards::ID_RETIRE
        ? life().player().age() >= AGE_TO_RETIRE && monthsOfWealth() > ENOUGH_TO_RETIRE
        : card == LifeCards::ID_FIND_A_JOB ? monthsOfWealth() < ENOUGH_TO_RETIRE && !isWaitingForOffer()
        : card == LifeCards::ID_PET        ? life().pets().numPetsOwn() < 1 && _character.dares(500, 100)
                                           : false;
    // The story plays the card only if the screen has not done so, and an empty answer from it
    // counts as success.
    return wantsTo && (playOnScreen(card, {}) || Story::playLifeCard(card).empty());
}

bool Plans::marry()
{
    const int before = money();
    // A woman pays for no ring. The 0 still takes its place among the choices, so that party and
    // trip keep their positions.
    const int ring = life().player().isMale() ? _character.amount(Wedding::PROPOSAL.inToday()) : 0;
    const int party = _character.amount(Wedding::PARTY.inToday());
    const int trip = _character.amount(Wedding::HONEYMOON.inToday());
    Wedding wedding{ring, party, trip};
    // What is reimbursed is taken off before the character is asked, but affordability is checked
    // separately.
    if (!wedding.isAffordable() || !_character.dares(wedding.total() - wedding.getReimbursement()))
        return false;
    // Settled before either path begins, because the screen needs it as the fourth choice.
    const bool isShared = _character.tellsFriends();
    if (!playOnScreen(LifeCards::ID_MARRIAGE, {ring, party, trip, isShared})) {
        // The visits are received before the wedding is celebrated.
        if (isShared)
            tellOfWedding(wedding);
        wedding.celebrate();
    }
    _diary.answer("gets married to " + life().player().getSpouseName(), before);
    return true;
}

// Everybody has something for the couple.
void Plans::tellOfWedding(Wedding& wedding)
{
    for (const Wedding::Visit& visit : Wedding::tellFriends()) {
        _play(visit.eventId);
        wedding.receive(visit);
    }
}

bool Plans::buyHome()
{
    // Alone, nobody leaves Mama's cooking early.
    constexpr int LATE_TO_LEAVE = 36;
    if (!life().player().isMarried() && life().player().age() < LATE_TO_LEAVE)
        return false;
    const int before = money();
    const bool isModest = _character.appetite() < 0.5;
    // In order of preference: the first type that passes all the checks below is bought, so a
    // modest character tries a new HDB flat first and the others a landed house.
    const std::vector<int> types = isModest
        ? std::vector{House::TYPE_HDB_NEW, House::TYPE_HDB_RESALE, House::TYPE_CONDOMINIUM}
        : std::vector{House::TYPE_LANDED, House::TYPE_CONDOMINIUM, House::TYPE_HDB_RESALE, House::TYPE_HDB_NEW};
    for (const int type : types) {
        if (!HomePurchase::checkEligibility(type).empty())
            continue;
        HomePurchase home;
        home.chooseHome(type);
        if (!home.checkLoan().empty())
            continue;
        home.setInterestRateType(HousingLoan::INTEREST_RATE_TYPE_FIXED);
        home.setRenovationCost(home.renovationCost());
        // As much from the retirement account as there is.
        int cash = home.minCashPercentage();
        home.setDownPaymentCashPercentage(cash);
        while (cash < 100 && !home.checkCpf().empty())
            home.setDownPaymentCashPercentage(++cash);
        home.setInstallmentCashPercentage(0);
        // The CPF check is repeated because the loop also ends at 100 percent without having
        // passed. The character weighs one payer's part of the costs, and half of that payer's
        // part of the installment.
        if (!home.checkCpf().empty() || !home.checkMoney().empty()
            || !_character.dares(
                (home.downPaymentCash() + home.otherCosts()) / payers(), home.installment() / payers() / 2))
            continue;
        const bool isShared = _character.tellsFriends();
        // The type, the percentage found above and the sharing are enough for the screen to repeat
        // this purchase; the fixed rate and the 0 percent are set there too.
        if (!playOnScreen(LifeCards::ID_HOUSE, {type, cash, isShared})) {
            if (isShared) {
                // The uncle speaks before the purchase and the friends after it.
                life().attributes().addPoint(Attributes::SOCIAL, 3);
                _play(CommonEvents::ID_HOUSING_UNCLE);
            }
            home.buy(isShared);
            if (isShared)
                _play(CommonEvents::ID_HOUSING_FRIENDS);
        }
        _diary.answer("buys a home: " + HousingText::getName(type) + ", " + dollars(home.houseValue()) + ", "
                + dollars(home.installment()) + " a month over " + std::to_string(home.loanYears()) + " years",
            before);
        return true;
    }
    return false;
}

// Only who needs the money sells the roof above their head.
bool Plans::sellHome()
{
    // Taken before the sale, since the diary is given the balance from before along with its
    // entry.
    const int before = money();
    // Expects a home to be there: the first of the list is taken without asking.
    const House& home = *life().houses().houses().front();
    // Two months of reserve are enough to stay. Otherwise the sale must be allowed by now, its
    // stamp duty payable, and some cash left over.
    if (monthsOfReserve() >= 2 || !home.isOverMinimumOccupationPeriod() || !home.canPaySellerStampDuty()
        || home.getCashFromSelling() <= 0)
        return false;
    if (!playOnScreen(LifeCards::ID_SELL_HOUSE, {home.type()})) {
        const int refund = life().houses().sellHouse(home.index());
        _diary.note(Warnings::getWarningMessage(Warnings::ID_CPF_ADDED_BACK, refund));
    }
    _diary.answer("sells the home", before);
    return true;
}

bool Plans::buyCar()
{
    const int before = money();
    // The type also serves as the index of a button in TouchFlows::buyCar, so the two orders must
    // agree.
    const int type = _character.appetite() < 0.5 ? Car::TYPE_TOYOTA : _character.pick(3);
    CarPurchase car;
    car.chooseCar(type);
    constexpr int RUNNING_COSTS = 700;
    // The down payment has to be there in cash, and the running costs weigh on the character's
    // decision like a higher installment.
    if (!car.checkLoan().empty() || car.downPayment() > money()
        || !_character.dares(car.downPayment(), car.installment() + RUNNING_COSTS))
        return false;
    const bool isShared = _character.tellsFriends();
    if (!playOnScreen(LifeCards::ID_CAR, {type, isShared})) {
        if (isShared)
            _play(CommonEvents::ID_CAR_FRIEND);
        car.buy(isShared);
    }
    _diary.answer("buys a " + CarText::getName(type) + ", " + dollars(car.carValue()) + ", "
            + dollars(car.installment()) + " a month",
        before);
    return true;
}

bool Plans::sellCar()
{
    const int before = money();
    const Car& car = *life().cars().cars().front();
    // The car goes sooner than the home: with two months of reserve it may be sold, while
    // sellHome() still refuses. As there, one must be owned.
    if (monthsOfReserve() >= 3 || car.getSellPrice() <= 0)
        return false;
    if (!playOnScreen(LifeCards::ID_SELL_CAR, {car.type()}))
        life().cars().sellCar(car.index());
    _diary.answer("sells the car", before);
    return true;
}

void Plans::lookIntoWallet()
{
    // Below one month is short in any case; one or two months are short only while more goes out
    // than comes in.
    const bool isShort = monthsOfReserve() < 1 || (monthsOfReserve() < 3 && life().lifestyle().getCashflow() < 0);
    if (isShort && _character.heedsWarnings())
        tightenBelt();
}

// Half of what can be done without.
void Plans::tightenBelt()
{
    bool isLess = false;
    for (const char* id : {RecurringExpense::ID_FOOD, RecurringExpense::ID_TRANSPORT, RecurringExpense::ID_SHOPPING,
             RecurringExpense::ID_ENTERTAINMENT, RecurringExpense::ID_SPORTS}) {
        const RecurringExpense* expense = life().lifestyle().getExpense(id);
        const int least = RecurringExpense::getMin(id);
        // An expense that doesn't exist or is already at its minimum stays as it is.
        if (!expense || expense->amount() <= least)
            continue;
        // Never below the minimum: with a minimum of 300, 800 becomes 400, but 500 becomes 300.
        // Called again, it halves what is left.
        life().lifestyle().setExpense(id, std::max(expense->amount() / 2, least));
        isLess = true;
    }
    if (isLess)
        _diary.note("spends less on food, trips, shopping and fun from now on");
}

// First a family and a home; then what lies idle beyond the reserve buys shares.
// A thin reserve sells them.
void Plans::trade()
{
    if (!life().investment().isActive() || !_character.isCareful())
        return;
    life().stocks().getStocksPrice();
    constexpr int THIN_RESERVE = 4, FAT_RESERVE = 18, FOR_A_FAMILY = 70000;
    const bool isSettled = life().player().isMarried() && life().houses().ownHouse();
    const int months = monthsOfReserve();
    // The first time, only the event about the profile is put on today's schedule; trading starts
    // with the next call.
    if (!_knowsProfile) {
        _knowsProfile = true;
        return life().gameTimeline().addGameEventToday(CommonEvents::ID_INVEST_PROFILE);
    }
    const int shares = ShareOrder::getMaxShares(Transaction::TYPE_SELL);
    if (months < 1 && shares > 0) {
        // In a panic the order is sent twice.
        order(Transaction::TYPE_SELL, shares);
        order(Transaction::TYPE_SELL, shares);
    } else if (months < THIN_RESERVE && shares > 0) {
        // From one to three months, half of the shares go. From 4 to 18 months, nothing is traded.
        order(Transaction::TYPE_SELL, shares / 2);
    } else if (months > FAT_RESERVE && money() > (isSettled ? 0 : FOR_A_FAMILY)
        && ShareOrder::check(Transaction::TYPE_BUY).empty()) {
        order(Transaction::TYPE_BUY, ShareOrder::getMaxShares(Transaction::TYPE_BUY) / 4);
    }
}

// The one for those who earn a lot isn't offered at the door.
bool Plans::applyForBestCard()
{
    constexpr int CARD = CreditCard::ID_SKYWARD;
    // The date, the missing card and the salary are checked before the character is asked. The
    // application itself is left to the event scheduled below.
    const bool applies = today() >= CreditCard::APPLICATION_AVAILABLE_DATE()
        && !life().creditCards().getCreditCard(CARD)->isActive()
        && life().player().annualSalary() >= CreditCard::getAnnualIncomeRequirement(CARD) && _character.accepts(0);
    if (applies)
        life().gameTimeline().addGameEventToday(CommonEvents::ID_SKYWARD_CREDIT_CARD_APPLICATION);
    return applies;
}

void Plans::order(int type, int shares)
{
    // Rounded down to whole blocks, but at least one: two and a half blocks become two, and a
    // quarter of a block becomes one. Screen, order and diary all use the rounded number.
    shares = std::max(1, shares / ShareOrder::BLOCK) * ShareOrder::BLOCK;
    const ShareOrder order{type, shares};
    if (!playOnScreen(SHARES, {type, shares})) {
        life().stocks().setIsTutorialShown(true); // the wallet explains it to beginners
        order.place();
    }
    _diary.note((type == Transaction::TYPE_BUY ? "buys shares for " : "sells shares for ") + dollars(order.value()));
}
