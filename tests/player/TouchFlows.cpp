/*
 * Plays the game's flows by touch: texts, buttons and sliders are found through _finger and used
 * as the character decides. answer() serves a flow that has opened by itself, looking up its class
 * name among the conversations; play() serves a plan already made, opening the life card or the
 * wallet first. The choices come from Flows, the character or the caller, and the screen is then
 * made to say the same. Diary entries are written from the life, the bill or the choice, so a
 * slider or button that is missed would make the two differ.
 */
#include "tests/player/TouchFlows.h"

#include "base/Utils.h"
#include "flows/family/KidFlow.h"
#include "life/GameManager.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarText.h"
#include "life/money/car/Cars.h"
#include "life/money/cards/CardBill.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/Houses.h"
#include "life/money/home/HousingText.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/loans/TuitionLoan.h"
#include "life/money/shares/InvestmentProfile.h"
#include "life/money/shares/Stocks.h"
#include "life/money/tax/TaxBill.h"
#include "life/person/KidDecisions.h"
#include "life/person/LifeCards.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "life/words/MiscText.h"
#include "tests/player/Character.h"
#include "tests/player/Diary.h"
#include "tests/player/Finger.h"
#include "tests/player/Flows.h"
#include "tests/player/Plans.h"
#include "tests/player/Purse.h"

#include <stdexcept>

// Built at the first call and shared by has() and answer(). The number passed along means
// something different to each conversation, such as a step or a child, and many ignore it. The
// templates give each card or expense a function of its own, since a table entry can't carry an
// argument.
const std::map<std::string, TouchFlows::Conversation>& TouchFlows::conversations()
{
    static const std::map<std::string, Conversation> CONVERSATIONS{
        {"AccidentInsuranceFlow", &TouchFlows::insureAccidents},
        {"CoeExpiryFlow", &TouchFlows::renewCar},
        {"CriticalIllnessFlow", &TouchFlows::insureIllness},
        {"DaylineCreditCardApplicationFlow", &TouchFlows::applyForCard<CreditCard::ID_DAYLINE>},
        {"DaylineCreditCardPaymentFlow", &TouchFlows::payCard<CreditCard::ID_DAYLINE>},
        {"GreenleafCreditCardApplicationFlow", &TouchFlows::applyForCard<CreditCard::ID_GREENLEAF>},
        {"GreenleafCreditCardPaymentFlow", &TouchFlows::payCard<CreditCard::ID_GREENLEAF>},
        {"IncomeTaxFlow", &TouchFlows::payTax},
        {"IntegratedShieldFlow", &TouchFlows::insureHospital},
        {"LifeInsuranceFlow", &TouchFlows::insureLife},
        {"PetFlow", &TouchFlows::adoptPet},
        {"InvestmentProfileFlow", &TouchFlows::learnProfile},
        {"InvestProjectionsFlow", &TouchFlows::listen},
        {"KidFlow", &TouchFlows::haveChild},
        {"KidPregnancyCostsFlow", &TouchFlows::prepareForChild<KidDecisions::PREGNANCY_PACKAGE>},
        {"KidMaternityClothesFlow", &TouchFlows::prepareForChild<KidDecisions::MATERNITY_CLOTHES>},
        {"KidNurseryDecoratingFlow", &TouchFlows::prepareForChild<KidDecisions::NURSERY>},
        {"KidDeliveryFlow", &TouchFlows::prepareForChild<KidDecisions::DELIVERY>},
        {"KidNecessitiesFlow", &TouchFlows::payForChild<KidDecisions::NECESSITIES>},
        {"KidPreschoolFlow", &TouchFlows::payForChild<KidDecisions::PRESCHOOL>},
        {"KidEnrichmentActivitiesFlow", &TouchFlows::payForChild<KidDecisions::ENRICHMENT>},
        {"KidPrimarySchoolFlow", &TouchFlows::payForChild<KidDecisions::PRIMARY_SCHOOL>},
        {"KidneyTransplantFlow", &TouchFlows::listen},
        {"SkywardCreditCardApplicationFlow", &TouchFlows::applyForCard<CreditCard::ID_SKYWARD>},
        {"SkywardCreditCardPaymentFlow", &TouchFlows::payCard<CreditCard::ID_SKYWARD>},
        {"TuitionFeeLoanFlow", &TouchFlows::borrowTuitionFee},
        {"TutorialFlow", &TouchFlows::listen},
    };
    return CONVERSATIONS;
}

