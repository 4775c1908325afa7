#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"
#include "life/money/HistoryRecord.h"

#include <string>
#include <vector>

class Expense;

// One credit card: what was charged to it, what is owed, and what it costs to
// pay late.
class CreditCard : public ILoadable {
public:
    static constexpr int ID_DAYLINE = 0;
    static constexpr int ID_GREENLEAF = 1;
    static constexpr int ID_SKYWARD = 2;
    static constexpr const char* ERR_INCOME_REQUIREMENT_NOT_MET = "income_requirement_not_met";

    static Date APPLICATION_AVAILABLE_DATE();
    static bool isAvailable(); // by now

    // The terms of a card, by its id.
    static std::string getName(int id);
    static int getAnnualIncomeRequirement(int id);
    static double getAnnualFee(int id);
    static int getAnnualFeeWaiver(int id); // months
    static int getCreditLimit(int id);
    static int getMinRepayment(int id, int balance);
    static int getLatePaymentCharge(int id, int balance);
    // The same for whoever has paid that much of it: nothing, from the minimum on.
    static int getLatePaymentCharge(int id, int balance, int paid);
    static int getInterest(int id, int balance); // for a month
    static int getDiscount(int id, const std::string& category); // percent
    static std::string getTextureName(int id);
    static std::string getTextBenefits(int id);
    static std::string getTextDetails(int id);
    static std::string getTextFeedback(int id);

    explicit CreditCard(int id);

    std::string apply(); // empty when the card is granted, else the reason why not
    void cancel();
    // Charges the expense less the card's discount; a refusal leaves all as it was.
    bool useCard(const Expense& expense, bool force = false);
    void payBill(int amount);
    bool endMonth(bool skip = false); // true when the player has been sent a bill
    void afterPayment(); // closes the billing month: late charge, interest, new statement
    int getMinPaymentDue() const;

    bool isWaiverAllowed() const { return _nextAnnualFee == 1; }
    bool askForWaiver();

    int id() const { return _id; }
    bool isActive() const { return _isActive; }
    int outstanding() const { return _outstanding; }
    int prevOutstanding() const { return _prevOutstanding; }
    // The open statement, whatever month is asked for.
    const std::vector<HistoryRecord>& getExpensesForMonth(int year, int month) const;

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void checkAnnualFee();
    void checkPenalty();
    void checkInterest();
    std::string whenFeeIsDue() const;

    const int _id;
    int _nextAnnualFee = 0; // month ends until it is due
    bool _isActive = false;
    int _outstanding = 0;
    int _paidCurrentMonth = 0;
    int _prevOutstanding = 0;
    std::vector<bool> _isFirstTimer
        = std::vector<bool>(ID_SKYWARD + 1, true); // by card: whose first fees are still waived for whoever takes it
    std::vector<HistoryRecord> _charges;
};
