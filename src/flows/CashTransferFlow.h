#pragma once
#include "events/pages/Flow.h"

class FigureSlider;

// The cash machine: moves money between savings and cash.
class CashTransferFlow : public Flow {
public:
    explicit CashTransferFlow(bool isWithdrawal = true);

private:
    enum Page { DEPOSIT, WITHDRAWAL };

    void buildPage(int page) override;
    void onNext() override;

    struct Side {
        const char* account;
        int balance;
    };
    void addSide(const char* caption, const Side& side, double x);
    void addSlider(int most);

    std::shared_ptr<FigureSlider> _slider;
};
