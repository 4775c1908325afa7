/*
 * Explains share accounts page by page in a dialog bubble. The main way leads from the accounts
 * over two pages of explanation to how it works in the game, and then closes. The two kinds of
 * account are side pages, opened by buttons on the first page and left by the back button alone.
 */
#include "flows/shares/ChooseBrokerageFlow.h"

#include "events/pages/FinLitAdvice.h"
#include "life/story/NpcId.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"

ChooseBrokerageFlow::ChooseBrokerageFlow()
{
    addVisitor(NpcId::ID_LOAN_OFFICER);
    update(ACCOUNTS);
}

void ChooseBrokerageFlow::buildPage(int page)
{
    addDialogBubble();
    switch (page) {
    case ACCOUNTS: showAccounts(); break;
    case CDP: explain(FlowText::BROKERAGE_CDP_HEADER, FlowText::BROKERAGE_CDP_CONTENT); break;
    case EQUITY: explain(FlowText::BROKERAGE_EQUITY_HEADER, FlowText::BROKERAGE_EQUITY_CONTENT); break;
    case DID_YOU_KNOW: explain(FlowText::BROKERAGE_DID_YOU_KNOW_TITLE, FlowText::BROKERAGE_DID_YOU_KNOW_CONTENT); break;
    case SRS_ACCOUNT: explain(FlowText::BROKERAGE_SRS_ACCOUNT_TITLE, FlowText::BROKERAGE_SRS_ACCOUNT_CONTENT); break;
    case IN_SIMULATION: addText(FlowText::getText(FlowText::BROKERAGE_IN_SIMULATION), 20, 100, 18); break;
    }
    // The buttons match onNext(): the side pages get no OK, as it has no case for them, and the
    // first page has nothing to go back to.
    if (page == ACCOUNTS)
        addOkButton();
    else if (page == CDP || page == EQUITY)
        addBackButton();
    else
        addOkBackButtons();
    addAdvice(FinLitAdvice::CHOOSING_BROKERAGE);
}

void ChooseBrokerageFlow::showAccounts()
{
    constexpr double FIRST = 60, GAP = 4;
    addText(FlowText::getText(FlowText::BROKERAGE_ACCOUNTS_CONTENT), 10, 46, 17);
    double y = FIRST;
    for (const auto& [title, page] :
        {std::pair{FlowText::BROKERAGE_CDP_TITLE, CDP}, std::pair{FlowText::BROKERAGE_EQUITY_TITLE, EQUITY}}) {
        const auto button = std::make_shared<ButtonRed>(FlowText::getText(title));
        button->title().setFontSize(16);
        // The page is copied into the listener, which runs long after the loop variable is gone.
        button->addEventListener(Event::TRIGGERED, this, [this, page = page] { goOn(page); });
        // Centred on the container's first child, the bubble, which buildPage() adds before it
        // calls this.
        place(button, (_container->childAt(0)->width() - button->width()) / 2, y);
        y += button->height() + GAP;
    }
}

void ChooseBrokerageFlow::explain(const char* header, const char* content)
{
    addText(FlowText::getText(header), 12, 24, 20);
    addText(FlowText::getText(content), 40, 92, 16);
}

// Only the main way is listed. A new page with an OK button needs its own case here, or the button
// will do nothing.
void ChooseBrokerageFlow::onNext()
{
    switch (state()) {
    case ACCOUNTS: return goOn(DID_YOU_KNOW);
    case DID_YOU_KNOW: return goOn(SRS_ACCOUNT);
    case SRS_ACCOUNT: return goOn(IN_SIMULATION);
    case IN_SIMULATION: return hide();
    }
}
