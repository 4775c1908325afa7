#include "tests/player/Flows.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarText.h"
#include "life/money/car/Cars.h"
#include "life/money/cards/CardApplication.h"
#include "life/money/cards/CardBill.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/insurance/AccidentInsurance.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/money/loans/TuitionLoan.h"
#include "life/money/shares/InvestmentProfile.h"
#include "life/money/tax/TaxBill.h"
#include "life/person/Attributes.h"
#include "life/person/Illness.h"
#include "life/person/KidDecisions.h"
#include "life/person/Kids.h"
#include "life/person/PetAdoption.h"
#include "life/person/Player.h"
#include "life/questions/Payment.h"
#include "life/story/CommonEvents.h"
#include "life/words/FlowText.h"
#include "tests/player/Character.h"
#include "tests/player/Diary.h"
#include "tests/player/Purse.h"

namespace {

int chooseCover(Character& character, Diary& diary, const char* purpose, int (*premiumFor)(int sum))
{
    const std::vector<int> sums = LifeInsurance::getAllCoverages(); // of other insurances, too
    const int sum = sums[std::size_t(character.amount(0, int(sums.size()) - 1, 1))];
    const int premium = premiumFor(sum);
    if (!character.accepts(0, premium / 12) || premium == 0)
        return 0;
    diary.answer(dollars(sum) + " " + purpose + ", " + dollars(premium) + " a year", money());
    return sum;
}

}

Flows::Flows(Character& character, Diary& diary, std::function<void(const std::string& eventId, int data)> play)
    : _character(character)
    , _diary(diary)
    , _play(std::move(play))
{
}

const std::map<std::string, Flows::Conversation>& Flows::conversations()
{
    static const std::map<std::string, Conversation> CONVERSATIONS{
        {"KidFlow", &Flows::haveChild},
        {"KidPregnancyCostsFlow", &Flows::prepareForChild<KidDecisions::PREGNANCY_PACKAGE>},
        {"KidMaternityClothesFlow", &Flows::prepareForChild<KidDecisions::MATERNITY_CLOTHES>},
        {"KidNurseryDecoratingFlow", &Flows::prepareForChild<KidDecisions::NURSERY>},
        {"KidDeliveryFlow", &Flows::prepareForChild<KidDecisions::DELIVERY>},
        {"KidNecessitiesFlow", &Flows::payForChild<KidDecisions::NECESSITIES>},
        {"KidPreschoolFlow", &Flows::payForChild<KidDecisions::PRESCHOOL>},
        {"KidEnrichmentActivitiesFlow", &Flows::payForChild<KidDecisions::ENRICHMENT>},
        {"KidPrimarySchoolFlow", &Flows::payForChild<KidDecisions::PRIMARY_SCHOOL>},
        {"TutorialFlow", &Flows::listen},
        {"InvestProjectionsFlow", &Flows::listen},
        {"InvestmentProfileFlow", &Flows::learnProfile},
        {"TuitionFeeLoanFlow", &Flows::borrowTuitionFee},
        {"IncomeTaxFlow", &Flows::payTax},
        {"DaylineCreditCardApplicationFlow", &Flows::applyForCard<CreditCard::ID_DAYLINE>},
        {"GreenleafCreditCardApplicationFlow", &Flows::applyForCard<CreditCard::ID_GREENLEAF>},
        {"SkywardCreditCardApplicationFlow", &Flows::applyForCard<CreditCard::ID_SKYWARD>},
        {"DaylineCreditCardPaymentFlow", &Flows::payCard<CreditCard::ID_DAYLINE>},
        {"GreenleafCreditCardPaymentFlow", &Flows::payCard<CreditCard::ID_GREENLEAF>},
        {"SkywardCreditCardPaymentFlow", &Flows::payCard<CreditCard::ID_SKYWARD>},
        {"AccidentInsuranceFlow", &Flows::insureAccidents},
        {"IntegratedShieldFlow", &Flows::insureHospital},
        {"CriticalIllnessFlow", &Flows::insureIllness},
        {"LifeInsuranceFlow", &Flows::insureLife},
        {"CoeExpiryFlow", &Flows::renewCar},
        {"PetFlow", &Flows::adoptPet},
        {"KidneyTransplantFlow", &Flows::giveKidney},
    };
    return CONVERSATIONS;
}

bool Flows::has(const std::string& className)
{
    return conversations().contains(className);
}

bool Flows::hold(const std::string& className, int data)
{
    const auto conversation = conversations().find(className);
    if (conversation == conversations().end())
        return false;
    (this->*conversation->second)(data);
    return true;
}

