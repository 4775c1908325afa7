#include "life/words/Texts.h"

#include "base/Log.h"
#include "base/Money.h"
#include "base/Random.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameDate.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Inflation.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/insurance/Insurance.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/words/MiscText.h"
#include "life/words/Wordings.h"

#include <unordered_map>

namespace {

using Pool = std::vector<std::string>;

const Pool COUNTRIES{"Italy", "Korea"};
constexpr int COUNTRY_COSTS[] = {8600, 5400};
const Pool SPOUSE_COUNTRIES{"Japan", "Korea"};

struct ChatLine {
    Wordings text;
    std::string alternate, checker;
};

std::unordered_map<std::string, ChatLine>& lines()
{
    static std::unordered_map<std::string, ChatLine> lines;
    return lines;
}

std::string currentCelebration;
std::size_t currentCountry = 0;

const std::string& draw(const Pool& pool)
{
    return pool[std::size_t(Random::words().between(0, int(pool.size()) - 1))];
}

// Friends have other names than the player.
std::string drawName(const char* names)
{
    Pool pool = MiscText::getTexts(names);
    std::erase(pool, life().player().name());
    return draw(pool);
}

// Most lines hold no placeholder, and most of the rest one or two: what stands
// in its place is only worked out, or drawn, when it is there.
template <class Value>
void fill(std::string& text, std::string_view placeholder, Value value)
{
    if (contains(text, placeholder))
        text = replaceAll(std::move(text), placeholder, value());
}

bool isFirstCopy(const std::string& checker, int index)
{
    if (checker.empty())
        return true;
    if (checker == "gender")
        return life().player().isMale();
    if (checker == "married")
        return life().player().isMarried();
    if (checker == "criticalIllness")
        return life().insurance().criticalIllness() != nullptr;
    if (checker == "kidneyGiven")
        return life().specialEvents().isKidneyTransplantDone();
    if (checker == "isFirstFriendSecondChildShown") {
        // After the first friends' wedding, their second child comes first. Not twenty years after.
        SpecialEvents& events = life().specialEvents();
        if (!events.isFirstFriendMarriedShown() || events.isFirstFriendSecondChildShown()
            || life().gameTimeline().chapterId() > GameTimeline::CHAPTER_3)
            return true;
        events.setIsFirstFriendSecondChildShown(true);
        return false;
    }
    if (checker == "kidGender") {
        const bool isKnown = index >= 0 && index < life().kids().getNumKids();
        return !isKnown || life().kids().getKidAt(index).isMale();
    }
    if (checker == "petGender") {
        const Pet* pet = life().pets().getPetByIndex(index);
        return !pet || pet->isMale();
    }
    return true;
}

void fillOwn(const std::string& id, std::string& text)
{
    if (id == "kidneyTransplantInfo2") {
        fill(text, "<data>", [] { return "year " + std::to_string(life().gameDate().kidneyTransplantDeadline()); });
    } else if (id == "mumTravelDream1" || id == "spouseHoliday2") {
        fill(text, "<randomCountry>", [&] {
            const Pool& pool = id == "mumTravelDream1" ? COUNTRIES : SPOUSE_COUNTRIES;
            // It has its price, so this is no mere word.
            currentCountry = std::size_t(Random::life().between(0, int(pool.size()) - 1));
            return pool[currentCountry];
        });
    } else if (id == "greenleafCard1") {
        fill(text, "<greenleafCard>", [] { return CreditCard::getName(CreditCard::ID_GREENLEAF); });
    } else if (id == "mumLastWords2" && life().player().isMarried() && life().kids().getNumKids() == 0) {
        fill(text, "your family", [] { return life().player().getSpouseName(); });
    }
}

}

void Texts::parseLoadedData(const std::string&, const std::string& text)
{
    lines().clear();
    ChatLine* line = nullptr;
    for (const TableRow& row : tableRows(text, LineBreaks::REPLACE)) {
        if (row[0].empty() && line) {
            line->text.add(row[1]);
            continue;
        }
        const bool isRandom = row[3] == "random";
        line = &(lines()[row[0]] = {Wordings{row[1], isRandom}, row[2], row[3]});
        if (isRandom)
            line->text.add(row[2]);
    }
}

bool Texts::has(const std::string& id)
{
    return lines().contains(id);
}

