#include "life/save/SaveCheck.h"

#include "life/GameManager.h"
#include "life/clock/GameEventSchedule.h"
#include "life/money/History.h"
#include "life/money/Items.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarLoan.h"
#include "life/money/home/House.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/money/shares/Transaction.h"
#include "life/money/tax/IncomeTaxRecord.h"
#include "life/person/Kid.h"
#include "life/person/LifeCards.h"
#include "life/person/Pet.h"
#include "life/person/Thoughts.h"
#include "life/save/Variables.h"

#include <string_view>

namespace {

struct Range {
    const char* path; // "*" stands for every record of a list
    double lowest;
    double highest;
};

// What comes back every month adds up: more than this is no pay and no bill.
constexpr double MOST_A_MONTH = 10'000'000;

// What the game looks up by number, shares of a whole, and years that it counts.
constexpr Range NUMBERS[]{
    {"actId", 0, 3},
    {"mode", 0, 1},
    {"gameDate/yearOffset", 0, 1},
    {"gameTimeline/chapterId", 0, 4},
    {"gameTimeline/episodesLeft", 0, 12},
    {"gameTimeline/gameEventSchedules/*/recurringType", 0, 4},
    {"player/gender", 0, 1},
    {"player/race", 0, 3},
    {"player/age", 0, 200},
    {"attributes/attributes/*", 0, 100},
    {"attributes/prevAttributes/*", 0, 100},
    {"career/occupationId", 0, 8},
    {"career/rank", 0, 8},
    {"kids/conceivingState", 0, 2},
    {"kids/kids/*/kidState", 0, 8},
    {"kids/kids/*/kidGender", 0, 1},
    {"kids/kids/*/uniState", 0, 2},
    {"pets/pets/*/type", 0, 1},
    {"cars/cars/*/type", 0, 3},
    {"houses/houses/*/type", 0, 3},
    {"pets/pets/*/gender", 0, 1},
    {"career/salary", 0, MOST_A_MONTH},
    {"account/regularSavings", 0, MOST_A_MONTH},
    {"lifestyle/*/amount", 0, MOST_A_MONTH},
    {"loans/collegeLoan/monthlyRepayment", 0, MOST_A_MONTH},
    {"loans/carLoans/*/centsLeft", 0, MOST_A_MONTH},
    {"stocks/shares", 0, A_BILLION},
    {"stocks/stockAlgorithm/startPrice", 0, 100000},
    {"loans/siborRate", 0, 1},
    {"loans/housingLoans/*/useCpfPercent", 0, 1},
    {"loans/housingLoans/*/interestRate", 0, 1},
    {"insurance/lifeInsuranceWhole/*/monthsPassed", 0, 1200},
};

// From these days the clock goes on: none may be missing, or lie outside a lifetime.
constexpr const char* DAYS[]{
    "gameTimeline/currentDate",
    "gameTimeline/episodeStartDate",
    "gameTimeline/episodeEndDate",
    "gameTimeline/gameEventSchedules/*/date",
};

bool isInRange(const Tree& value, double lowest, double highest)
{
    return value.is_number() && value.get<double>() >= lowest && value.get<double>() <= highest;
}

// Finds the first value on the path that the test refuses.
template <class Test>
std::string findFault(const Tree& tree, std::string_view path, const Test& isSound)
{
    const std::size_t slash = path.find('/');
    const std::string key(path.substr(0, slash));
    const auto check = [&](const std::string& name, const Tree& value) -> std::string {
        const bool isLeaf = slash == std::string_view::npos;
        const std::string rest = isLeaf ? "" : findFault(value, path.substr(slash + 1), isSound);
        return isLeaf ? (isSound(value) ? "" : name) : rest.empty() ? "" : name + "/" + rest;
    };
    if (key != "*")
        return check(key, hasVariable(tree, key) ? tree.at(key) : Tree{});
    for (const auto& [name, value] : tree.items()) {
        if (const std::string fault = check(name, value); !fault.empty())
            return fault;
    }
    return "";
}

// The present life, with one record in every list that may still be empty.
Tree oneOfEach()
{
    Tree save = life().save();
    const auto add = [&save](const std::string& list, const ILoadable& record) {
        save[Tree::json_pointer(list)]["0"] = record.save();
    };
    add("/gameTimeline/gameEventSchedules", GameEventSchedule{});
    add("/thoughts/defaultThoughts", Thought{});
    add("/thoughts/thoughts", Thought{});
    add("/kids/kids", Kid{});
    add("/pets/pets", Pet{});
    add("/lifecards", LifeCardRecord{});
    add("/lifestyle", RecurringExpense{});
    add("/history", HistoryMonth{});
    add("/history/0/records", HistoryRecord{});
    add("/incomeTax/records", IncomeTaxRecord{});
    add("/items/items/0", Item{});
    add("/houses/houses", House{0, House::TYPE_HDB_RESALE});
    add("/cars/cars", Car{0, Car::TYPE_TOYOTA});
    add("/loans/housingLoans", HousingLoan{});
    add("/loans/carLoans", CarLoan{});
    add("/insurance/lifeInsuranceWhole", LifeInsurance{});
    add("/insurance/lifeInsuranceTerm", LifeInsurance{});
    add("/stocks/queuedTransactions", Transaction{});
    for (const char* card : {"creditCards0", "creditCards1", "creditCards2"})
        add(std::string{"/creditCards/"} + card + "/creditCardExpense", HistoryRecord{});
    save["insurance"]["integratedShield"] = IntegratedShield{}.save();
    save["insurance"]["criticalIllness"] = CriticalIllness{}.save();
    return save;
}

bool isSameKind(const Tree& expected, const Tree& value)
{
    return value.is_structured() == expected.is_structured() && value.is_string() == expected.is_string()
        && (value.is_array() == expected.is_array() || value.empty()) && !(value.is_boolean() && expected.is_number());
}

// A branch must be a branch, a text a text: what can't be read would be lost.
std::string findOtherKind(const Tree& expected, const Tree& save)
{
    for (const auto& [key, value] : save.items()) {
        // What is numbered is alike: the first shows how the others are.
        const bool isNumbered = key[0] >= '0' && key[0] <= '9';
        const auto known = expected.is_array() ? expected.begin() : expected.find(isNumbered ? "0" : key);
        if (known == expected.end() || known->is_null() || value.is_null())
            continue;
        if (!isSameKind(*known, value))
            return key;
        if (!value.is_structured())
            continue;
        if (const std::string fault = findOtherKind(*known, value); !fault.empty())
            return key + "/" + fault;
    }
    return "";
}

}

std::string SaveCheck::faultIn(const Tree& save)
{
    if (!save.is_object() || !hasVariable(save, "gameTimeline") || !hasVariable(save, "player"))
        return "the life itself";
    if (const std::string fault = findOtherKind(oneOfEach(), save); !fault.empty())
        return fault;

    for (const Range& range : NUMBERS) {
        const auto isSound
            = [&](const Tree& value) { return value.is_null() || isInRange(value, range.lowest, range.highest); };
        if (const std::string fault = findFault(save, range.path, isSound); !fault.empty())
            return fault;
    }
    const double first = double(Date(2013, 0, 1).milliseconds());
    const double last = double(Date(2200, 0, 1).milliseconds());
    for (const char* path : DAYS) {
        const auto isSound = [&](const Tree& value) { return isInRange(value, first, last); };
        if (const std::string fault = findFault(save, path, isSound); !fault.empty())
            return fault;
    }
    return "";
}
