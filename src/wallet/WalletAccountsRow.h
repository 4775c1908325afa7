#pragma once
#include "velos/ListRow.h"
#include "wallet/AccountEntry.h"

class BaseScroller;
class RoundedQuad;
class TextField;

// One line of the accounts: a tap opens it and shows what it is made of. Sends
// "change" when it has another height.
class WalletAccountsRow : public ListRow {
public:
    // A finger that scrolled the list opens nothing.
    WalletAccountsRow(AccountEntry::Type type, Wallet& wallet, const BaseScroller& scrolling);

    void update() override; // from the life
    void close() { _state = STATE_NORMAL; } // seen after the next update

private:
    void handleTouch() override;
    void arrange();
    void addParts();
    void addPart(const AccountEntry::Part& part);
    double addAction(const AccountEntry::Action& action, double end); // returns where it begins
    void addStrip(const std::shared_ptr<Container>& strip);

    const AccountEntry::Type _type;
    Wallet& _wallet;
    const BaseScroller& _scrolling;
    const uint32_t _color;
    std::shared_ptr<RoundedQuad> _plate;
    std::shared_ptr<TextField> _title, _amount;
    std::shared_ptr<DisplayObject> _arrow;
    std::shared_ptr<Container> _parts;
    double _partsEnd = 0;
};