bool TouchFlows::has(const std::string& className)
{
    return conversations().contains(className);
}

void TouchFlows::answer(const std::string& className, int data, bool isAskedAgain)
{
    // Has to be set before the conversation starts, because prepareForChild() reads it.
    _isAskedAgain = isAskedAgain;
    const auto conversation = conversations().find(className);
    if (conversation != conversations().end())
        (this->*conversation->second)(data);
    else
        readOn();
}

// --- Children

void TouchFlows::haveChild(int step)
{
    // Pages before this step are read and confirmed; from it on, the question is whether friends
    // are told.
    if (step < KidFlow::SHARE_PREGNANCY) {
        const std::string said = _finger.read();
        // Without that phrase, find() returns npos and the whole text is kept.
        _diary.note(said.substr(0, said.find("It's a "))); // girl, boy: nobody can know that yet
        _finger.tap(Textures::BTN_OK);
    } else {
        _finger.tap(_character.tellsFriends() ? Textures::BTN_YES : Textures::BTN_NO);
    }
}

template <int PREPARATION>
void TouchFlows::prepareForChild(int)
{
    constexpr auto WHAT = KidDecisions::Preparation(PREPARATION);
    const int before = money();
    const Budget budget = KidDecisions::getBudget(WHAT);
    // When the same question comes a second time, the character's taste no longer counts and the
    // lowest amount is taken.
    const int amount = _isAskedAgain ? budget.lowest : _character.amount(budget);
    const std::string title = KidDecisions::getExpense(WHAT, amount).title();
    _finger.slideTo(amount).tap(Textures::BTN_OK);
    // Lets the screen come to rest before the diary looks at what was paid.
    _settle();
    _diary.answer(title, before);
}

template <int UPKEEP>
void TouchFlows::payForChild(int kid)
{
    // The number passed along says which child the budget is for.
    const int amount = _character.amount(KidDecisions::getBudget(KidDecisions::Upkeep(UPKEEP), kid));
    _finger.slideTo(amount).tap(Textures::BTN_OK);
    // The balance is read after the taps, unlike in prepareForChild(): what is recorded is a
    // monthly amount, not a payment made now.
    _diary.answer(dollars(amount) + " a month", money());
}

// --- Money

void TouchFlows::borrowTuitionFee(int)
{
    constexpr int PAGES = 4; // from the plan to the end
    // Other pages of this flow are merely read on; the plan is made once the one with the
    // repayment is showing.
    if (!_finger.sees(FlowText::getText(FlowText::TUITION_FEE_REPAYMENT_TITLE)))
        return readOn();
    const int before = money();
    const TuitionLoan loan = Flows::planTuitionLoan(_character);
    // The 2 selects the second slider of the page.
    _finger.slideTo(loan.repayment(), 2); // the plan for the rest lies above
    for (int page = 0; page < PAGES; ++page)
        _finger.tap(Textures::BTN_OK);
    _settle();
    _diary.answer(Flows::describe(loan), before);
}

void TouchFlows::learnProfile(int)
{
    // A profile of its own, filled in with the same answers as the screen, so that its title can
    // be noted without reading the result page.
    InvestmentProfile profile;
    for (int question = 0; question < profile.questions(); ++question) {
        // pick() counts from 1 and the options from 0: a pick of 3 answers with option 2, and the
        // text of that option is tapped.
        profile.answer(question, _character.pick(InvestmentProfile::OPTIONS) - 1);
        _finger.tap(profile.option(question, profile.answerTo(question))).tap(Textures::BTN_OK);
    }
    _diary.note(profile.title());
    _finger.tap(Textures::BTN_OK);
}