// By cash, and if that is refused, by card. Who has no other way out owes it.
bool Flows::pay(const Expense& expense, bool isUnavoidable)
{
    Payment payment{expense, [] {}};
    payment.setUnavoidable(isUnavoidable);
    for (const auto way : {&Payment::payByCash, &Payment::payByCard}) {
        const std::string reason = (payment.*way)();
        if (reason.empty())
            return true;
        _diary.note(reason);
        if (!payment.hasChoice())
            return false;
    }
    return false;
}

// --- Children

void Flows::haveChild(int step)
{
    enum { ATTEMPT, TEST, LABOUR, DELIVERY, SHARE_PREGNANCY, SHARE_BIRTH };
    const bool isMale = life().player().isMale();
    const auto tell = [&](const char* his, const char* hers) { _diary.note(FlowText::getText(isMale ? his : hers)); };
    if (step == ATTEMPT) {
        life().kids().attemptToConceive();
        tell(FlowText::KID_GOOD_LUCK, FlowText::KID_GOOD_LUCK);
    } else if (step == TEST) {
        if (KidDecisions::readPregnancyTest())
            tell(FlowText::KID_PREGNANT_SUCCESS_MALE, FlowText::KID_PREGNANT_SUCCESS_FEMALE);
        else
            tell(FlowText::KID_PREGNANT_FAIL_MALE, FlowText::KID_PREGNANT_FAIL_FEMALE);
    } else if (step == LABOUR) {
        tell(FlowText::KID_LABOUR_MALE, FlowText::KID_LABOUR_FEMALE);
    } else if (step == DELIVERY) {
        life().kids().giveBirth();
        tell(FlowText::KID_DELIVER_MALE, FlowText::KID_DELIVER_FEMALE);
    } else if (!_character.tellsFriends()) {
        _friendsKnow = NONE;
    } else if (step == SHARE_PREGNANCY) {
        _friendsKnow = PREGNANCY;
        life().gameTimeline().addNextEvent(CommonEvents::ID_PREGNANT_FRIEND);
    } else if (step == SHARE_BIRTH) {
        _friendsKnow = BIRTH;
        life().attributes().addPoint(Attributes::SOCIAL, 3);
    }
}

template <int PREPARATION>
void Flows::prepareForChild(int)
{
    constexpr auto WHAT = KidDecisions::Preparation(PREPARATION);
    const Budget budget = KidDecisions::getBudget(WHAT);
    for (int amount = _character.amount(budget);; amount = budget.lowest) {
        const int before = money();
        const Expense expense = KidDecisions::getExpense(WHAT, amount, _friendsKnow == PREGNANCY);
        const bool isPaid = pay(expense, amount == budget.lowest);
        _diary.answer(expense.title(), before);
        if (isPaid)
            return;
    }
}

template <int UPKEEP>
void Flows::payForChild(int kid)
{
    constexpr auto WHAT = KidDecisions::Upkeep(UPKEEP);
    const int amount = _character.amount(KidDecisions::getBudget(WHAT, kid));
    KidDecisions::setUpkeep(WHAT, kid, amount);
    if (WHAT == KidDecisions::NECESSITIES && _friendsKnow == BIRTH) {
        KidDecisions::inviteFriends();
        _friendsKnow = NONE; // they come once
    }
    _diary.answer(dollars(amount) + " a month", money());
}

void Flows::listen(int) {}

void Flows::learnProfile(int)
{
    InvestmentProfile profile;
    for (int question = 0; question < profile.questions(); ++question)
        profile.answer(question, _character.pick(InvestmentProfile::OPTIONS) - 1);
    _diary.note(profile.title());
}

// --- Banks, taxes, insurance

void Flows::borrowTuitionFee(int)
{
    const int before = money();
    const TuitionLoan loan = planTuitionLoan(_character);
    loan.sign();
    _diary.answer(describe(loan), before);
}

TuitionLoan Flows::planTuitionLoan(const Character& character)
{
    TuitionLoan loan;
    if (character.isCareful())
        loan.setRepayment(loan.maxRepayment() / 2 / TuitionLoan::REPAYMENT_STEP * TuitionLoan::REPAYMENT_STEP);
    return loan;
}

std::string Flows::describe(const TuitionLoan& loan)
{
    return "a tuition loan of " + dollars(loan.amount()) + ", " + dollars(loan.installment()) + " a month for "
        + std::to_string(loan.months() / 12) + " years";
}

void Flows::payTax(int)
{
    const int before = money();
    const TaxBill bill;
    if (bill.amount() == 0)
        return _diary.note(describe(bill, true));
    bool isPaid = false;
    if (_character.isCareful()) {
        const std::string refusal = bill.pay();
        isPaid = refusal.empty();
        if (!isPaid)
            _diary.note(refusal);
    }
    if (!isPaid)
        bill.payInInstallments();
    _diary.answer(describe(bill, isPaid), before);
}

