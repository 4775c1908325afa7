#pragma once
#include "events/pages/Flow.h"
#include "life/money/loans/TuitionLoan.h"

class FigureSlider;
class Scrubber;

// The loan for the years of study: how much it was, how fast to pay it back, and
// what the waiting costs. A loan that runs is changed on the page of the plan.
class TuitionFeeLoanFlow : public Flow {
public:
    explicit TuitionFeeLoanFlow(TuitionLoan::Occasion occasion = TuitionLoan::FIRST_TIME);

private:
    enum Page { ASK, AMOUNT, INTEREST_INFO, PLAN, FIRST_INTEREST, INTEREST_BY_YEAR, CONCLUDE };

    void buildPage(int page) override;
    void onNext() override;

    void askAmount();
    void showPlan();
    void addSliders();
    void addPrice();
    void writePlan();
    void showYears();
    void showInstallment();
    void sign();

    TuitionLoan _loan;
    const bool _isChange;
    std::shared_ptr<Scrubber> _amount;
    std::shared_ptr<TextField> _installment;

    // A part of what is paid in all: a caption with its figure, and a piece of the bar.
    struct Part {
        std::shared_ptr<TextField> figure;
        std::shared_ptr<Quad> piece;
    };
    Part addPart(const char* caption, double x, uint32_t color);
    Part _balance, _interest;
};
