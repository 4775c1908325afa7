#include "base/Money.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/ChallengeData.h"
#include "life/money/insurance/TravelInsurance.h"
#include "life/person/Attributes.h"
#include "life/person/Thoughts.h"
#include "life/questions/HospitalBill.h"
#include "life/questions/Questions.h"
#include "life/story/BackgroundId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/story/Vacation.h"
#include "life/words/DialogText.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"

namespace {

// What all trips have in common once they are paid: the offer of an insurance,
// the beach, and coming home.
class Trip : public Question {
public:
    using Question::Question;

protected:
    virtual void comeHome() = 0;

    void offerInsurance(const Vacation& vacation)
    {
        Vacation insured = vacation;
        insured.isInsured = true;
        const int premium = TravelInsurance::getPremiumCost(vacation.tier);
        const Expense policy{today(), ExpenseTitle::getTitle(ExpenseTitle::TRAVEL_INSURANCE), premium};
        life().challenges().travelled(today());
        const auto yes = [this, policy, insured] { pay(policy, [this, insured] { depart(insured); }); };
        ask("TravelInsuranceDialog", premium, yes, [this, vacation] { depart(vacation); });
    }

    void depart(const Vacation& vacation)
    {
        _host.playSound(Sounds::SFX_TRAVEL);
        Outside::Scene scene;
        scene.name = "VacationCutScene";
        scene.background = BackgroundId::ID_BEACH;
        scene.npc = vacation.companion;
        scene.vacation = std::make_shared<Vacation>(vacation);
        scene.whenBlack = [this, self = shared_from_this()] { comeHome(); };
        Outside::instance().playScene(scene);
    }

    static void relax(int points) { life().attributes().addPoint(Attributes::STRESS, -points); }
};

struct TripPrices {
    Budget budget; // of 2013
    const char* destinations; // nearby, farther, and far away
    const char* expenseTitle;
};

const TripPrices& pricesOf(const std::string& page)
{
    static const std::map<std::string, TripPrices> PRICES{
        {"SetGradTripAmountDialog",
            {{400, 1000, 2000, 5000, 50, 1200}, MiscText::GRAD_TRIP_PLACES, ExpenseTitle::GRAD_TRIP}},
        {"HolidayAmountDialog", {{500, 1500, 3000, 5000, 50, 1000}, MiscText::HOLIDAY_PLACES, ExpenseTitle::HOLIDAY}},
        {"FamilyHolidayAmountDialog",
            {{1000, 3000, 6000, 10000, 100, 3000}, MiscText::FAMILY_HOLIDAY_PLACES, ExpenseTitle::FAMILY_HOLIDAY}},
    };
    return PRICES.at(page);
}

// The more it costs, the farther it goes and the better one comes home.
class PlannedTrip : public Trip {
public:
    using Trip::Trip;
    std::string band() const override { return _destinations[std::size_t(tier())]; }
    std::string effect() const override { return MiscText::getText(MiscText::HOLIDAY_RELIEF, relief()); }

private:
    static constexpr int TIER = 2; // noted beside the amount and its band

    void prepare() override
    {
        _look.textLines = 2;
        _look.knob = Textures::SCRUBBER_CIRCLE_GRADTRIP;
        _hasBackButton = true;
        say();
        setBudget(pricesOf(name()).budget.inToday());
    }

    std::vector<std::string> drawDestinations() const
    {
        std::vector<std::string> drawn;
        for (const std::string& tier : MiscText::getTexts(pricesOf(name()).destinations)) {
            const std::vector<std::string> places = split(tier, ", ");
            drawn.push_back(places[std::size_t(Utils::getRandomInt(0, int(places.size()) - 1))]);
        }
        return drawn;
    }

    int tier() const { return chosen() <= budget().plainUpTo ? 0 : chosen() <= budget().decentUpTo ? 1 : 2; }
    int relief() const
    {
        constexpr int MAX_DESTRESS = 10;
        return wholeDollars(double(chosen()) / budget().highest * MAX_DESTRESS);
    }

    void onChosen() override
    {
        _notes->set(PageNotes::CATEGORY, band());
        _notes->set(TIER, tier());
    }

    bool isGradTrip() const { return name() == "SetGradTripAmountDialog"; }

    void onOk() override
    {
        const std::string title = ExpenseTitle::getTitle(pricesOf(name()).expenseTitle, band());
        pay({today(), title, chosen(), Expense::CATEGORY_TRAVEL}, [this] {
            Vacation vacation;
            vacation.destination = band();
            vacation.tier = tier();
            vacation.isCarefree = isGradTrip();
            if (isGradTrip()) {
                vacation.companion = NpcId::ID_FRIEND_MICHELLE;
                depart(vacation);
            } else {
                vacation.companion = name() == "FamilyHolidayAmountDialog" ? int(NpcId::ID_PARTNER) : type();
                offerInsurance(vacation);
            }
        });
    }

    void comeHome() override
    {
        relax(relief());
        if (!isGradTrip())
            life().thoughts().spendTurn();
        move(1);
    }

    const std::vector<std::string> _destinations = drawDestinations();
};

class TripForTwo : public Trip {
public:
    using Trip::Trip;

private:
    void prepare() override
    {
        _cost = inflated(4000);
        say();
        _text = replaceAll(_text, DialogText::COUNTRY, Texts::getCurrentSpouseCountry());
    }

    void onOk() override
    {
        const std::string title = ExpenseTitle::getTitle(ExpenseTitle::SPOUSE_HOLIDAY);
        pay({today(), title, cost(), Expense::CATEGORY_TRAVEL}, [this] {
            Vacation vacation;
            vacation.companion = NpcId::ID_PARTNER;
            vacation.destination = Texts::getCurrentSpouseCountry();
            vacation.tier = 1;
            vacation.isWithKids = false;
            offerInsurance(vacation);
        });
    }
    void onBack() override { move(1); }

    void comeHome() override
    {
        relax(2);
        endEvent();
    }
};

// In a hospital abroad. The type tells whether the traveller is insured.
class SickAbroad : public HospitalBill {
public:
    using HospitalBill::HospitalBill;

private:
    void prepare() override
    {
        _look.isUrgent = true;
        offerWays(type() == 1);
        _cost = TravelInsurance::treatmentCost();
        _text = MiscText::getText(MiscText::POPUP_TRAVEL_FALL_SICK, Utils::getNumberWithCommas(cost()));
    }

    std::string expenseTitle() const override
    {
        return ExpenseTitle::getTitle(ExpenseTitle::OVERSEAS_MEDICAL_TREATMENT);
    }
};

}

QuestionMakers holidayPages()
{
    return {
        {"FamilyHolidayAmountDialog", {Question::AMOUNT, makeQuestion<PlannedTrip>}},
        {"HolidayAmountDialog", {Question::AMOUNT, makeQuestion<PlannedTrip>}},
        {"SetGradTripAmountDialog", {Question::AMOUNT, makeQuestion<PlannedTrip>}},
        {"SpouseHolidayDialog", {Question::YES_NO, makeQuestion<TripForTwo>}},
        {"TravelFallSickDialog", {Question::CHOICE, makeQuestion<SickAbroad>}},
    };
}
