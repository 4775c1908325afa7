#pragma once
#include "stage/Container.h"

class Blurb;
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
    void explain(const std::string& limit); // for a moment

private:
    std::shared_ptr<Scrubber> _slider;
    const DisplayObject* _knob;
    std::shared_ptr<TextField> _cash, _cpf;
    std::shared_ptr<Blurb> _blurb;
};
