#include "life/person/Illness.h"

#include "base/Entry.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Inflation.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/MiscText.h"

namespace {

struct AcuteIllness {
    const char* words; // its name, and then its symptoms
    int lowestCost;
    int highestCost;
    int duration;
};

constexpr std::array<AcuteIllness, 6> ACUTE_ILLNESSES{{
    {MiscText::ILLNESS_STROKE, 2721, 3902, 5},
    {MiscText::ILLNESS_HEART_ATTACK, 2091, 3038, 5},
    {MiscText::ILLNESS_PNEUMONIA, 1234, 1830, 3},
    {MiscText::ILLNESS_KIDNEY_FAILURE, 1989, 2785, 4},
    {MiscText::ILLNESS_OSTEOPOROSIS, 1354, 2479, 3},
    {MiscText::ILLNESS_CATARACTS, 964, 1373, 1},
}};

}

bool Illness::rollIll() const
{
    if (_noSickCountdown > 0)
        return false;
    const int health = life().attributes().getAttribute(Attributes::HEALTH);
    return Utils::getRandomInt(0, 100) <= 100 - health;
}

void Illness::gotIll()
{
    _noSickCountdown = std::max(3, life().attributes().getAttribute(Attributes::HEALTH) / 10);
    life().thoughts().spendTurn();
}

void Illness::nextTurn()
{
    --_noSickCountdown;
    if (_recoverCountdown > 0 && --_recoverCountdown == 0)
        curedMinorIllness();
}

std::string Illness::getChapterIllness(int /*chapterId*/) const
{
    return CommonEvents::ID_FALL_SICK;
}

int Illness::getRandomAcuteIllness() const
{
    std::vector<int> candidates;
    for (int id = 0; id < int(ACUTE_ILLNESSES.size()); ++id) {
        const auto& cured = _acuteIllnessCuredHistory;
        if (std::find(cured.begin(), cured.end(), id) == cured.end())
            candidates.push_back(id);
    }
    if (candidates.empty())
        return Utils::getRandomInt(0, int(ACUTE_ILLNESSES.size()) - 1);
    return candidates[Utils::getRandomInt(0, int(candidates.size()) - 1)];
}

void Illness::curedMinorIllness()
{
    life().player().setState(Player::STATE_NORMAL);
    life().thoughts().setIsTurnsAllowed(true);
}

void Illness::curedAcuteIllness(int id)
{
    _acuteIllnessCuredHistory.push_back(id);
    curedMinorIllness();
}

void Illness::gaveKidney()
{
    life().attributes().addPoint(Attributes::HEALTH, -30);
}

std::string Illness::GetAcuteName(int id)
{
    return MiscText::getText(
        Utils::isInRange(id, 0, int(ACUTE_ILLNESSES.size()) - 1) ? ACUTE_ILLNESSES[id].words : MiscText::ILLNESS);
}

int Illness::GetAcuteCost(int id)
{
    const AcuteIllness& illness = entryOf(ACUTE_ILLNESSES, id, "illness");
    const int cost = Utils::getRandomInt(illness.lowestCost, illness.highestCost);
    return life().inflation().getInflatedAmount(cost);
}

int Illness::GetAcuteDuration(int id)
{
    return entryOf(ACUTE_ILLNESSES, id, "illness").duration;
}

std::string Illness::GetRandomSymptom(int id)
{
    const auto& words = MiscText::getTexts(entryOf(ACUTE_ILLNESSES, id, "illness").words);
    return entryOf(words, Utils::getRandomInt(1, int(words.size()) - 1), "symptom");
}

void Illness::reset()
{
    *this = {};
}

Tree Illness::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "noSickCountdown", _noSickCountdown);
    saveVariable(tree, "recoverCountdown", _recoverCountdown);
    saveVariable(tree, "acuteIllnessPreviousUncured", _acuteIllnessPreviousUncured);
    tree["acuteIllnessCuredHistory"] = saveList(_acuteIllnessCuredHistory, [](int id) { return id; });
    return tree;
}

void Illness::load(const Tree& tree)
{
    _noSickCountdown = loadVariable(tree, "noSickCountdown", _noSickCountdown);
    _recoverCountdown = loadVariable(tree, "recoverCountdown", _recoverCountdown);
    _acuteIllnessPreviousUncured = loadVariable(tree, "acuteIllnessPreviousUncured", _acuteIllnessPreviousUncured);
    _acuteIllnessCuredHistory.clear();
    loadList(branch(tree, "acuteIllnessCuredHistory"),
        [this](const Tree& id) { _acuteIllnessCuredHistory.push_back(saved::read<int>(id)); });
}
