#include "life/script/CustomFunctions.h"

#include "base/Log.h"
#include "base/Money.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/home/Houses.h"
#include "life/money/shares/Stocks.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/script/ScriptParser.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/ShareRewards.h"
#include "life/words/Texts.h"

#include <unordered_map>

namespace {

void addNext(const std::string& id, int data = 0)
{
    life().gameTimeline().addNextEvent(id, data);
}

std::function<void()> stress(int points)
{
    return [points] { life().attributes().addPoint(Attributes::STRESS, points); };
}

void playScene(const std::string& name, std::function<void()> whenClosed = {})
{
    Outside::Scene scene;
    scene.name = name;
    scene.whenClosed = std::move(whenClosed);
    Outside::instance().playScene(scene);
}

Outside::Scene frame(int background, int npc, const std::string& eventId)
{
    Outside::Scene scene;
    scene.background = background;
    scene.npc = npc;
    scene.eventId = eventId;
    scene.data = 0;
    return scene;
}

// Somebody comes with the news, and when all is dark the mourning begins.
void playDeath(int messenger, const std::string& eventId, const std::string& mourning, int stressPoints)
{
    Outside::Scene scene = frame(BackgroundId::ID_HOME, messenger, eventId);
    scene.isNpcSad = true;
    scene.isAvatarSad = true;
    scene.mutesMusic = true;
    scene.whenBlack = [=] { playScene(mourning, stress(stressPoints)); };
    life().specialEvents().mourn();
    Outside::instance().playScene(scene);
}

void dadCardiacArrest(int)
{
    playDeath(NpcId::ID_MAMA, CommonEvents::ID_DAD_CARDIAC_ARREST, "DadPassAwayCutScene", 15);
    life().gameTimeline().addGameEvent(
        today().plusYears(5).plusDays(Utils::getRandomInt(1, 90)), CommonEvents::ID_MUM_VISIT_AUCKLAND_AUNT);
}

void dadPassAway(int)
{
    playDeath(NpcId::ID_MAMA, CommonEvents::ID_DAD_PASS_AWAY, "DadPassAwayCutScene", 5);
    life().gameTimeline().addGameEvent(
        today().plusMonths(5).plusDays(Utils::getRandomInt(1, 30)), CommonEvents::ID_MUM_VISIT_AUCKLAND_AUNT);
    life().gameTimeline().addGameEvent(today().plusMonths(9), CommonEvents::ID_MUM_LAST_WORDS);
}

void petDeathScene(int pet)
{
    const int friendOfPets = life().player().isMarried() ? NpcId::ID_PARTNER : NpcId::ID_FRIEND_MICHELLE;
    Outside::Scene scene = frame(BackgroundId::ID_HOME, friendOfPets, CommonEvents::ID_PET_DEATH);
    scene.data = pet;
    scene.isNpcSad = true;
    scene.isAvatarSad = true;
    scene.whenClosed = stress(7);
    Outside::instance().playScene(scene);
}

void petDeath(int index)
{
    if (Pet* pet = life().pets().getPetByIndex(index))
        pet->die();
}

void checkKidCare(int kid)
{
    const Player& player = life().player();
    const RecurringExpense* care = life().lifestyle().getExpense(RecurringExpense::ID_KID_CARE);
    const bool hasHelper = care && care->title() == Texts::EXPENSE_HELPER;
    if (!player.isMumHelping() && player.isSpouseWorking() && !hasHelper)
        addNext(player.isMale() ? CommonEvents::ID_KID_CARE_MALE : CommonEvents::ID_KID_CARE_FEMALE, kid);
}

const Kid* kidAt(int kid)
{
    return kid >= 0 && kid < life().kids().getNumKids() ? &life().kids().getKidAt(kid) : nullptr;
}

void kidCheckUni(int index)
{
    if (const Kid* kid = kidAt(index)) {
        addNext(kid->uniState() == Kid::UNI_AUSSIE    ? CommonEvents::ID_KID_GOES_UNI_AUSSIE
                : kid->uniState() == Kid::UNI_AMERICA ? CommonEvents::ID_KID_GOES_UNI_AMERICA
                                                      : CommonEvents::ID_KID_GOES_UNI_LOCAL,
            index);
    }
}

void kidCheckBag(int index)
{
    const Kid* kid = kidAt(index);
    if (kid && kid->isBagSpoiled())
        addNext(CommonEvents::ID_KID_NEW_BAG, index);
}

// The notices of new reliefs come before the letter itself.
void showIncomeTaxEvent(int)
{
    IncomeTax& tax = life().incomeTax();
    addNext(tax.timesShown() < IncomeTax::TIMES_MANUAL ? CommonEvents::ID_INCOME_TAX_FLOW
                                                       : CommonEvents::ID_INCOME_TAX_AUTO);
    tax.setTimesShown(tax.timesShown() + 1);
    tax.update(today().year() - 1);
}

void nag(int)
{
    if (!life().player().isMarried()) {
        const SpecialEvents& story = life().specialEvents();
        const bool isMum = Utils::getRandomInt(0, 1) == 1 && story.isMumAlive() && !story.isMumDying();
        addNext(isMum ? CommonEvents::ID_MUM_NAG_MARRIAGE : CommonEvents::ID_AUNT_NAG_MARRIAGE);
    } else if (life().kids().getNumKids() == 0 && !life().kids().isConceived()) {
        addNext(CommonEvents::ID_AUNT_NAG_KIDS);
    } else if (!life().houses().ownHouse()) {
        addNext(CommonEvents::ID_AUNT_NAG_HOUSE);
    }
}

void checkForHobbies(int)
{
    const auto& expenses = life().lifestyle().recurringExpenses();
    const bool hasHobby = std::any_of(expenses.begin(), expenses.end(),
        [](const auto& expense) { return contains(expense->id(), RecurringExpense::ID_HOBBY); });
    addNext(hasHobby ? CommonEvents::ID_PERFORM_HOBBY : CommonEvents::ID_NEW_HOBBY);
}

// Whether the player still spends more than is wise; what feeds two counts half.
bool isTooDear(const char* id)
{
    const RecurringExpense* expense = life().lifestyle().getExpense(id);
    const bool isForTwo = life().player().isMarried() && !life().player().isSpouseWorking();
    const int amount = expense ? expense->amount() : 0;
    return (isForTwo ? amount / 2 : amount) > RecurringExpense::getDangerAmount(id);
}

// Once in a life.
void mentionBudget(const char* id, bool isMentioned, void (SpecialEvents::*setMentioned)(bool), const char* eventId)
{
    if (isMentioned || !isTooDear(id))
        return;
    (life().specialEvents().*setMentioned)(true);
    addNext(eventId);
}

void checkFood(int)
{
    mentionBudget(RecurringExpense::ID_FOOD, life().specialEvents().isFoodExpenseNoticeShown(),
        &SpecialEvents::setIsFoodExpenseNoticeShown, CommonEvents::ID_FOOD_EXPENSE_NOTICE);
}

void checkTransport(int)
{
    mentionBudget(RecurringExpense::ID_TRANSPORT, life().specialEvents().isTransportExpenseNoticeShown(),
        &SpecialEvents::setIsTransportExpenseNoticeShown, CommonEvents::ID_TRANSPORT_EXPENSE_NOTICE);
}

void checkShopping(int)
{
    mentionBudget(RecurringExpense::ID_SHOPPING, life().specialEvents().isShoppingExpenseNoticeShown(),
        &SpecialEvents::setIsShoppingExpenseNoticeShown,
        life().player().isMale() ? CommonEvents::ID_SHOPPING_EXPENSE_NOTICE_MALE
                                 : CommonEvents::ID_SHOPPING_EXPENSE_NOTICE_FEMALE);
}

void makeTransaction(int)
{
    const int failed = life().stocks().processNextTransaction();
    if (failed == Transaction::TYPE_BUY)
        addNext(CommonEvents::ID_TRANSACTION_ERROR_BUY);
    else if (failed == Transaction::TYPE_SELL)
        addNext(CommonEvents::ID_TRANSACTION_ERROR_SELL);
}

using Action = void (*)(int index);

const std::unordered_map<std::string, Action>& actions()
{
    static const std::unordered_map<std::string, Action> ACTIONS{
        {"dadDialysisCutScene",
            [](int) {
                Outside::instance().playScene(
                    frame(BackgroundId::ID_HOSPITAL, NpcId::ID_PAPA, CommonEvents::ID_DAD_DIALYSIS));
            }},
        {"dadCardiacArrestCutScene", dadCardiacArrest},
        {"dadPassAwayCutScene", dadPassAway},
        {"mumLastWords",
            [](int) {
                life().gameTimeline().addGameEvent(today().plusMonths(3), CommonEvents::ID_MUM_PASS_AWAY_CUT_SCENE);
            }},
        {"mumPassAwayCutScene",
            [](int) { playDeath(NpcId::ID_AUNT, CommonEvents::ID_MUM_PASS_AWAY, "MumPassAwayCutScene", 20); }},
        {"playerVisitDoctorCutScene", [](int) { playScene("PlayerVisitDoctorCutScene"); }},
        {"dadTreatmentInfoCutScene", [](int) { playScene("DadTreatmentInfoCutScene"); }},
        {"endAct1", [](int) { playScene("EndAct1CutScene"); }},
        {"petDeathCutScene", petDeathScene},
        {"petDeath", petDeath},
        {"checkKidCare", checkKidCare},
        {"kidCheckUni", kidCheckUni},
        {"kidCheckBagDialog", kidCheckBag},
        {"showIncomeTaxEvent", showIncomeTaxEvent},
        {"showFriendsSupplies", [](int) { ShareRewards::showFriendsSupplies(); }},
        {"addCashFriendsSupplies", [](int) { ShareRewards::addCashFriendsSupplies(); }},
        {"addCashFriendsExpenses", [](int) { ShareRewards::addCashFriendsExpenses(); }},
        {"nag", nag},
        {"checkForHobbies", checkForHobbies},
        {"checkFoodExpenseNotice", checkFood},
        {"checkTransportExpenseNotice", checkTransport},
        {"checkShoppingExpenseNotice", checkShopping},
        {"makeTransaction", makeTransaction},
    };
    return ACTIONS;
}

}

void CustomFunctions::addNextEvent(const std::vector<std::string>& arguments)
{
    if (arguments.empty())
        return;
    const bool isRandom = arguments.size() > 1 && ScriptParser::parseBoolean(arguments[1]);
    const int data = arguments.size() > 2 ? wholeDollars(toNumber(arguments[2])) : 0;
    if (isRandom)
        life().gameTimeline().addNextRandomEvent(arguments[0], data);
    else
        life().gameTimeline().addNextEvent(arguments[0], data);
}

void CustomFunctions::execute(const std::vector<std::string>& arguments)
{
    const auto action = arguments.empty() ? actions().end() : actions().find(arguments.front());
    if (action == actions().end())
        logWarning("Script: there is no action \"" + (arguments.empty() ? std::string{} : arguments.front()) + "\"");
    else
        action->second(arguments.size() > 1 ? wholeDollars(toNumber(arguments[1])) : 0);
}

bool CustomFunctions::has(const std::string& action)
{
    return actions().contains(action);
}
