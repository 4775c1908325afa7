#pragma once
#include "stage/Container.h"

class Blurb;
class HomePurchase;
class PaymentSplit;
class RoundedQuad;
class TextField;

// What the player pays for a home in cash, and what their CPF pays: of the down
// payment, and of every installment.
class PaymentPlan : public Container {
public:
    explicit PaymentPlan(HomePurchase& purchase);

private:
    void addResult();
    void splitDownPayment(int cashPercentage);
    void splitInstallment(int cashPercentage);
    void write();

    HomePurchase& _purchase;
    std::shared_ptr<PaymentSplit> _downPayment, _installment;
    std::shared_ptr<RoundedQuad> _result;
    std::shared_ptr<TextField> _cashToPay;
    std::shared_ptr<Blurb> _blurb;
};
