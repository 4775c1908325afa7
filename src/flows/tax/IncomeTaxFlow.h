#pragma once
#include "events/pages/Flow.h"
#include "life/money/tax/TaxBill.h"

// The first tax bills of a life, worked out by hand: what was earned, less what is
// free of tax, and what that leaves to pay.
class IncomeTaxFlow : public Flow {
public:
    IncomeTaxFlow();

private:
    enum Page { SUMMARY, INCOME, RELIEFS, PAYMENT };

    void buildPage(int page) override;
    void onNext() override;

    void showSummary();
    void showPayment();
    void addWaysToPay();

    // A line of the sum, in the taxman's word and in plain ones. Some have a form
    // behind them that tells what they are made of.
    struct Step {
        const char *name, *meaning;
        int amount;
        std::optional<Page> form{};
    };
    void addSum(const std::vector<Step>& steps); // the last one is the result
    std::shared_ptr<DisplayObject> makeName(const Step& step);

    // The forms behind them, in the taxman's order.
    void showIncome();
    void showReliefs();
    void addSection(const char* title, const std::vector<const char*>& lines, double x, double y, double width);

    const TaxBill _bill;
};