void TouchFlows::payTax(int)
{
    const int before = money();
    // Drawn up before the first tap, so it still shows what is owed.
    const TaxBill bill;
    _finger.tap(Textures::BTN_OK);
    // Nothing to pay: one more page, and neither way of paying is offered.
    if (bill.amount() == 0) {
        _finger.tap(Textures::BTN_OK);
        return _diary.note(Flows::describe(bill, true));
    }
    const std::string now = FlowText::getText(FlowText::INCOME_TAX_PAY_CASH);
    if (_character.isCareful())
        _finger.tap(now);
    _settle();
    // The page tells how it went: if paying at once can still be tapped, either it was never tried
    // or it didn't go through. Both cases end with the installments.
    const bool isPaid = !_finger.reaches(now);
    if (!isPaid)
        _finger.tap(FlowText::getText(FlowText::INCOME_TAX_PAY_INSTALLMENT, dollars(bill.installment())));
    _diary.answer(Flows::describe(bill, isPaid), before);
}

void TouchFlows::insureAccidents(int)
{
    // The wish is settled before the first tap, and a refusal leaves from the page that is open.
    if (Flows::wantsAccidentInsurance(_character, _diary))
        _finger.tap(Textures::BTN_OK).tap(Textures::BTN_YES).tap(Textures::BTN_OK);
    else
        _finger.tap(Textures::BTN_BACK);
}

void TouchFlows::insureHospital(int)
{
    const int ward = Flows::chooseWard(_character, _diary);
    // A negative ward means no insurance at all.
    if (ward < 0) {
        _finger.tap(Textures::BTN_CLOSE);
        return;
    }
    readUntil(Textures::BTN_YES, [&] { _finger.tap(Textures::BTN_OK); });
    _finger.tap(Textures::BTN_YES);
    if (ward == IntegratedShield::TYPE_PRIVATE) {
        // The button's label is the title directly followed by the yearly premium, so both are
        // joined here in the same way. For another ward, nothing has to be selected.
        const std::string premium = dollars(IntegratedShield::getPremiumCost(ward));
        _finger.tap(FlowText::getText(FlowText::INTEGRATED_SHIELD_PRIVATE_TITLE)
            + FlowText::getText(FlowText::INTEGRATED_SHIELD_COST_PER_YEAR, premium));
    }
    _finger.tap(Textures::BTN_OK).tap(Textures::BTN_OK);
}

void TouchFlows::insureIllness(int)
{
    const std::string kind = FlowText::getText(FlowText::CRITICAL_ILLNESS_LATE_STAGE_TITLE);
    // The sum is chosen before the pages are turned, since 0 means leaving at once.
    const int sum = Flows::chooseIllnessCover(_character, _diary);
    if (sum == 0) {
        _finger.tap(Textures::BTN_CLOSE);
        return;
    }
    // Here the kind of cover is itself the button to wait for, found by its title.
    readUntil(kind.c_str(), [&] { _finger.tap(Textures::BTN_OK); });
    _finger.tap(kind).tap(Textures::BTN_OK).slideTo(sum, 2).tap(Textures::BTN_OK).tap(Textures::BTN_OK);
}

void TouchFlows::insureLife(int)
{
    // The value for the slider, which counts the terms from 0.
    constexpr int SECOND = 1; // of the terms: 20 years
    const std::string kind = FlowText::getText(FlowText::LIFE_INSURANCE_TERM_TITLE);
    const int sum = Flows::chooseLifeCover(_character, _diary);
    if (sum == 0) {
        _finger.tap(Textures::BTN_CLOSE);
        return;
    }
    _finger.tap(Textures::BTN_OK).tap(kind).tap(Textures::BTN_OK).tap(Textures::BTN_OK);
    // The sum is on the second slider and the term on the first.
    _finger.slideTo(sum, 2).slideTo(SECOND).tap(Textures::BTN_OK).tap(Textures::BTN_OK);
}

