#include "life/clock/ChallengeData.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/loans/CollegeLoan.h"
#include "life/money/loans/Loans.h"
#include "life/person/Player.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"

namespace {

struct Face {
    const char* words; // its title, what it is about, and the prize
    const char* thumbnail;
};

constexpr Face FACES[]{
    {MiscText::CHALLENGE_FRESH_GRAD, Textures::THUMB_FRESH_GRAD},
    {MiscText::CHALLENGE_PHILANTHROPIST, Textures::THUMB_PHILANTHROPIST},
    {MiscText::CHALLENGE_UNLUCKY_GUY, Textures::THUMB_UNLUCKY_GUY},
};

const Face* faceOf(int id)
{
    return id >= 0 && id < int(std::size(FACES)) ? &FACES[id] : nullptr;
}

std::string wordsOf(int id, int line)
{
    return faceOf(id) ? MiscText::getIndexedText(faceOf(id)->words, line) : "";
}

int yearsPlayed(const Date& date)
{
    return date.year() - life().GAME_START_YEAR();
}

}

std::string ChallengeData::getTitle(int id) const
{
    return wordsOf(chosen(id), 0);
}

std::string ChallengeData::getDescription(int id) const
{
    return wordsOf(chosen(id), 1);
}

std::string ChallengeData::getPrizeDescription(int id) const
{
    return wordsOf(chosen(id), 2);
}

std::string ChallengeData::getThumbnailTextureName(int id) const
{
    return faceOf(chosen(id)) ? faceOf(chosen(id))->thumbnail : "";
}

std::vector<std::string> ChallengeData::getCriteria(int id) const
{
    if (chosen(id) != CHALLENGES_FRESH_GRAD)
        return {};
    return MiscText::getTexts(MiscText::CHALLENGE_GOALS);
}

std::vector<int> ChallengeData::getProgressType(int id) const
{
    if (chosen(id) != CHALLENGES_FRESH_GRAD)
        return {};
    return {PROGRESSTYPE_PERCENT, PROGRESSTYPE_SLOTS, PROGRESSTYPE_PERCENT};
}

std::vector<ChallengeData::Progress> ChallengeData::getProgress(int id) const
{
    if (chosen(id) != CHALLENGES_FRESH_GRAD)
        return {};
    return {loanPaidOff(), getTravelledSlotsFulfilled(), savingsReached()};
}

double ChallengeData::loanPaidOff() const
{
    const CollegeLoan& loan = life().loans().collegeLoan();
    return loan.beginningPrincipal() > 0 ? 1 - double(loan.currentPrincipal()) / loan.beginningPrincipal() : 0;
}

double ChallengeData::savingsReached() const
{
    const int saved = life().account().cashSavings();
    return std::min(1.0, double(saved) / CRITERIA_FRESHGRAD_ACCUM_ASSETS);
}

int ChallengeData::mostYears() const
{
    return life().player().isMale() ? 6 : 8;
}

void ChallengeData::travelled(const Date& date)
{
    if (life().mode() != GameManager::MODE_CHALLENGE)
        return;
    const int year = yearsPlayed(date);
    if (year >= 0 && year < mostYears())
        _travelledDates[year] = date;
}

ProgressSlots ChallengeData::getTravelledSlotsFulfilled() const
{
    return travelledPeriods(yearsPlayed(today()) + 1);
}

ProgressSlots ChallengeData::travelledPeriods(int years) const
{
    ProgressSlots periods;
    periods.complete = true;
    for (int year = 0; year < std::min(years, mostYears()); year += 2) {
        if (!_travelledDates[year] && !_travelledDates[year + 1]) {
            periods.complete = false;
            break;
        }
        periods.setSlot(year / 2, MiscText::getText(MiscText::CHALLENGE_TRAVELLED));
    }
    return periods;
}

bool ChallengeData::checkEGC() const
{
    if (_challenge != CHALLENGES_FRESH_GRAD)
        return false;
    // The game ends on a New Year's Day: nobody could have travelled in a
    // period that only begins with it.
    const int year = yearsPlayed(today());
    const bool isPeriodNew = year % 2 == 0;
    return loanPaidOff() >= 1 && travelledPeriods(isPeriodNew ? year : year + 1).complete && savingsReached() >= 1;
}

void ChallengeData::completeChallenge()
{
    SaveManager::setChallengeCompleted(_challenge);
}

void ChallengeData::reset()
{
    _challenge = CHALLENGES_NON;
    _travelledDates = {};
}

Tree ChallengeData::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "challenge", _challenge);
    Tree dates = Tree::object();
    for (std::size_t year = 0; year < _travelledDates.size(); ++year)
        saveVariable(dates, std::to_string(year), _travelledDates[year]);
    tree["travelledDates"] = dates;
    return tree;
}

void ChallengeData::load(const Tree& tree)
{
    _challenge = loadVariable(tree, "challenge", _challenge);
    if (!hasVariable(tree, "travelledDates"))
        return;
    for (std::size_t year = 0; year < _travelledDates.size(); ++year)
        _travelledDates[year] = loadVariable(tree.at("travelledDates"), std::to_string(year), _travelledDates[year]);
}
