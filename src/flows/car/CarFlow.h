#pragma once
#include "flows/SharedFlow.h"
#include "life/money/car/CarPurchase.h"

#include <array>

class LoanPanel;
class PickToggle;

// Buying a car: which one, how much of it on credit, and what it really costs.
class CarFlow : public SharedFlow {
public:
    explicit CarFlow(bool isMoneyTools = false);

private:
    enum Page { PICK_CAR, COSTS, INTEREST_INTRO, SAVE_TIME_INFO, INTEREST_CONCLUDE, CONCLUDE, SHARE };

    void buildPage(int page) override;
    void onNext() override;
    void onBack() override;

    void showCars();
    void pick(int carType);
    void showLoan();
    void writeLoan();
    void showCosts();
    void showInterest();
    void showInstallment();
    void showNewCar();

    bool isReady(); // to leave the first page; says why if not
    bool hasLoan() const { return _purchase.loanAmount() > 0; }
    void tellFriends();
    void buy(bool isShared);

    CarPurchase _purchase;
    std::array<std::shared_ptr<PickToggle>, 4> _cars;
    std::shared_ptr<DisplayObject> _hint; // until a car is picked
    std::shared_ptr<LoanPanel> _loan;
    std::shared_ptr<VeloButton> _btnOk;
    bool _isDebtServicingInfoShown = false;
};
