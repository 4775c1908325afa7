#include "life/save/SaveMigration.h"

#include "base/Constants.h"
#include "base/Money.h"
#include "base/Random.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/save/SaveCheck.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"

namespace {

// These look into the save as it was written, with `at`: a damaged one throws,
// and is then refused as a whole.

template <class Change>
void forEachRecord(Tree& list, Change change)
{
    for (int index = 0; list.contains(std::to_string(index)); ++index)
        change(list.at(std::to_string(index)));
}

int numberAt(const Tree& tree, const char* key)
{
    return wholeDollars(tree.at(key).get<double>());
}

Date dateAt(const Tree& tree, const char* key)
{
    return Date::fromMilliseconds(tree.at(key).get<double>());
}

Tree& schedule(Tree& save)
{
    return save.at("gameTimeline").at("gameEventSchedules");
}

void nameKidsAndMoveTax(Tree& save)
{
    forEachRecord(save.at("lifestyle"), [](Tree& expense) {
        const std::string id = expense.at("id");
        if (id.starts_with("insurance"))
            expense["id"] = "housing_" + id;
    });
    forEachRecord(schedule(save), [](Tree& entry) {
        if (entry.at("gameEventId") != "incomeTax")
            return;
        const Date date = dateAt(entry, "date");
        saveVariable(entry, "date", Date{date.year(), date.month(), 2});
    });
    forEachRecord(save.at("kids").at("kids"), [](Tree& kid) { kid["kidName"] = "Kid"; });
}

void from1_0_3(Tree& save)
{
    for (const char* card : {"creditCards0", "creditCards1", "creditCards2"}) {
        Tree& isFirstTimer = save.at("creditCards").at(card).at("isFirstTimer");
        isFirstTimer = Tree::array({isFirstTimer.at("0"), isFirstTimer.at("1"), isFirstTimer.at("2")});
    }
    nameKidsAndMoveTax(save);
}

void from1_0_4(Tree& save)
{
    nameKidsAndMoveTax(save);
    if (!hasVariable(save.at("loans"), "carLoans"))
        return;
    forEachRecord(save.at("loans").at("carLoans"), [](Tree& loan) {
        const int initialPeriod = numberAt(loan, "loanPeriod");
        const int amount = numberAt(loan, "amountLeft");
        const double installment = loan.at("installment");
        const bool isPaidOff = amount <= 0 || installment <= 0;
        const int period = isPaidOff ? 0 : clampToInt(std::ceil(amount / installment));
        loan["initialLoanPeriod"] = initialPeriod;
        loan["loanAmount"] = isPaidOff ? 0 : amount;
        loan["loanPeriod"] = period;
        loan["initialLoanAmount"] = isPaidOff ? 0 : roundHalfUp(double(amount) / period * initialPeriod);
        for (const char* key : {"interestAmount", "centsLeft", "amountLeft", "installment"})
            loan[key] = 0;
    });
}

void addInsurance(Tree& save)
{
    if (!hasVariable(save, "insurance"))
        save["insurance"] = {{"isActive", false}};
    if (hasVariable(save.at("specialEvents"), "accidentInsuranceDate")) {
        save["insurance"]["isActive"] = dateAt(save.at("gameTimeline"), "currentDate")
            >= dateAt(save.at("specialEvents"), "accidentInsuranceDate");
    }
}

void from1_2_0(Tree& save)
{
    Tree& thoughts = save.at("thoughts");
    const bool isAllowed = loadVariable(thoughts, "isDefaultThoughtsAllowed", false);
    thoughts["isTurnsAllowed"] = isAllowed;
    if (isAllowed)
        thoughts["turnsLeft"] = 2 - loadVariable(thoughts, "skipDefaultThoughts", 0);
    thoughts["turnsReduced"] = 0;
    thoughts.erase("isDefaultThoughtsAllowed");
    thoughts.erase("skipDefaultThoughts");
}

// The first releases ended with what is now the first act.
void from1_3_1(Tree& save)
{
    save["actId"] = 1;
    save["isMigratedData"] = true;
    save["info_act_id"] = 1;
    save["info_chapter"] = 1;

    Tree& calendar = save.at("gameTimeline");
    if (numberAt(calendar, "chapterId") == 2)
        calendar["episodesLeft"] = std::max(1, numberAt(calendar, "episodesLeft") - 5);
    if (!hasVariable(save, "gameDate"))
        save["gameDate"] = Tree::object();
    if (!hasVariable(save["gameDate"], "yearOffset"))
        save["gameDate"]["yearOffset"] = 0;

    Tree& story = save.at("specialEvents");
    for (const char* key : {"isRetirementLifeCardUnlocked", "isFindAJobLifeCardUnlocked",
             "isDadDialysisThoughtUnlocked", "isKidneyTransplantDone"})
        story[key] = false;
    story["isDadAlive"] = true;
    story["isMumAlive"] = true;

    forEachRecord(save.at("kids").at("kids"), [](Tree& kid) {
        Random& chance = Random::life();
        const bool isGoingJc = chance.real() < 0.5;
        const bool isGoingUni = isGoingJc || chance.real() < 0.75;
        kid["isGoingJc"] = isGoingJc;
        kid["isGoingUni"] = isGoingUni;
        kid["uniState"] = isGoingUni ? 0 : chance.real() < 0.5 ? 1 : 2;
        kid["isGivingParentsAllowance"] = chance.real() < 0.6;
        kid["bagBought"] = 1970;
        kid["bagDurability"] = 0;
    });

    forEachRecord(save.at("lifestyle"), [](Tree& expense) {
        if (!contains(expense.at("id").get<std::string>(), "kid_primary"))
            return;
        expense["amount"] = 1;
        expense["baseAmount"] = 1;
        expense["baseYear"] = 2013;
    });

    if (!hasVariable(save, "cars"))
        save["cars"] = {{"nextCarIndex", 0}};
    save["cars"]["isCarAccidentOtherOver"] = false;
    save["cars"]["isCarAccidentPlayerOver"] = false;

    addInsurance(save);
    Tree& insurance = save["insurance"];
    insurance["isAccidentUnlocked"] = loadVariable(insurance, "isActive", false);
    for (const char* key : {"isIntegratedShieldUnlocked", "isCriticalIllnessUnlocked", "isLifeUnlocked"})
        insurance[key] = false;
    insurance["nextLifeInsuranceIndex"] = 1;

    forEachRecord(schedule(save), [](Tree& entry) {
        if (entry.at("gameEventId") == "game_ended")
            entry["gameEventId"] = "act_1_ended";
    });
}

void from2_0_0(Tree& save)
{
    save.at("specialEvents")["isLegoSetBought"] = false;
    save.at("specialEvents")["isLegolandVisited"] = false;
}

void addGameEvent(Tree& save, Date date, const char* id)
{
    const Date today = dateAt(save.at("gameTimeline"), "currentDate");
    if (today >= date)
        date = today.plusDays(1);
    Tree entry{{"gameEventId", id}, {"isRandomEvent", false}, {"data", 0}, {"isPassive", false}, {"recurringType", 0}};
    saveVariable(entry, "date", date);

    std::vector<Tree> entries;
    forEachRecord(schedule(save), [&](Tree& other) { entries.push_back(std::move(other)); });
    const auto later
        = std::find_if(entries.begin(), entries.end(), [&](const Tree& other) { return dateAt(other, "date") > date; });
    entries.insert(later, std::move(entry));
    schedule(save) = saveList(entries, [](const Tree& entry) { return entry; });
}

void from2_0_1(Tree& save)
{
    save.at("specialEvents")["isAdoptAPetLifeCardUnlocked"] = false;
    constexpr int CHAPTER_4 = 3;
    if (numberAt(save.at("gameTimeline"), "chapterId") < CHAPTER_4)
        return;
    const int year = 2024 + numberAt(save.at("gameDate"), "yearOffset");
    addGameEvent(save, {year, 0, Utils::getRandomInt(15, 25)}, "petIntro");
}

void from2_3_0(Tree& save)
{
    save["isTimed"] = false;
}

struct Upgrade {
    std::string_view from;
    void (*change)(Tree& save);
};

// Releases that are not named here changed nothing in a save.
constexpr Upgrade UPGRADES[]{
    {"1.0.3", from1_0_3},
    {"1.0.4", from1_0_4},
    {"1.0.7", addInsurance},
    {"1.2.0", from1_2_0},
    {"1.3.1", from1_3_1},
    {"2.0.0", from2_0_0},
    {"2.0.1", from2_0_1},
    {"2.3.0", from2_3_0},
};

int releaseOf(const std::string& version)
{
    const auto& versions = Constants::VERSIONS;
    const auto release = std::find(versions.begin(), versions.end(), version);
    return release == versions.end() ? -1 : int(release - versions.begin());
}

// What older releases did not count yet, counted once for every old save.
void countOldGame(const Tree& save, int release)
{
    if (release <= releaseOf("2.3.0")) {
        for (int act = 1; act < loadVariable(save, "actId", 0); ++act)
            SaveManager::setCompleteActFlag(act);
    }
    if (release <= releaseOf("2.3.2"))
        SaveManager::updatePlayStats(save);
    if (loadVariable(save, SaveManager::INFO_TYPE, 0) == SaveManager::AUTOSAVE_SLOT) {
        SaveManager::migratePlaysCount();
        const int chapter = loadVariable(branch(save, "gameTimeline"), "chapterId", 0) + 1;
        if (chapter < 4)
            SaveManager::incrementPlaysCount();
    }
}

}

bool SaveMigration::migrateData(Tree& save)
{
    if (!save.is_object())
        return false;
    const int oldest = releaseOf(loadVariable(save, SaveManager::VERSION, std::string{}));
    if (oldest == -1)
        return false;
    const int newest = int(Constants::VERSIONS.size()) - 1;
    try {
        for (int release = oldest; release < newest; ++release) {
            for (const Upgrade& upgrade : UPGRADES) {
                if (upgrade.from == Constants::VERSIONS[release])
                    upgrade.change(save);
            }
            // 1.0.3 and 1.0.4 were two ways to 1.0.5, never one after the other.
            if (Constants::VERSIONS[release] == std::string_view("1.0.3"))
                ++release;
        }
    } catch (const Tree::exception&) {
        return false;
    }
    save[SaveManager::VERSION] = Constants::VERSION;
    if (!SaveCheck::faultIn(save).empty())
        return false;
    if (oldest < newest)
        countOldGame(save, oldest);
    return true;
}
