#pragma once
#include "flows/SharedFlow.h"

// Having a child, a step at a time: the wish, the test a month later, the birth,
// and telling friends. The events of the pregnancy name the step.
class KidFlow : public SharedFlow {
public:
    enum Step { ATTEMPT, TEST, LABOUR, DELIVERY, SHARE_PREGNANCY, SHARE_BIRTH };

    explicit KidFlow(int step);

private:
    void buildPage(int step) override;
    void onNext() override;
    void onBack() override;

    void say(const std::string& text);
    void celebrate();
};