void TouchFlows::renewCar(int)
{
    const int before = money();
    // The name is fetched first, as the car may be gone when the diary needs it. One must be owned
    // for that.
    const std::string car = CarText::getName(life().cars().cars().front()->type());
    if (_character.accepts(0)) {
        _finger.tap(FlowText::getText(FlowText::COE_EXPIRY_RENEW_TITLE)).tap(Textures::BTN_OK);
        _settle();
        // A way back that shows after the renewal leads to the choice again, where scrapping is
        // still open.
        if (_finger.reaches(Textures::BTN_BACK))
            _finger.tap(Textures::BTN_BACK);
    }
    const std::string scrap = FlowText::getText(FlowText::COE_EXPIRY_SCRAP_TITLE);
    // Reached by those who didn't want to renew and those who couldn't; after a renewal the button
    // is not there and this is passed over.
    if (_finger.reaches(scrap))
        _finger.tap(scrap).tap(Textures::BTN_OK);
    // Judged by what the player owns now, not by what was tapped.
    const bool isRenewed = life().cars().numCarsOwn() > 0;
    _diary.answer(
        FlowText::getText(isRenewed ? FlowText::COE_EXPIRY_RENEW_CONCLUDE : FlowText::COE_EXPIRY_SCRAP_CONCLUDE, car),
        before);
    _finger.tap(Textures::BTN_OK);
}

void TouchFlows::adoptPet(int)
{
    constexpr Point CAROUSEL{240, 80};
    constexpr double PLACE = 72;
    constexpr std::size_t MOST = 3;
    // The number of pets serves twice below: to see whether one has come, and as the index of the
    // newcomer.
    const int before = money(), pets = life().pets().numPetsOwn();
    const bool isDog = _character.pick(2) - 1 == Pet::TYPE_DOG;
    const auto names = isDog ? life().pets().getDogNames() : life().pets().getCatNames();
    if (names.empty()) {
        _finger.tap(Textures::BTN_BACK);
        return;
    }
    // The carousel is used for three candidates at most, so with five names the pick is still
    // among the first three, counted from 0.
    const int candidate = _character.pick(int(std::min(names.size(), MOST))) - 1;
    _finger.tap(isDog ? Textures::BTN_DOG : Textures::BTN_CAT).tap(Textures::BTN_OK).tap(Textures::BTN_OK);
    // Pulls one place to the left for each candidate passed over: 0 stays where it is, and 2 moves
    // by -144.
    _finger.pull(CAROUSEL, -candidate * PLACE).tap(Textures::BTN_OK);
    _finger.tap(FlowText::getText(FlowText::PET_DRY_FOOD));
    _finger.tap(Textures::BTN_OK).tap(Textures::BTN_OK).tap(Textures::BTN_OK);
    _settle();
    // The newcomer is last in the list: with one pet before, it is at index 1.
    if (life().pets().numPetsOwn() > pets)
        return _diary.answer(life().pets().getPetAt(pets).name() + " moves in", before);
    // No pet came of it, so the flow is left page by page, for as long as there is a way back.
    while (_finger.reaches(Textures::BTN_BACK))
        _finger.tap(Textures::BTN_BACK);
}

template <int CARD>
void TouchFlows::applyForCard(int)
{
    constexpr Point ANYWHERE{240, 150};
    // The answer is given before anything is filled in, and a refusal also gets its line in the
    // diary.
    if (!_character.accepts(0)) {
        _finger.tap(Textures::BTN_CANCEL);
        return _diary.answer("No card, thank you", money());
    }
    _finger.tap(Textures::BTN_APPLY);
    // The bank's decision is read from the life right after the tap; the pages that follow depend
    // on it.
    const bool isGranted = life().creditCards().getCreditCard(CARD)->isActive();
    _diary.answer(CreditCard::getName(CARD) + (isGranted ? ", please" : ": the bank says no"), money());
    if (!isGranted) {
        _settle();
        _finger.tap(Textures::BTN_CANCEL);
        return;
    }
    while (_finger.reaches(Textures::BTN_OK)) // the first card comes with warnings
        _finger.tap(Textures::BTN_OK);
    // The last page has no button to look for and is tapped at a fixed point.
    _finger.tap(ANYWHERE);
}

