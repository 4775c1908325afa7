#pragma once
#include "flows/SharedFlow.h"
#include "life/money/home/HomePurchase.h"

#include <set>

class LoanPanel;

// Buying a home, the largest thing most people ever buy: which one and on what
// loan, how it is done up, what it costs at once and every month, and what of it
// the player's CPF pays.
class HousingFlow : public SharedFlow {
public:
    explicit HousingFlow(bool isMoneyTools = false);

private:
    // In the order in which they come, unless `pageAfter` knows better.
    enum Page {
        INTRO,
        LOAN_INTRO,
        PICK_HOME,
        LOAN,
        RENOVATION,
        HOUSEHOLD_INTRO,
        HOUSEHOLD,
        COSTS_INTRO,
        COSTS,
        INTEREST_INTRO,
        PICK_RATE,
        FIXED_RATE,
        FLOATING_RATE,
        INSTALLMENT,
        PAYMENT_PLAN,
        SUMMARY,
        NEW_HOME,
        NEW_FLAT_INFO,
        NEW_FLAT_KEYS,
        SHARE
    };

    Prices prices() const { return isMoneyTools() ? Prices::BASE_YEAR : Prices::TODAY; }

    void buildPage(int page) override;
    void onNext() override;
    void onBack() override;
    int pageAfter(int page) const;

    void say(const char* text, const char* title = nullptr);
    void showHomes();
    void pick(int houseType);
    void addLoan();
    void explainLeastLoan();
    void writeLoan();
    void showLoan();
    void showRenovation();
    void showHousehold();
    void showCosts();
    void showRates();
    void showRate(const char* title, const char* type, const char* graph);
    void showInstallment();
    void showPaymentPlan();
    void showSummary();
    void showNewHome();

    void tellRule(const char* warning); // once
    bool isReady(); // to leave this page; says why if not
    bool hasLoan() const { return _purchase.loanAmount() > 0; }
    bool isNewFlat() const;
    void tellFriends();
    void buy(bool isShared);

    HomePurchase _purchase;
    std::shared_ptr<LoanPanel> _loan; // on the page of homes
    std::set<std::string> _rulesTold;
};
