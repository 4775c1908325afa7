#pragma once
#include "flows/insurance/InsuranceFlow.h"

class MultipleChoiceSprite;
class ShieldDiagram;

// What the national insurance pays of a hospital bill, what it doesn't, and which
// ward the player wants to lie in.
class IntegratedShieldFlow : public InsuranceFlow {
public:
    explicit IntegratedShieldFlow(bool isMoneyTools = false);

private:
    enum Page { INTRO, BILL, WARDS, PRIVATE_PLANS, PLANS, WISH, CHOICE, PREMIUM };

    void buildPage(int page) override;
    void onNext() override;

    void showDiagram(const std::shared_ptr<ShieldDiagram>& diagram);
    void showChoice();

    const std::shared_ptr<ShieldDiagram> _bill, _plans; // they stay as the player left them
    std::shared_ptr<MultipleChoiceSprite> _wards; // by the types of IntegratedShield
};