template <int CARD>
void TouchFlows::payCard(int)
{
    const int before = money();
    // Has to be read before the payment: the amount to pay and the outstanding sum in the diary
    // both come from it.
    const CardBill bill{CARD};
    const int amount = paymentOf(bill, _character.isCareful());
    // The button's label names the amount, so it is found only when the slider stands exactly
    // there. paymentOf() therefore returns whole steps or the full bill.
    _finger.tap(Textures::BTN_YES).slideTo(amount).tap("Pay " + dollars(amount));
    _diary.answer(
        dollars(amount) + " of " + dollars(bill.outstanding()) + " on the " + CreditCard::getName(CARD), before);
}

// --- The big decisions

bool TouchFlows::play(const std::string& lifeCard, const std::vector<int>& choices)
{
    static const std::map<std::string, Decision> DECISIONS{
        {LifeCards::ID_MARRIAGE, &TouchFlows::marry},
        {LifeCards::ID_HOUSE, &TouchFlows::buyHome},
        {LifeCards::ID_SELL_HOUSE, &TouchFlows::sellHome},
        {LifeCards::ID_CAR, &TouchFlows::buyCar},
        {LifeCards::ID_SELL_CAR, &TouchFlows::sellCar},
        {LifeCards::ID_CHILD, &TouchFlows::wishForChild},
        {LifeCards::ID_RETIRE, &TouchFlows::seeVisitor},
        {LifeCards::ID_FIND_A_JOB, &TouchFlows::seeVisitor},
        {LifeCards::ID_PET, &TouchFlows::seeVisitor},
    };
    // Shares have no life card, so they must be caught before the search in the table.
    if (lifeCard == Plans::SHARES) {
        tradeShares(choices);
        return true;
    }
    const auto decision = DECISIONS.find(lifeCard);
    // Returns before anything is touched, so that Plans can carry out the decision itself.
    if (decision == DECISIONS.end())
        return false;
    constexpr int MOST_SWIPES = 20;
    _finger.tap("btnLifeCards");
    // Looks before each swipe, so a card in view is taken at once. After 20 swipes in vain it
    // throws instead of searching on for ever.
    for (int swipes = 0; !_finger.reaches(lifeCard); ++swipes) {
        if (swipes == MOST_SWIPES)
            throw std::runtime_error("the life card \"" + lifeCard + "\" never came");
        _finger.swipe();
    }
    _finger.tap(lifeCard);
    (this->*decision->second)(choices);
    return true;
}

void TouchFlows::tradeShares(const std::vector<int>& choices)
{
    const std::string trade = MiscText::getText(MiscText::WALLET_BUY_SELL);
    const std::string title = FlowText::getText(FlowText::STOCKS_BUY_SELL_TITLE);
    _finger.tap("btnWallet");
    if (!_finger.reaches(trade)) // the wallet may be open there from the last time
        _finger.tap(MiscText::getText(MiscText::WALLET_INVESTMENTS));
    // The explanation may take any number of pages; the title of the order page ends it.
    _finger.tap(trade);
    while (!_finger.sees(title)) // for the first time, it is explained
        _finger.tap(Textures::BTN_OK);
    // The page opens for buying, so a sale has to switch it over first.
    if (choices.at(0) == Transaction::TYPE_SELL)
        _finger.tap(Textures::TOGGLE_BUY);
    // The number is already in whole blocks, thanks to Plans::order().
    _finger.slideTo(choices.at(1)).tap(Textures::BTN_OK).tap(Textures::BTN_OK);
    if (_finger.reaches(Textures::BTN_OK)) // so is the first order
        _finger.tap(Textures::BTN_OK);
    _finger.tap(Textures::WALLET_CLOSE);
}

// Looks for the button before each page, so nothing is answered when it is there already. After 30
// pages without it, it throws, which keeps a flow that goes round in circles from hanging the
// game.
void TouchFlows::readUntil(const char* button, const std::function<void()>& answerPage)
{
    constexpr int LONGEST = 30;
    for (int page = 0; !_finger.reaches(button); ++page) {
        if (page == LONGEST)
            throw std::runtime_error(std::string{"No page has a \""} + button + "\".");
        answerPage();
    }
}

