#include "flows/insurance/IntegratedShieldFlow.h"

#include "base/Text.h"
#include "base/Utils.h"
#include "events/pages/FinLitAdvice.h"
#include "flows/insurance/ShieldDiagram.h"
#include "life/GameManager.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/MultipleChoiceSprite.h"

IntegratedShieldFlow::IntegratedShieldFlow(bool isMoneyTools)
    : InsuranceFlow(isMoneyTools)
    , _bill(ShieldDiagram::ofBill())
    , _plans(ShieldDiagram::ofPlans())
{
    addCloseButton();
    update(INTRO);
}

void IntegratedShieldFlow::buildPage(int page)
{
    const std::string title = FlowText::getText(FlowText::INTEGRATED_SHIELD_TITLE);
    switch (page) {
    case INTRO: tell(title, FlowText::getText(FlowText::INTEGRATED_SHIELD_INFO)); break;
    case BILL: showDiagram(_bill); break;
    case WARDS: tell(title, FlowText::getText(FlowText::INTEGRATED_SHIELD_INFO_2)); break;
    case PRIVATE_PLANS: tell(title, FlowText::getText(FlowText::INTEGRATED_SHIELD_INFO_3)); break;
    case PLANS: showDiagram(_plans); break;
    case WISH:
        tell(title, FlowText::getText(FlowText::INTEGRATED_SHIELD_UPGRADE_COVERAGE));
        addYesNoButtons();
        return addAdvice(FinLitAdvice::INTEGRATED_SHIELD);
    case CHOICE: showChoice(); break;
    case PREMIUM:
        return showPremium(IntegratedShield::getPremiumCost(_wards->selectedIndex(), age()),
            FlowText::getText(FlowText::INTEGRATED_SHIELD_DEDUCT_INFO));
    }
    addOkBackButtons();
}

void IntegratedShieldFlow::showDiagram(const std::shared_ptr<ShieldDiagram>& diagram)
{
    addFlowBg(upperCase(FlowText::getText(FlowText::INTEGRATED_SHIELD_TITLE)));
    place(diagram, LEFT, TOP);
}

void IntegratedShieldFlow::showChoice()
{
    constexpr double WARDS_WIDTH = 180, GAP = 4, SIZE = 13, WARDS_TOP = 40;
    tell(FlowText::getText(FlowText::INTEGRATED_SHIELD_SELECT_DESIRED), {});
    if (!_wards) {
        std::vector<std::string> wards;
        for (const auto& [name, type] :
            {std::pair{FlowText::INTEGRATED_SHIELD_PRIVATE_TITLE, IntegratedShield::TYPE_PRIVATE},
                {FlowText::INTEGRATED_SHIELD_CLASS_A_TITLE, IntegratedShield::TYPE_CLASS_A},
                {FlowText::INTEGRATED_SHIELD_CLASS_B1_TITLE, IntegratedShield::TYPE_CLASS_B}}) {
            const std::string premium = dollars(IntegratedShield::getPremiumCost(type, age()));
            wards.push_back(
                FlowText::getText(name) + FlowText::getText(FlowText::INTEGRATED_SHIELD_COST_PER_YEAR, premium));
        }
        _wards = std::make_shared<MultipleChoiceSprite>(MultipleChoiceSprite::TYPE_COL, WARDS_WIDTH, GAP, SIZE, wards);
        _wards->select(IntegratedShield::TYPE_CLASS_B);
    }
    place(_wards, (_container->childAt(0)->width() - WARDS_WIDTH) / 2, WARDS_TOP);
}

void IntegratedShieldFlow::onNext()
{
    if (state() != PREMIUM)
        return goOn(state() + 1);
    if (isMoneyTools())
        return update(STATE_MONEY_TOOLS_LAST_PAGE);
    life().insurance().buyIntegratedShield(_wards->selectedIndex());
    hide();
}
