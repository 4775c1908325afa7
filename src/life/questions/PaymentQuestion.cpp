#include "life/questions/PaymentQuestion.h"

#include "base/Utils.h"
#include "life/words/MiscText.h"

PaymentQuestion::PaymentQuestion(std::shared_ptr<Payment> payment, PageHost host)
    : Question({"PaymentChoiceDialog", -1, std::make_shared<PageNotes>(), std::move(host), CHOICE})
    , _payment(std::move(payment))
{
}

void PaymentQuestion::prepare()
{
    std::string card = MiscText::getText(MiscText::PAYMENT_PAY_BY_CREDIT);
    if (const int discount = _payment->cardDiscount(); discount > 0)
        card += " (" + std::to_string(discount) + "% off)";
    _text = MiscText::getText(MiscText::PAYMENT_QUESTION, dollars(_payment->expense().amount()));
    _choices = {{MiscText::getText(MiscText::PAYMENT_PAY_BY_CASH)}, {card}};
    _look.textLines = 3;
    _hasBackButton = true;
}

void PaymentQuestion::onPicked(int choice)
{
    const std::string reason = choice == CASH ? _payment->payByCash() : _payment->payByCard();
    if (reason.empty())
        move(1);
    else
        _host.warn(reason);
}
