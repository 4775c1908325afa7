#pragma once
#include "stage/Container.h"

class Scrubber;
class TextField;

// How much of a payment comes from the purse, and how much from the CPF account:
// a bar in two colours, and a knob between them.
class PaymentSplit : public Container {
public:
    PaymentSplit(const std::string& payment, int amount, int cashPercentage, double width);

    Signal<int> changedSignal; // percent in cash

    void write(int cashPercentage, int cash, int cpf);
    void setEnabled(bool enabled);

private:
    std::shared_ptr<Scrubber> _slider;
    std::shared_ptr<TextField> _cash, _cpf;
};
