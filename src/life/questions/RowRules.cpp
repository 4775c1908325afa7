#include "life/questions/RowRules.h"

#include "base/Log.h"
#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameDate.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Inflation.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/questions/TableQuestion.h"
#include "life/script/CustomFunctions.h"
#include "life/story/Acts.h"
#include "life/story/CommonEvents.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/MiscText.h"
#include "life/words/Warnings.h"

#include <set>
#include <unordered_map>

namespace {

constexpr int END_OF_EVENT = 99;

Kid* kidOf(const TableQuestion& page)
{
    if (page.type() >= 0 && page.type() < life().kids().getNumKids())
        return &life().kids().getKidAt(page.type());
    logWarning("Script: " + page.row().id() + " is about no child");
    return nullptr;
}

// A budget that is too high is talked about a month later, once in a life.
void planNotice(const TableQuestion& page, bool isShown, const char* eventId)
{
    if (isShown || page.cost() <= RecurringExpense::getDangerAmount(page.row().recurringExpenseId()))
        return;
    life().gameTimeline().addGameEvent({today().year(), today().month() + 1, 5}, eventId);
}

void checkFood(TableQuestion& page, const std::string&)
{
    planNotice(page, life().specialEvents().isFoodExpenseNoticeShown(), CommonEvents::ID_CHECK_FOOD_EXPENSE_NOTICE);
}

void checkTransport(TableQuestion& page, const std::string&)
{
    planNotice(
        page, life().specialEvents().isTransportExpenseNoticeShown(), CommonEvents::ID_CHECK_TRANSPORT_EXPENSE_NOTICE);
}

void checkShopping(TableQuestion& page, const std::string&)
{
    planNotice(
        page, life().specialEvents().isShoppingExpenseNoticeShown(), CommonEvents::ID_CHECK_SHOPPING_EXPENSE_NOTICE);
}

template <int STATE>
void goesTo(TableQuestion& page, const std::string&)
{
    if (Kid* kid = kidOf(page))
        kid->updateState(STATE, page.cost());
}

// No monthly fee, but six bills, half a year apart.
void goesAbroad(TableQuestion& page, const char* semester)
{
    constexpr int SEMESTERS = 6;
    Kid* kid = kidOf(page);
    if (!kid)
        return;
    kid->updateState(Kid::STATE_UNI);
    for (int i = 0; i < SEMESTERS; ++i) {
        const Date date{today().year(), today().month() + 6 * i, today().day() + 1};
        life().gameTimeline().addGameEvent(date, semester, page.type());
    }
}

void paySemester(TableQuestion& page, const std::string&)
{
    if (const Kid* kid = kidOf(page))
        life().account().addExpense(
            {today(), ExpenseTitle::getTitle(ExpenseTitle::KID_SEMESTER, kid->name()), page.cost()}, true);
}

void startWorking(TableQuestion& page, const std::string&)
{
    Kid* kid = kidOf(page);
    if (!kid)
        return page.skip(END_OF_EVENT);
    kid->updateState(Kid::STATE_WORKING);
    page.skip(kid->isGivingParentsAllowance() ? 1 : 2);
}

void goesPreU(TableQuestion& page, const std::string&)
{
    if (const Kid* kid = kidOf(page)) {
        life().gameTimeline().addNextEvent(
            kid->isGoingJc() ? CommonEvents::ID_KID_GOES_JC : CommonEvents::ID_KID_GOES_POLY, page.type());
    }
}

// The dearer the bag, the longer it lasts.
void buyBag(TableQuestion& page, const std::string&)
{
    const auto costsUpTo = [&](int price) { return page.cost() <= life().inflation().getInflatedAmount(price); };
    if (Kid* kid = kidOf(page))
        kid->buyBag(costsUpTo(100) ? 3 : costsUpTo(120) ? 4 : costsUpTo(160) ? 7 : 10);
}

// "Space Station\n($47)": the price is the one on the button.
void buyLegoSet(TableQuestion& page, const std::string& argument)
{
    const std::vector<Question::Choice>& sets = page.choices();
    const int choice = wholeDollars(toNumber(argument));
    if (choice < 1 || choice > int(sets.size()))
        return;
    const std::string title = replaceAll(sets[std::size_t(choice - 1)].label, "\n", " ");
    const auto open = title.find(" ($");
    if (open == std::string::npos)
        return logWarning("Script: \"" + title + "\" has no price");
    const std::string price = title.substr(open + 3, title.find(')', open) - open - 3);
    const Expense expense{today(), ExpenseTitle::getTitle(ExpenseTitle::LEGO_SET, title.substr(0, open)),
        wholeDollars(toNumber(replaceAll(price, ",", "")))};
    page.pay(expense, true, [&page] {
        life().attributes().addPoint(Attributes::SOCIAL, 1);
        life().specialEvents().setIsLegoSetBought(true);
        // The boys' sets come first, the girls' after them.
        const Kid* kid = kidOf(page);
        page.skip(kid && kid->isMale() ? 2 : 1);
    });
}

void removeWisdomTooth(TableQuestion& page, bool isThought)
{
    constexpr int MOST_FROM_MEDISAVE = 300;
    const int fromMedisave = std::clamp(life().account().cpfMA(), 0, MOST_FROM_MEDISAVE);
    const Expense expense{today(), ExpenseTitle::getTitle(ExpenseTitle::WISDOM_TOOTH), page.cost() - fromMedisave,
        Expense::CATEGORY_MEDICAL};
    page.pay(expense, true, [&page, fromMedisave, isThought] {
        life().account().useCpfMa(fromMedisave);
        page.host().warn(MiscText::getText(MiscText::PAYMENT_FROM_MEDISAVE, dollars(fromMedisave)));
        if (isThought)
            life().thoughts().spendTurn();
        life().specialEvents().setIsWisdomToothRemoved(true);
        life().thoughts().renewDefaultThoughts();
        page.skip(END_OF_EVENT);
    });
}

void keepWisdomTooth()
{
    constexpr int DAYS_UNTIL_IT_HURTS = 15;
    SpecialEvents& events = life().specialEvents();
    life().thoughts().renewDefaultThoughts();
    events.setWisdomToothRejectedCount(events.wisdomToothRejectedCount() + 1);
    const bool isFirstTime = events.wisdomToothRejectedCount() == 1;
    if (isFirstTime)
        life().attributes().addPoint(Attributes::HEALTH, -5);
    life().gameTimeline().addGameEvent(life().gameTimeline().episodeEndDate().plusDays(DAYS_UNTIL_IT_HURTS),
        isFirstTime ? CommonEvents::ID_CHECK_WISDOM_TOOTH_2 : CommonEvents::ID_CHECK_WISDOM_TOOTH_3);
}

void talkAboutKidney(TableQuestion& page, const std::string&)
{
    if (!life().player().isMale() && life().kids().isConceived())
        page.host().warn(Warnings::getWarningMessage(Warnings::ID_PREGNANT_CANT_GIVE_KIDNEY));
    else
        page.skip(3);
}

Pet* petOf(const TableQuestion& page)
{
    return life().pets().getPetByIndex(page.type());
}

// A check is a page that nobody sees: it only sends the event on.
void branch(TableQuestion& page, bool isTrue, int otherwise)
{
    page.skip(isTrue ? 1 : otherwise);
}

using Rule = void (*)(TableQuestion& page, const std::string& argument);

const std::unordered_map<std::string, Rule>& rules()
{
    static const std::unordered_map<std::string, Rule> RULES{
        {"SetFoodDialog", checkFood},
        {"SetFoodDialog2", checkFood},
        {"SetTransportDialog", checkTransport},
        {"SetNewCarTransportDialog", checkTransport},
        {"SetSoldCarTransportDialog", checkTransport},
        {"SetShoppingDialog", checkShopping},
        {"SetShoppingDialog2", checkShopping},

        {"HolidayCheckDialog", [](TableQuestion& page, auto&) { branch(page, !life().player().isMarried(), 5); }},
        {"DadCheckKidneyTransplantDialog",
            [](TableQuestion& page, auto&) {
                branch(page, today().year() < life().gameDate().kidneyTransplantDeadline(), 2);
            }},
        {"KidneyCheckInsuranceDialog", [](TableQuestion& page, auto&) { branch(page, Acts::isDadInsured(), 2); }},
        {"JobCheckDialog",
            [](TableQuestion& page, auto&) { branch(page, !life().career().isWorking(), END_OF_EVENT); }},
        {"KidLegoSetDialog",
            [](TableQuestion& page, auto&) {
                const Kid* kid = kidOf(page);
                branch(page, kid && kid->isMale(), 2);
            }},

        {"KidGoesPrimaryDialog", goesTo<Kid::STATE_PRIMARY>},
        {"KidGoesSecondaryDialog", goesTo<Kid::STATE_SECONDARY>},
        {"KidGoesJcDialog", goesTo<Kid::STATE_JC>},
        {"KidGoesPolyDialog", goesTo<Kid::STATE_POLY>},
        {"KidGoesArmyDialog", goesTo<Kid::STATE_ARMY>},
        {"KidGoesUniLocalDialog", goesTo<Kid::STATE_UNI>},
        {"KidGoesUniAussieDialog",
            [](TableQuestion& page, auto&) { goesAbroad(page, CommonEvents::ID_KID_UNI_AUSSIE_SEMESTER); }},
        {"KidGoesUniAmericaDialog",
            [](TableQuestion& page, auto&) { goesAbroad(page, CommonEvents::ID_KID_UNI_AMERICA_SEMESTER); }},
        {"KidUniAussieSemesterDialog", paySemester},
        {"KidUniAmericaSemesterDialog", paySemester},
        {"KidGoesPreUDialog", goesPreU},
        {"KidCheckWorkDialog", startWorking},
        {"KidSchoolBagDialog", buyBag},
        {"KidMaleLegoSetDialog", buyLegoSet},
        {"KidFemaleLegoSetDialog", buyLegoSet},

        {"WisdomToothDialog",
            [](TableQuestion& page, auto& answer) {
                if (answer == "yes")
                    removeWisdomTooth(page, false);
                else
                    keepWisdomTooth();
            }},
        {"WisdomToothThoughtDialog", [](TableQuestion& page, auto&) { removeWisdomTooth(page, true); }},

        {"DadDialysisThoughtDialog", [](TableQuestion&, auto&) { CustomFunctions::execute({"dadDialysisCutScene"}); }},
        {"DadDialysisDialog", talkAboutKidney},

        {"PetLicenseDialog",
            [](TableQuestion& page, auto&) {
                if (const Pet* pet = petOf(page))
                    pet->addLicenseEvent();
            }},
        {"PetVaccinationDialog",
            [](TableQuestion& page, auto& isVaccinated) {
                if (Pet* pet = petOf(page))
                    pet->addVaccinationEvent(isVaccinated == "true");
            }},
        {"PetSickDialog",
            [](TableQuestion& page, auto&) {
                if (Pet* pet = petOf(page))
                    pet->vaccinate();
            }},
    };
    return RULES;
}

}

void RowRules::run(TableQuestion& page, const std::string& argument)
{
    const auto rule = rules().find(page.row().id());
    if (rule == rules().end())
        logWarning("Script: " + page.row().id() + " has no rule of its own");
    else
        rule->second(page, argument);
}

bool RowRules::has(const std::string& dialogId)
{
    return rules().contains(dialogId);
}

bool RowRules::leadsOn(const std::string& dialogId)
{
    static const std::set<std::string> LEAD_ON{"DadDialysisDialog", "KidMaleLegoSetDialog", "KidFemaleLegoSetDialog",
        "WisdomToothDialog", "WisdomToothThoughtDialog"};
    return LEAD_ON.contains(dialogId);
}
