/*
 * Offers accident insurance in a short talk. The opening page has two answers that lead to
 * explanations of minor and major accidents, while OK leads on to the offer and then to the
 * contract. buildPage() draws each state with the helpers of InsuranceFlow, and onNext() decides
 * what follows. Among the money tools the same pages appear, but nothing is bought.
 */
#include "flows/insurance/AccidentInsuranceFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/money/insurance/AccidentInsurance.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"

AccidentInsuranceFlow::AccidentInsuranceFlow(bool isMoneyTools)
    : InsuranceFlow(isMoneyTools)
{
    update(INTRO);
}

void AccidentInsuranceFlow::buildPage(int page)
{
    const std::string premium = dollars(AccidentInsurance::getPremiumCost());
    const std::string cover = dollars(AccidentInsurance::getCover());
    switch (page) {
    case INTRO:
        // Left without a title, which gives the question the room from the top of the bubble.
        ask({}, FlowText::getText(FlowText::ACCIDENT_INSURANCE_CONTENT, premium),
            {{FlowText::ACCIDENT_MINOR_TITLE, [this] { goOn(MINOR); }},
                {FlowText::ACCIDENT_MAJOR_TITLE, [this] { goOn(MAJOR); }}});
        addOkBackButtons();
        break;
    // MINOR and MAJOR are side pages with a Back button and no OK: onNext() has no case for them
    // and would end the talk.
    case MINOR:
        tell(FlowText::getText(FlowText::ACCIDENT_MINOR_TITLE), FlowText::getText(FlowText::ACCIDENT_MINOR_CONTENT));
        addBackButton();
        break;
    case MAJOR:
        tell(FlowText::getText(FlowText::ACCIDENT_MAJOR_TITLE),
            FlowText::getText(FlowText::ACCIDENT_MAJOR_CONTENT, cover));
        addBackButton();
        break;
    case OFFER:
        tell(FlowText::getText(FlowText::ACCIDENT_INSURANCE_TITLE),
            FlowText::getText(FlowText::ACCIDENT_INSURANCE_BUY, premium));
        addYesNoButtons();
        break;
    case SIGNED: showContract(); break;
    }
}

// Laid out by hand instead of with tell(), because the monthly premium stands below the words in
// larger type.
void AccidentInsuranceFlow::showContract()
{
    addDialogBubble();
    addText(FlowText::getText(FlowText::ACCIDENT_INSURANCE_CONCLUDE_TITLE), 9, 24, 20);
    addText(FlowText::getText(FlowText::ACCIDENT_INSURANCE_CONCLUDE_CONTENT), 36, 58, 17);
    addText(FlowText::getText(FlowText::AMOUNT_MONTHLY, dollars(AccidentInsurance::getPremiumCost())), 98, 34, 28,
        Constants::UI_FONT_COLOR);
    addOkButton();
}

void AccidentInsuranceFlow::onNext()
{
    switch (state()) {
    case INTRO: return goOn(OFFER);
    case OFFER:
        // Bought before the contract is shown, and just in a life: the tools go through the same
        // step without touching the player's money.
        if (!isMoneyTools())
            AccidentInsurance::buy();
        return update(SIGNED);
    // Reached from the contract page. The tools go on to their common last page, while in a life
    // the talk closes.
    default: return isMoneyTools() ? update(STATE_MONEY_TOOLS_LAST_PAGE) : hide();
    }
}
