#pragma once
#include "wallet/WalletListComponent.h"

class Blurb;
class LifeStyleRow;
class RecurringExpense;
class Texture;
class ToggleButton;
class Wallet;

// What the player pays every month, and what is left of the pay. Much of it can
// be changed here, and paid by card.
class WalletLifeStyle : public WalletListComponent {
public:
    explicit WalletLifeStyle(Wallet& wallet);

    void update() override;
    void refresh() override;

private:
    void addRow(const RecurringExpense& expense, const Texture& plate);
    void writeCashflow();
    void choosePayment(const std::string& expenseId);

    Wallet& _wallet;
    std::shared_ptr<ToggleButton> _btnEdit;
    std::shared_ptr<Container> _cashflow;
    std::shared_ptr<Blurb> _note;
};
