#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Cpf.h"
#include "life/money/tax/IncomeTax.h"
#include "life/money/tax/TaxBill.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/questions/Questions.h"
#include "life/story/Textures.h"
#include "life/words/ExpenseTitle.h"

namespace {

class TaxRelief : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _cost = life().incomeTax().getReliefAmount(type());
        say(type());
    }
};

// Last year's tax, at once or, for those who can't, over twelve months.
class TaxNotice : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        enum Words { PAID, INSTALLMENTS, NOTHING_TO_PAY };
        const bool isAffordable = life().account().cashSavings() >= _bill.amount();
        _cost = isAffordable ? _bill.amount() : _bill.installment();
        say(_cost == 0 ? NOTHING_TO_PAY : isAffordable ? PAID : INSTALLMENTS);
    }

    void onOk() override
    {
        if (!_bill.pay().empty())
            _bill.payInInstallments();
        move(1);
    }

    const TaxBill _bill;
};

class RegularSavings : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        constexpr int STEP = 50, USUAL = 300;
        _look.knob = Textures::SCRUBBER_CIRCLE_SAVINGS;
        const bool isOpenedFromWallet = type() > 0;
        _hasBackButton = true;
        say();
        const int pay = Cpf::getSalaryAfterCpf(life().career().salary(), life().player().age());
        const int current = life().account().regularSavings();
        setBudget({0, pay, pay, pay, STEP, current ? current : USUAL});
        if (!isOpenedFromWallet)
            _host.showAdvice("First Paycheque");
    }

    void onOk() override
    {
        life().account().setRegularSavings(chosen());
        move(1);
    }
};

class Donation : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        const int most = inflated(100);
        _look.knob = Textures::SCRUBBER_CIRCLE_DONATION;
        say();
        setBudget({0, most, most, most, 1, inflated(10)});
    }

    void onOk() override
    {
        if (chosen() == 0)
            return move(3);
        const int amount = chosen();
        pay({today(), ExpenseTitle::getTitle(ExpenseTitle::DONATION), amount}, [this, amount] {
            life().incomeTax().addRecord({today(), IncomeTax::DONATION_CHARITY, amount});
            move(1);
        });
    }
};

}

QuestionMakers savingsPages()
{
    return {
        {"DonationDialog", {Question::AMOUNT, makeQuestion<Donation>}},
        {"IncomeTaxAutoPaymentDialog", {Question::OK, makeQuestion<TaxNotice>}},
        {"IncomeTaxReliefDialog", {Question::OK, makeQuestion<TaxRelief>}},
        {"SetRegularSavingsAmountDialog", {Question::AMOUNT, makeQuestion<RegularSavings>}},
    };
}
