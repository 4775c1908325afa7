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

namespace {

struct AcuteIllness {
    const char* name;
    int lowestCost;
    int highestCost;
    double duration;
    std::vector<std::string> symptoms;
};

const std::array<AcuteIllness, 6>& acuteIllnesses()
{
    static const std::array<AcuteIllness, 6> ILLNESSES{{
        {"Minor Stroke", 2721, 3902, 5,
            {"drooping sensation in your facial muscles", "weakness in your arms", "a bit of a slur in your speech"}},
        {"Minor Heart Attack", 2091, 3038, 5,
            {"uncontrolled nervousness, sweating and difficulty sleeping", "facial flushing"}},
        {"Pneumonia", 1234, 1830, 3.5,
            {"fast breathing and chest pain", "shortness of breath and you recently coughed up blood with mucus"}},
        {"Partial Kidney Failure", 1989, 2785, 4,
            {"blood in the urine and swelling in hands, face and feet",
                "skin rashes and itching, nausea and vomiting"}},
        {"Osteoporosis", 1354, 2479, 3, {"joint and muscle aches", "bone aches and fractures"}},
        {"Cataracts", 964, 1373, 1,
            {"eye aches and blurred vision with halos around lights", "uncontrolled watering of eyes"}},
    }};
    return ILLNESSES;
}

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
    for (int id = 0; id < int(acuteIllnesses().size()); ++id) {
        const auto& cured = _acuteIllnessCuredHistory;
        if (std::find(cured.begin(), cured.end(), id) == cured.end())
            candidates.push_back(id);
    }
    if (candidates.empty())
        return Utils::getRandomInt(0, int(acuteIllnesses().size()) - 1);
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
    return Utils::isInRange(id, 0, int(acuteIllnesses().size()) - 1) ? acuteIllnesses()[id].name : "Acute Illness";
}

int Illness::GetAcuteCost(int id)
{
    const AcuteIllness& illness = entryOf(acuteIllnesses(), id, "illness");
    const int cost = Utils::getRandomInt(illness.lowestCost, illness.highestCost);
    return life().inflation().getInflatedAmount(cost);
}

int Illness::GetAcuteDuration(int id)
{
    return int(entryOf(acuteIllnesses(), id, "illness").duration);
}

std::string Illness::GetRandomSymptom(int id)
{
    const auto& symptoms = entryOf(acuteIllnesses(), id, "illness").symptoms;
    return entryOf(symptoms, Utils::getRandomInt(0, int(symptoms.size()) - 1), "symptom");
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
