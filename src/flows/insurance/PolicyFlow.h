#pragma once
#include "flows/insurance/InsuranceFlow.h"
#include "flows/insurance/Policy.h"

class FigureSlider;

// Life insurance, or a sum against critical illness: how much, for how long, and
// what it costs a year.
class PolicyFlow : public InsuranceFlow {
public:
    explicit PolicyFlow(const Policy& policy, bool isMoneyTools = false);

private:
    void buildPage(int page) override;
    void onNext() override;

    struct Plan { // stays as the player left it
        std::shared_ptr<FigureSlider> coverage, term;
    };

    void showTalk(const Policy::Talk& talk);
    void showKinds();
    void showPlan();
    Plan makePlan(double width);
    void writePremium();

    const Policy::Kind& kind() const { return _policy.kinds[_kind]; }
    int coverage() const;
    int term() const;
    int premium() const;

    const Policy& _policy;
    std::size_t _kind = 0;
    std::vector<Plan> _plans; // one of each kind
    std::shared_ptr<TextField> _premium;
};
