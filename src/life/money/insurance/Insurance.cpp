#include "life/money/insurance/Insurance.h"

#include "life/GameManager.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"

namespace {

using Plans = std::vector<std::shared_ptr<LifeInsurance>>;

auto find(const Plans& plans, int index)
{
    return std::find_if(plans.begin(), plans.end(), [=](const auto& plan) { return plan->index() == index; });
}

// A term policy leaves the list with its last premium: walk a copy.
void endMonthOf(const Plans plans)
{
    for (const auto& plan : plans)
        plan->endOfMonth();
}

void loadPlans(const Tree& tree, Plans& plans)
{
    loadList(tree, [&](const Tree& saved) {
        plans.push_back(std::make_shared<LifeInsurance>());
        plans.back()->load(saved);
    });
}

int playerAge()
{
    return life().player().age();
}

}

Insurance::Insurance() = default;
Insurance::~Insurance() = default;

void Insurance::unlockAccident()
{
    _isActive = _isAccidentUnlocked = true;
}

void Insurance::unlockIntegratedShield()
{
    _isActive = _isIntegratedShieldUnlocked = true;
}

void Insurance::unlockCriticalIllness()
{
    _isActive = _isCriticalIllnessUnlocked = true;
}

void Insurance::unlockLife()
{
    _isActive = _isLifeUnlocked = true;
}

void Insurance::endOfMonth()
{
    if (_integratedShield)
        _integratedShield->endOfMonth();
    if (_criticalIllness)
        _criticalIllness->endOfMonth();
    endMonthOf(_wholePlans);
    endMonthOf(_termPlans);
}

void Insurance::buyIntegratedShield(int type)
{
    _integratedShield = std::make_shared<IntegratedShield>(type);
}

bool Insurance::terminateIntegratedShield()
{
    return std::exchange(_integratedShield, nullptr) != nullptr;
}

bool Insurance::buyCriticalIllness(int type, int coverage, int term)
{
    if (CriticalIllness::getPremiumCost(type, coverage, term, playerAge()) == 0)
        return false;
    terminateCriticalIllness();
    _criticalIllness = std::make_shared<CriticalIllness>(type, coverage, term);
    return true;
}

bool Insurance::terminateCriticalIllness()
{
    if (!_criticalIllness)
        return false;
    _criticalIllness->terminate();
    _criticalIllness.reset();
    return true;
}

bool Insurance::buyLifeInsurance(int type, int coverage, int term)
{
    if (LifeInsurance::getPremiumCost(type, coverage, term, playerAge()) == 0)
        return false;
    Plans& plans = type == LifeInsurance::TYPE_WHOLE ? _wholePlans : _termPlans;
    plans.push_back(std::make_shared<LifeInsurance>(type, coverage, term, _nextLifeInsuranceIndex++));
    return true;
}

LifeInsurance* Insurance::getLifeInsurance(int type, int index) const
{
    const Plans& plans = type == LifeInsurance::TYPE_WHOLE ? _wholePlans : _termPlans;
    const auto found = find(plans, index);
    return found != plans.end() ? found->get() : nullptr;
}

bool Insurance::terminateLifeInsurance(int type, int index)
{
    Plans& plans = type == LifeInsurance::TYPE_WHOLE ? _wholePlans : _termPlans;
    const auto found = find(plans, index);
    if (found == plans.end())
        return false;
    (*found)->terminate();
    plans.erase(found);
    return true;
}

int Insurance::getTotalSurrenderValue() const
{
    int value = 0;
    for (const auto& plan : _wholePlans)
        value += plan->getSurrenderValue();
    return value;
}

void Insurance::reset()
{
    *this = {};
}

Tree Insurance::save() const
{
    const auto savePlan = [](const auto& plan) { return plan->save(); };
    Tree tree = Tree::object();
    saveVariable(tree, "isActive", _isActive);
    saveVariable(tree, "isAccidentUnlocked", _isAccidentUnlocked);
    saveVariable(tree, "isIntegratedShieldUnlocked", _isIntegratedShieldUnlocked);
    saveVariable(tree, "isCriticalIllnessUnlocked", _isCriticalIllnessUnlocked);
    saveVariable(tree, "isLifeUnlocked", _isLifeUnlocked);
    saveVariable(tree, "nextLifeInsuranceIndex", _nextLifeInsuranceIndex);
    if (_integratedShield)
        tree["integratedShield"] = _integratedShield->save();
    if (_criticalIllness)
        tree["criticalIllness"] = _criticalIllness->save();
    tree["lifeInsuranceWhole"] = saveList(_wholePlans, savePlan);
    tree["lifeInsuranceTerm"] = saveList(_termPlans, savePlan);
    return tree;
}

void Insurance::load(const Tree& tree)
{
    _isActive = loadVariable(tree, "isActive", _isActive);
    _isAccidentUnlocked = loadVariable(tree, "isAccidentUnlocked", _isAccidentUnlocked);
    _isIntegratedShieldUnlocked = loadVariable(tree, "isIntegratedShieldUnlocked", _isIntegratedShieldUnlocked);
    _isCriticalIllnessUnlocked = loadVariable(tree, "isCriticalIllnessUnlocked", _isCriticalIllnessUnlocked);
    _isLifeUnlocked = loadVariable(tree, "isLifeUnlocked", _isLifeUnlocked);
    _nextLifeInsuranceIndex = loadVariable(tree, "nextLifeInsuranceIndex", _nextLifeInsuranceIndex);
    if (hasVariable(tree, "integratedShield")) {
        _integratedShield = std::make_shared<IntegratedShield>();
        _integratedShield->load(tree.at("integratedShield"));
    }
    if (hasVariable(tree, "criticalIllness")) {
        _criticalIllness = std::make_shared<CriticalIllness>();
        _criticalIllness->load(tree.at("criticalIllness"));
    }
    loadPlans(branch(tree, "lifeInsuranceWhole"), _wholePlans);
    loadPlans(branch(tree, "lifeInsuranceTerm"), _termPlans);
}