void TouchFlows::marry(const std::vector<int>& choices)
{
    // The choices are ring, party, trip and whether friends are told, in the order that
    // Plans::marry() lists them.
    const bool isShared = choices.at(3);
    _finger.tap(Textures::BTN_OK).tap(Textures::BTN_OK);
    // A woman isn't asked for a ring, so her first slider is the party, at index 1.
    for (int expense = life().player().isMale() ? 0 : 1; expense < 3; ++expense)
        _finger.slideTo(choices.at(std::size_t(expense))).tap(Textures::BTN_OK);
    _finger.tap(Textures::BTN_OK).tap(isShared ? Textures::BTN_YES : Textures::BTN_NO);
}

void TouchFlows::buyHome(const std::vector<int>& choices)
{
    const int type = choices.at(0), cashPercentage = choices.at(1);
    const bool isShared = choices.at(2);
    const std::string plan = FlowText::getText(FlowText::HOUSING_REPAYMENT_PLAN_TITLE);
    const std::string rate = FlowText::getText(FlowText::HOUSING_FIXED_RATE);
    _finger.tap(Textures::BTN_OK).tap(Textures::BTN_OK).tap(HousingText::getName(type));
    // Runs once for each page until friends can be told. On the repayment plan, the first slider
    // takes the cash share of the down payment and the second stays at 0, as Plans::buyHome()
    // reckoned. Where the fixed rate is offered, it is tapped in place of OK.
    readUntil(Textures::BTN_YES, [&] {
        if (_finger.sees(plan))
            _finger.slideTo(cashPercentage).slideTo(0, 2);
        _finger.tap(_finger.reaches(rate) ? rate : Textures::BTN_OK);
    });
    _finger.tap(isShared ? Textures::BTN_YES : Textures::BTN_NO);
}

void TouchFlows::buyCar(const std::vector<int>& choices)
{
    // In the order of the car types, because the type is used as the index.
    constexpr const char* CARS[]{
        Textures::BTN_TOYOTA, Textures::BTN_VOLKSWAGEN, Textures::BTN_BMW, Textures::BTN_FERRARI};
    const bool isShared = choices.at(1);
    _finger.tap(CARS[choices.at(0)]);
    readUntil(Textures::BTN_YES, [&] { _finger.tap(Textures::BTN_OK); });
    _finger.tap(isShared ? Textures::BTN_YES : Textures::BTN_NO);
}

void TouchFlows::sellHome(const std::vector<int>& choices)
{
    _finger.tap(HousingText::getName(choices.at(0)));
    sell([] { return !life().houses().ownHouse(); });
}

void TouchFlows::sellCar(const std::vector<int>& choices)
{
    const int cars = life().cars().numCarsOwn();
    _finger.tap(CarText::getModelName(choices.at(0)));
    // Compares with the number from before, so another car doesn't matter: with two, it is done
    // when one is left.
    sell([cars] { return life().cars().numCarsOwn() < cars; });
}

// Goes by the life rather than by a certain page: confirms, with yes before OK, until the thing is
// gone. After 8 pages it stops without an error.
void TouchFlows::sell(const std::function<bool()>& isSold)
{
    constexpr int LONGEST = 8;
    for (int page = 0; page < LONGEST && !isSold(); ++page)
        _finger.tap(_finger.reaches(Textures::BTN_YES) ? Textures::BTN_YES : Textures::BTN_OK);
    _settle();
}

void TouchFlows::wishForChild(const std::vector<int>&)
{
    // Takes up the same conversation as KidFlow, at its attempt.
    haveChild(KidFlow::ATTEMPT);
}

// Tries the buttons from the plainest to the most committing, and one tap is enough. Without any
// of them, a hint on the screen is followed, and closing comes last.
void TouchFlows::readOn()
{
    for (const char* button : {Textures::BTN_OK, Textures::BTN_OK_BIG, Textures::BTN_YES}) {
        if (_finger.reaches(button)) {
            _finger.tap(button);
            return;
        }
    }
    if (!_finger.followHint())
        _finger.tap(Textures::BTN_CLOSE);
}