std::string Texts::chat(const std::string& id, int index, const std::vector<std::string>& values)
{
    const auto found = lines().find(id);
    if (found == lines().end()) {
        logWarning("There is no chat line \"" + id + "\"");
        return "ID [" + id + "] could not be found.";
    }
    ChatLine& line = found->second;
    std::string text = isFirstCopy(line.checker, index) ? line.text.next(id) : line.alternate;

    text = parseSpouseName(parsePlayerName(std::move(text)));
    fill(text, "<BoyOrGirl>", [] { return life().player().isMale() ? "Boy" : "Girl"; });
    fill(text, "<PlayerSalary>", [] { return Utils::getNumberWithCommas(life().career().salary()); });
    fill(text, "<PlayerOverspent>", [] { return Utils::getNumberWithCommas(life().account().overspent()); });
    fill(text, "<InflationPercentage>",
        [] { return std::to_string(life().inflation().getInflatedAmount(100, 1, life().GAME_START_YEAR()) - 100); });
    text = parseInflatedAmount(std::move(text));
    fill(text, "<randomJob>", [] { return draw(MiscText::getTexts(MiscText::FRIENDS_JOBS)); });
    fill(text, "<randomCelebration>",
        [] { return currentCelebration = draw(MiscText::getTexts(MiscText::FRIENDS_PARTIES)); });
    fill(text, "<randomName>", [] { return getRandomName(); });
    fill(text, "<randomMaleName>", [] { return drawName(MiscText::FRIENDS_MALE); });
    fill(text, "<randomFemaleName>", [] { return drawName(MiscText::FRIENDS_FEMALE); });
    text = parsePetName(parseKidHisOrHer(parseKidName(std::move(text), index), index), index);
    fillOwn(id, text);
    return fillParameters(std::move(text), values);
}

std::string Texts::parsePlayerName(std::string text)
{
    fill(text, "<PlayerName>", [] { return life().player().name(); });
    return text;
}

std::string Texts::parseSpouseName(std::string text)
{
    fill(text, "<SpouseName>", [] { return life().player().getSpouseName(); });
    return text;
}

std::string Texts::parseKidName(std::string text, int kid)
{
    if (kid >= 0 && kid < life().kids().getNumKids())
        fill(text, "<kidName>", [&] { return life().kids().getKidAt(kid).name(); });
    return text;
}

std::string Texts::parseKidHisOrHer(std::string text, int kid)
{
    if (kid >= 0 && kid < life().kids().getNumKids())
        fill(text, "<kidHisOrHer>", [&] { return life().kids().getKidAt(kid).isMale() ? "his" : "her"; });
    return text;
}

std::string Texts::parsePetName(std::string text, int pet)
{
    fill(text, "<petName>", [&] {
        const Pet* found = life().pets().getPetByIndex(pet);
        return found ? found->name() : "<petName>";
    });
    return text;
}

std::string Texts::parseInflatedAmount(std::string text)
{
    constexpr std::string_view OPEN = "<inflate>", CLOSE = "</inflate>";
    for (auto open = text.find(OPEN); open != std::string::npos; open = text.find(OPEN, open)) {
        // Behind the opening tag: a player may be called "</inflate>".
        const auto close = text.find(CLOSE, open);
        if (close == std::string::npos)
            break;
        std::string amount = text.substr(open + OPEN.size(), close - open - OPEN.size());
        const std::string prefix = contains(amount, "$") ? "$" : "";
        amount = replaceAll(replaceAll(std::move(amount), "$", ""), ",", "");
        const int inflated = life().inflation().getInflatedAmount(wholeDollars(toNumber(amount)));
        text.replace(open, close + CLOSE.size() - open, Utils::getNumberWithCommas(inflated, 0, prefix));
    }
    return text;
}

std::string Texts::parseCardTerms(std::string text)
{
    constexpr int CARD = CreditCard::ID_DAYLINE, DEBT = 100; // its interest in dollars is the rate
    const auto percent = [](int months) { return std::to_string(months * CreditCard::getInterest(CARD, DEBT)) + "%"; };
    fill(text, "<cardInterest>", [&] { return percent(1); });
    fill(text, "<cardYearlyInterest>", [&] { return percent(12); });
    fill(text, "<cardLateCharge>", [] { return dollars(CreditCard::getLatePaymentCharge(CARD, DEBT)); });
    return text;
}

std::string Texts::getRandomName(bool random)
{
    if (!random)
        return MiscText::getText(MiscText::FRIENDS_WHO_MARRY);
    return drawName(Random::words().between(0, 1) == 0 ? MiscText::FRIENDS_MALE : MiscText::FRIENDS_FEMALE);
}

std::string Texts::getPossessiveTerm(const std::string& name)
{
    const Pool& women = MiscText::getTexts(MiscText::FRIENDS_FEMALE);
    const bool isFemale = std::find(women.begin(), women.end(), name) != women.end();
    return name == MiscText::getText(MiscText::FRIENDS_WHO_MARRY) ? "their" : isFemale ? "her" : "his";
}

const std::string& Texts::currentCelebtrationType()
{
    return currentCelebration;
}

std::string Texts::getCurrentCountry()
{
    return COUNTRIES[currentCountry];
}

std::string Texts::getCurrentSpouseCountry()
{
    return SPOUSE_COUNTRIES[currentCountry];
}

int Texts::getCountryCost()
{
    return COUNTRY_COSTS[currentCountry];
}
