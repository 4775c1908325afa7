#include "life/script/ScriptNames.h"

#include "base/Random.h"
#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/car/Cars.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/Houses.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/shares/Investment.h"
#include "life/money/shares/StockGraphHistory.h"
#include "life/money/shares/Stocks.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/words/Texts.h"

#include <unordered_map>

namespace {

using Arguments = ScriptNames::Arguments;
using Name = ScriptNames::Name;

int integer(const Arguments& arguments, std::size_t index = 0)
{
    return index < arguments.size() ? arguments[index].integer() : 0;
}

std::string text(const Arguments& arguments)
{
    return arguments.empty() ? std::string{} : arguments.front().asText();
}

// Something that is done, and says nothing.
template <class Deed>
Name act(Deed deed)
{
    return {[deed](const Arguments& arguments) {
                deed(arguments);
                return ScriptValue{};
            },
        {}};
}

template <class Read>
Name value(Read read)
{
    return {[read](const Arguments& arguments) { return ScriptValue{read(arguments)}; }, {}};
}

Name flag(bool (SpecialEvents::*read)() const, void (SpecialEvents::*write)(bool) = nullptr)
{
    Name name{[read](const Arguments&) { return ScriptValue{(life().specialEvents().*read)()}; }, {}};
    if (write)
        name.write = [write](const ScriptValue& value) { (life().specialEvents().*write)(value.truth()); };
    return name;
}

template <class Read>
Name ofKid(Read read)
{
    return {[read](const Arguments& arguments) {
                const int kid = integer(arguments);
                const bool isKnown = kid >= 0 && kid < life().kids().getNumKids();
                return isKnown ? ScriptValue{read(life().kids().getKidAt(kid))} : ScriptValue{};
            },
        {}};
}

const std::unordered_map<std::string, Name>& names()
{
    static const std::unordered_map<std::string, Name> NAMES{
        {"account.overspent", value([](auto&) { return life().account().overspent(); })},
        {"account.nullifyOverspent()", act([](auto&) { life().account().nullifyOverspent(); })},
        {"account.initSavings()", act([](auto& a) { life().account().initSavings(integer(a)); })},

        {"attributes.getAttribute()", value([](auto& a) {
             const int id = integer(a);
             const bool isKnown = id >= 0 && id < Attributes::COUNT;
             return isKnown ? life().attributes().getAttribute(Attributes::Id(id)) : 0;
         })},

        {"career.isWorking", value([](auto&) { return life().career().isWorking(); })},
        {"career.getNewPay()", value([](auto&) { return life().career().getNewPay(); })},
        {"career.retrench()", act([](auto& a) { life().career().retrench(integer(a)); })},
        {"career.leaveJob()", act([](auto&) { // to retire
             life().career().leaveJob();
             life().lifecards().addRecord(LifeCards::ID_RETIRE);
         })},
        {"career.returnToJob()", act([](auto&) { life().career().returnToJob(); })},
        {"career.foundNewJob()", act([](auto&) { life().career().foundNewJob(); })},

        {"cars.accidentOtherHappened()", act([](auto&) { life().cars().accidentOtherHappened(); })},
        {"cars.accidentPlayerHappened()", act([](auto&) { life().cars().accidentPlayerHappened(); })},

        {"chapter.getDefaultThoughts()", value([](auto&) {
             return ScriptValue::thing(
                 life().hasChapter() ? life().chapter().getDefaultThoughts() : std::vector<std::string>{});
         })},

        {"creditCards.getCreditCard().isActive", value([](auto& a) {
             const CreditCard* card = life().creditCards().getCreditCard(integer(a));
             return card && card->isActive();
         })},

        {"gameTimeline.randomEvent()", act([](auto&) { life().gameTimeline().randomEvent(); })},
        {"gameTimeline.monthEnded()", act([](auto&) { life().gameTimeline().monthEnded(); })},
        {"gameTimeline.yearEnded()", act([](auto&) { life().gameTimeline().yearEnded(); })},
        {"gameTimeline.episodeEnded()", act([](auto&) { life().gameTimeline().episodeEnded(); })},
        {"gameTimeline.gameEnded()", act([](auto&) { life().gameTimeline().gameEnded(); })},

        {"houses.ownHouse()", value([](auto&) { return life().houses().ownHouse(); })},

        {"insurance.unlockAccident()", act([](auto&) { life().insurance().unlockAccident(); })},
        {"insurance.unlockLife()", act([](auto&) { life().insurance().unlockLife(); })},
        {"insurance.unlockCriticalIllness()", act([](auto&) { life().insurance().unlockCriticalIllness(); })},
        {"insurance.unlockIntegratedShield()", act([](auto&) { life().insurance().unlockIntegratedShield(); })},

        {"investment.activate()", act([](auto&) { life().investment().activate(); })},

        {"kids.isConceived()", value([](auto&) { return life().kids().isConceived(); })},
        {"kids.getNumKids()", value([](auto&) { return life().kids().getNumKids(); })},
        {"kids.getKidAt().age", ofKid([](auto& kid) { return kid.age(); })},
        {"kids.getKidAt().isGoingJc", ofKid([](auto& kid) { return kid.isGoingJc(); })},
        {"kids.getKidAt().isMale", ofKid([](auto& kid) { return kid.isMale(); })},

        {"lifestyle.endMonth()", act([](auto&) { life().lifestyle().endMonth(); })},
        {"lifestyle.getExpense()", value([](auto& a) -> ScriptValue {
             const RecurringExpense* expense = life().lifestyle().getExpense(text(a));
             return expense ? ScriptValue::thing(expense) : ScriptValue{nullptr};
         })},
        {"lifestyle.removeExpense()", value([](auto& a) { return life().lifestyle().removeExpense(text(a)); })},

        {"player.isMale", value([](auto&) { return life().player().isMale(); })},
        {"player.isMarried", value([](auto&) { return life().player().isMarried(); })},

        {"specialEvents.isDadAlive", flag(&SpecialEvents::isDadAlive, &SpecialEvents::setIsDadAlive)},
        {"specialEvents.isMumAlive", flag(&SpecialEvents::isMumAlive, &SpecialEvents::setIsMumAlive)},
        {"specialEvents.isMumDying", flag(&SpecialEvents::isMumDying)},
        {"specialEvents.isKidneyTransplantDone", flag(&SpecialEvents::isKidneyTransplantDone)},
        {"specialEvents.isLegoSetBought", flag(&SpecialEvents::isLegoSetBought)},
        {"specialEvents.isLegolandVisited",
            flag(&SpecialEvents::isLegolandVisited, &SpecialEvents::setIsLegolandVisited)},
        {"specialEvents.isFindAJobLifeCardUnlocked",
            flag(&SpecialEvents::isFindAJobLifeCardUnlocked, &SpecialEvents::setIsFindAJobLifeCardUnlocked)},
        {"specialEvents.isRetirementLifeCardUnlocked",
            flag(&SpecialEvents::isRetirementLifeCardUnlocked, &SpecialEvents::setIsRetirementLifeCardUnlocked)},
        {"specialEvents.isDadDialysisThoughtUnlocked",
            flag(&SpecialEvents::isDadDialysisThoughtUnlocked, &SpecialEvents::setIsDadDialysisThoughtUnlocked)},
        {"specialEvents.isWisdomToothRemoved", flag(&SpecialEvents::isWisdomToothRemoved)},

        {"stocks.addPrecrashEvent()", act([](auto&) { life().stocks().addPrecrashEvent(); })},
        {"stocks.addPostcrashEvent()", act([](auto&) { life().stocks().addPostcrashEvent(); })},
        // The market doesn't care whether its news was heard.
        {"stocks.precrashEventComplete", value([](auto&) { return true; })},
        {"stocks.postcrashEventComplete", value([](auto&) { return true; })},
        {"stocks.stockGraphHistory.update1d()", act([](auto&) { life().stocks().stockGraphHistory().update1d(); })},
        {"stocks.stockGraphHistory.update1w()", act([](auto&) { life().stocks().stockGraphHistory().update1w(); })},
        {"stocks.stockGraphHistory.update1m()", act([](auto&) { life().stocks().stockGraphHistory().update1m(); })},
        {"stocks.stockGraphHistory.update1y()", act([](auto&) { life().stocks().stockGraphHistory().update1y(); })},

        {"thoughts.setDefaultThoughts()", act([](auto& a) {
             if (const auto* ids = a.empty() ? nullptr : a.front().template as<std::vector<std::string>>())
                 life().thoughts().setDefaultThoughts(*ids);
         })},
        {"thoughts.turnsLeft",
            {[](auto&) { return ScriptValue{life().thoughts().turnsLeft()}; },
                [](const ScriptValue& turns) { life().thoughts().setTurnsLeft(turns.integer()); }}},
        {"thoughts.turnsReduced",
            {[](auto&) { return ScriptValue{life().thoughts().turnsReduced()}; },
                [](const ScriptValue& turns) { life().thoughts().setTurnsReduced(turns.integer()); }}},

        {"Math.random()", value([](auto&) { return Random::life().real(); })},
        {"Texts.getCountryCost()", value([](auto&) { return Texts::getCountryCost(); })},
    };
    return NAMES;
}

}

const ScriptNames::Name* ScriptNames::find(const std::string& path)
{
    const auto name = names().find(path);
    if (name != names().end())
        return &name->second;
    // An action named without its brackets is only looked at, not done.
    static const Name ACTION{[](const Arguments&) { return ScriptValue{true}; }, {}};
    return names().contains(path + "()") ? &ACTION : nullptr;
}
