/*
 * Shows how the down payment and the monthly installment are shared between cash and CPF, and what
 * is due in cash. Each PaymentSplit reports a new percentage through its signal; the plan hands it
 * to HomePurchase and then writes every changing figure back from there. The purchase therefore
 * decides what is shown, and the sliders follow it. It is held by reference and must outlive this
 * page.
 */
#include "flows/home/PaymentPlan.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/Blurb.h"
#include "flows/home/PaymentSplit.h"
#include "life/money/home/HomePurchase.h"
#include "life/money/home/HousingText.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double WIDTH = Constants::WALLET_WIDTH;

}

PaymentPlan::PaymentPlan(HomePurchase& purchase)
    : _purchase(purchase)
{
    constexpr double SECOND = 75;
    addResult();
    _installment = addChild(std::make_shared<PaymentSplit>(FlowText::getText(FlowText::HOUSING_MONTHLY_INSTALLMENT),
        purchase.installment(), purchase.installmentCashPercentage(), WIDTH));
    _installment->setY(SECOND);
    // Without a loan there is no installment to share, so the slider stays in sight but can't be
    // moved.
    _installment->setEnabled(purchase.loanAmount() > 0);
    _installment->changedSignal.add(this, [this](int percentage) { splitInstallment(percentage); });
    _downPayment = addChild(std::make_shared<PaymentSplit>(FlowText::getText(FlowText::HOUSING_DOWN_PAYMENT),
        purchase.downPayment(), purchase.downPaymentCashPercentage(), WIDTH));
    _downPayment->changedSignal.add(this, [this](int percentage) { splitDownPayment(percentage); });
    // Must exist before the call below, which may already have a warning to show.
    _blurb = addChild(std::make_shared<Blurb>());
    // What is offered counts as chosen.
    splitDownPayment(purchase.downPaymentCashPercentage());
}

void PaymentPlan::addResult()
{
    constexpr double Y = 149, HEIGHT = 50, MARGIN = 10, CAPTION_SIZE = 14, SIZE = 18, RESULT_SIZE = 24;
    constexpr double ROOM = WIDTH / 2 - MARGIN;
    _result = addChild(makePlate(WIDTH, HEIGHT));
    _result->setY(Y);
    // The lines are children of the page, not of the plate, hence Y + y. Left ones run from 10 to
    // the middle, right ones from the middle to 10 short of the edge.
    const auto write
        = [this](const std::string& text, const std::string& align, double y, double size, uint32_t color) {
              const auto line = addChild(makeLabel(text, ROOM, size, color));
              line->setHAlign(align);
              line->setPosition(align == TextField::LEFT ? MARGIN : WIDTH / 2, Y + y);
              return line;
          };
    write(FlowText::getText(FlowText::HOUSING_SUMMARY_OTHER_FEES), TextField::LEFT, 6, CAPTION_SIZE, 0);
    write(dollars(_purchase.otherCosts()), TextField::LEFT, 23, SIZE, 0);
    write(FlowText::getText(FlowText::HOUSING_CASH_TO_PAY), TextField::RIGHT, 6, CAPTION_SIZE, 0);
    // Stays empty until write() fills it, which the constructor brings about through
    // splitDownPayment().
    _cashToPay = write("", TextField::RIGHT, 19, RESULT_SIZE, Constants::UI_FONT_COLOR);
}

void PaymentPlan::splitDownPayment(int cashPercentage)
{
    constexpr double SECONDS = 2;
    // The answer is kept until write() has run, which happens either way: the knob then stands at
    // the share the purchase holds, even if that isn't the one asked for.
    const bool isEnoughCash = _purchase.setDownPaymentCashPercentage(cashPercentage);
    write();
    if (!isEnoughCash)
        _blurb->replace(*_result, HousingText::getDescription(HousingText::MIN_CASH_PAYMENT), SECONDS);
}

void PaymentPlan::splitInstallment(int cashPercentage)
{
    _purchase.setInstallmentCashPercentage(cashPercentage);
    write();
}

// Call after every change to the purchase. Both splits are written whichever one moved.
void PaymentPlan::write()
{
    _downPayment->write(_purchase.downPaymentCashPercentage(), _purchase.downPaymentCash(), _purchase.downPaymentCpf());
    _installment->write(_purchase.installmentCashPercentage(), _purchase.installmentCash(), _purchase.installmentCpf());
    _cashToPay->setText(dollars(_purchase.cashToPay()));
}
