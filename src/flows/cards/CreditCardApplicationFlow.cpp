#include "flows/cards/CreditCardApplicationFlow.h"

#include "base/Constants.h"
#include "flows/cards/CreditCardPaymentFlow.h"
#include "life/GameManager.h"
#include "life/money/cards/CardApplication.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

CreditCardApplicationFlow::CreditCardApplicationFlow(int cardId, bool isMoneyTools)
    : Flow(isMoneyTools)
    , _cardId(cardId)
{
    if (isMoneyTools)
        addVisitor(NpcId::ID_LOAN_OFFICER); // in a life he has come already
    addEventListener(TouchEvent::TOUCH, this, [this](Event& event) {
        if (state() == GRANTED && static_cast<TouchEvent&>(event).touch().phase == Touch::BEGAN)
            onNext();
    });
    update(OFFER);
}

void CreditCardApplicationFlow::buildPage(int page)
{
    switch (page) {
    case OFFER: return showOffer();
    case BEWARE:
        explain(FlowText::CREDIT_CARD_BEWARE_TITLE,
            FlowText::getText(FlowText::CREDIT_CARD_BEWARE_CONTENT, life().player().name()));
        addOkBackButtons();
        return;
    case DANGERS: return showDangers();
    case CASH_ADVANCE:
        explain(
            FlowText::CREDIT_CARD_CASH_ADVANCE_TITLE, FlowText::getText(FlowText::CREDIT_CARD_CASH_ADVANCE_CONTENT));
        return addBackButton();
    case LATE_PAYMENT:
        explain(
            FlowText::CREDIT_CARD_LATE_PAYMENT_TITLE, FlowText::getText(FlowText::CREDIT_CARD_LATE_PAYMENT_CONTENT));
        return addBackButton();
    case INTEREST:
        explain(FlowText::CREDIT_CARD_INTEREST_TITLE, FlowText::getText(FlowText::CREDIT_CARD_INTEREST_CONTENT));
        return addBackButton();
    case GRANTED: return showGranted();
    case EXAMPLE: return showExample();
    }
}

void CreditCardApplicationFlow::showOffer()
{
    constexpr double PICTURE_SCALE = 4 / 3.0, BENEFITS_WIDTH = 255, TERMS = 168, LINE = 22, MARGIN = 12;
    constexpr double TERM_SIZE = 18, LINES = 3 * LINE;
    addFlowBg(FlowText::getText(FlowText::CREDIT_CARD_APPLICATION_TITLE));
    addLine(CreditCard::getName(_cardId), LEFT, TOP, BENEFITS_WIDTH, 24);
    const auto benefits
        = makeText(CreditCard::getTextBenefits(_cardId), BENEFITS_WIDTH, 76, 18, Constants::UI_FONT_COLOR);
    benefits->setHAlign(TextField::LEFT);
    benefits->setVAlign(TextField::TOP);
    place(benefits, LEFT, TOP + 30);
    const auto card = makePicture(CreditCard::getTextureName(_cardId));
    card->setScale(PICTURE_SCALE);
    place(card, RIGHT - card->width(), TOP);

    place(makePlate(WIDTH, LINES + MARGIN), LEFT, TERMS);
    const auto addTerms = [&](const std::string& text, double x, double width, uint32_t color) -> TextField& {
        const auto terms = makeText(text, width, LINES, TERM_SIZE, color);
        terms->setHAlign(TextField::LEFT);
        return place(terms, x, TERMS + MARGIN / 2);
    };
    const TextField& captions
        = addTerms(FlowText::getText(FlowText::CREDIT_CARD_CATEGORIES), LEFT + MARGIN, WIDTH / 2, 0);
    const double x = captions.x() + captions.textBounds().right() + MARGIN;
    addTerms(CreditCard::getTextDetails(_cardId), x, RIGHT - MARGIN - x, Constants::UI_FONT_COLOR);
    addButtons(Textures::BTN_CANCEL, Textures::BTN_APPLY);
}

void CreditCardApplicationFlow::explain(const char* title, const std::string& text)
{
    addDialogBubble();
    addText(FlowText::getText(title), 12, 22, 20);
    addText(text, 36, 98, 15);
}

void CreditCardApplicationFlow::showDangers()
{
    constexpr double SPACING = 5;
    constexpr std::pair<const char*, Page> ALL[]{{FlowText::CREDIT_CARD_CASH_ADVANCE_TITLE, CASH_ADVANCE},
        {FlowText::CREDIT_CARD_LATE_PAYMENT_TITLE, LATE_PAYMENT}, {FlowText::CREDIT_CARD_INTEREST_TITLE, INTEREST}};
    double y = 14;
    addDialogBubble();
    for (const auto& [title, page] : ALL) {
        const auto danger = std::make_shared<ButtonRed>(FlowText::getText(title));
        danger->addEventListener(Event::TRIGGERED, this, [this, page = page] { goOn(page); });
        place(danger, (_container->childAt(0)->width() - danger->width()) / 2, y);
        y += danger->height() + SPACING;
    }
    addOkBackButtons();
}

// A tap anywhere is enough to go on.
void CreditCardApplicationFlow::showGranted()
{
    constexpr double PICTURE = 18, TEXT = 98;
    addPopup();
    const auto card = makePicture(CreditCard::getTextureName(_cardId));
    place(card, (_container->childAt(0)->width() - card->width()) / 2, PICTURE);
    addText(CreditCard::getTextFeedback(_cardId), TEXT, 80, 18);
}

void CreditCardApplicationFlow::showExample()
{
    const auto payment = std::make_shared<CreditCardPaymentFlow>(_cardId, true);
    payment->miscSignal().addOnce(this, [this](const std::string& isPaid) {
        if (isPaid == "true")
            update(STATE_MONEY_TOOLS_LAST_PAGE);
        else
            onBack();
    });
    payment->show();
}

// --- The way through the pages

void CreditCardApplicationFlow::onNext()
{
    switch (state()) {
    case OFFER: return apply();
    case BEWARE: return goOn(DANGERS);
    case DANGERS: return goOn(isMoneyTools() ? EXAMPLE : GRANTED);
    case GRANTED: CardApplication{_cardId}.finish(); return hide(); // the lesson opens the wallet itself
    }
}

void CreditCardApplicationFlow::onBack()
{
    if (state() == OFFER)
        decline();
    else
        Flow::onBack();
}

void CreditCardApplicationFlow::apply()
{
    if (isMoneyTools())
        goOn(BEWARE);
    else if (CardApplication{_cardId}.apply())
        goOn(life().creditCards().isCreditCardTutorialShown() ? GRANTED : BEWARE);
}

void CreditCardApplicationFlow::decline()
{
    if (!isMoneyTools())
        life().creditCards().cancel(_cardId); // the bank may have granted it before a second look
    prevSignal.dispatch();
    hide();
}
