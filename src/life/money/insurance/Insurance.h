#pragma once
#include "life/ILoadable.h"

#include <memory>
#include <vector>

class CriticalIllness;
class IntegratedShield;
class LifeInsurance;

// The player's policies, and which products the story has told about. Accident
// insurance is only a monthly expense (AccidentInsurance::buy).
//
// A talk about insurance ends with a quote, getPremiumCost of the policy, and with
// one of the buy functions here.
class Insurance : public ILoadable {
public:
    Insurance();
    ~Insurance() override;

    void unlockAccident();
    void unlockIntegratedShield();
    void unlockCriticalIllness();
    void unlockLife();
    bool isActive() const { return _isActive; }
    bool isAccidentUnlocked() const { return _isAccidentUnlocked; }
    bool isIntegratedShieldUnlocked() const { return _isIntegratedShieldUnlocked; }
    bool isCriticalIllnessUnlocked() const { return _isCriticalIllnessUnlocked; }
    bool isLifeUnlocked() const { return _isLifeUnlocked; }

    void endOfMonth();

    // Of these two the player holds one at a time: a new one ends the old.
    void buyIntegratedShield(int type);
    bool terminateIntegratedShield();
    // False past the entry age: nothing is sold then, and nothing ends.
    bool buyCriticalIllness(int type, int coverage, int term);
    bool terminateCriticalIllness();

    bool buyLifeInsurance(int type, int coverage, int term); // false past the entry age
    LifeInsurance* getLifeInsurance(int type, int index) const;
    bool terminateLifeInsurance(int type, int index);
    int getTotalSurrenderValue() const;

    IntegratedShield* integratedShield() const { return _integratedShield.get(); }
    CriticalIllness* criticalIllness() const { return _criticalIllness.get(); }
    const std::vector<std::shared_ptr<LifeInsurance>>& lifeInsuranceWholePlans() const { return _wholePlans; }
    const std::vector<std::shared_ptr<LifeInsurance>>& lifeInsuranceTermPlans() const { return _termPlans; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    bool _isActive = false;
    bool _isAccidentUnlocked = false;
    bool _isIntegratedShieldUnlocked = false;
    bool _isCriticalIllnessUnlocked = false;
    bool _isLifeUnlocked = false;
    int _nextLifeInsuranceIndex = 1;
    std::shared_ptr<IntegratedShield> _integratedShield;
    std::shared_ptr<CriticalIllness> _criticalIllness;
    std::vector<std::shared_ptr<LifeInsurance>> _wholePlans;
    std::vector<std::shared_ptr<LifeInsurance>> _termPlans;
};