std::string Flows::describe(const TaxBill& bill, bool isPaidAtOnce)
{
    const std::string year = std::to_string(bill.year());
    if (bill.amount() == 0)
        return "no income tax to pay for " + year;
    return dollars(bill.amount()) + " of income tax for " + year
        + (isPaidAtOnce ? ", paid at once" : ", paid over a year");
}

template <int CARD>
void Flows::applyForCard(int)
{
    const CardApplication application{CARD};
    if (!_character.accepts(0)) {
        life().creditCards().cancel(CARD);
        return _diary.answer("No card, thank you", money());
    }
    const bool isGranted = application.apply();
    _diary.answer(CreditCard::getName(CARD) + (isGranted ? ", please" : ": the bank says no"), money());
    if (isGranted)
        application.finish();
}

template <int CARD>
void Flows::payCard(int)
{
    const int before = money();
    const CardBill bill{CARD};
    const int amount = paymentOf(bill, _character.isCareful());
    bill.pay(amount);
    _diary.answer(
        dollars(amount) + " of " + dollars(bill.outstanding()) + " on the " + CreditCard::getName(CARD), before);
}

void Flows::insureAccidents(int)
{
    if (wantsAccidentInsurance(_character, _diary))
        AccidentInsurance::buy();
}

void Flows::insureHospital(int)
{
    if (const int ward = chooseWard(_character, _diary); ward >= 0)
        life().insurance().buyIntegratedShield(ward);
}

void Flows::insureIllness(int)
{
    if (const int sum = chooseIllnessCover(_character, _diary))
        life().insurance().buyCriticalIllness(CriticalIllness::TYPE_LATE, sum, CriticalIllness::TERM_10_YEARS);
}

void Flows::insureLife(int)
{
    if (const int sum = chooseLifeCover(_character, _diary))
        life().insurance().buyLifeInsurance(LifeInsurance::TYPE_TERM, sum, LifeInsurance::TERM_20_YEARS);
}

bool Flows::wantsAccidentInsurance(Character& character, Diary& diary)
{
    if (!character.accepts(0, AccidentInsurance::getPremiumCost()))
        return false;
    diary.answer("accident insurance, " + dollars(AccidentInsurance::getPremiumCost()) + " a month", money());
    return true;
}

int Flows::chooseWard(Character& character, Diary& diary)
{
    if (!character.accepts(0))
        return -1;
    diary.answer("a shield plan for the hospital, from Medisave", money());
    return character.appetite() < 0.5 ? IntegratedShield::TYPE_CLASS_B : IntegratedShield::TYPE_PRIVATE;
}

int Flows::chooseIllnessCover(Character& character, Diary& diary)
{
    return chooseCover(character, diary, "against critical illness", [](int sum) {
        return CriticalIllness::getPremiumCost(
            CriticalIllness::TYPE_LATE, sum, CriticalIllness::TERM_10_YEARS, life().player().age());
    });
}

int Flows::chooseLifeCover(Character& character, Diary& diary)
{
    return chooseCover(character, diary, "for the family", [](int sum) {
        return LifeInsurance::getPremiumCost(
            LifeInsurance::TYPE_TERM, sum, LifeInsurance::TERM_20_YEARS, life().player().age());
    });
}

// --- The car, the pet, the father

void Flows::renewCar(int)
{
    if (life().cars().numCarsOwn() == 0)
        return;
    const int before = money();
    Car& car = *life().cars().cars().front();
    const std::string name = CarText::getName(car.type());
    if (_character.accepts(0)) {
        const std::string refusal = car.payForCoeRenewal();
        if (refusal.empty())
            return _diary.answer(FlowText::getText(FlowText::COE_EXPIRY_RENEW_CONCLUDE, name), before);
        _diary.note(refusal);
    }
    life().cars().scrapCar(car.index());
    _diary.answer(FlowText::getText(FlowText::COE_EXPIRY_SCRAP_CONCLUDE, name), before);
}

void Flows::adoptPet(int)
{
    const int before = money();
    PetAdoption shelter;
    const int type = _character.pick(2) - 1;
    if (shelter.candidates(type).empty())
        return;
    shelter.choose(type, _character.pick(int(shelter.candidates(type).size())) - 1);
    const std::string refusal = shelter.adopt();
    if (refusal.empty())
        _diary.answer(shelter.name() + " moves in", before);
    else
        _diary.note(refusal);
}

void Flows::giveKidney(int)
{
    for (const char* scene : {"kidneyTransplantHome", "kidneyTransplantHospital"})
        _play(scene, 0);
    life().illness().gaveKidney();
}
