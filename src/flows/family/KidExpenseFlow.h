#pragma once
#include "events/pages/Flow.h"
#include "life/person/KidDecisions.h"

#include <variant>

class ScrubberCustom;

// What the player spends on a child: once, before and at its birth, or every month
// from then on. One page, with three ways to do it from plain to lavish.
class KidExpenseFlow : public Flow {
public:
    explicit KidExpenseFlow(KidDecisions::Preparation preparation);
    KidExpenseFlow(KidDecisions::Upkeep upkeep, int kidIndex);

private:
    void buildPage(int page) override;
    void onNext() override;
    void addSlider(const Budget& budget);
    void write();

    void buy(KidDecisions::Preparation preparation);
    void settle(KidDecisions::Upkeep upkeep);
    void pay(KidDecisions::Preparation preparation, bool isPregnancyShared);
    void seeTheChild();

    const std::variant<KidDecisions::Preparation, KidDecisions::Upkeep> _what;
    const int _kid = 0;
    std::shared_ptr<ScrubberCustom> _slider;
    std::shared_ptr<TextField> _style, _amount, _description;
    bool _isDone = false;
};
