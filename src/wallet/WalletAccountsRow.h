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
    WalletAccountsRow(AccountEntry::Type type, const BaseScroller& scrolling);

    void update() override; // from the life, and closed

private:
    void handleTouch() override;
    void arrange();
    void addPart(const AccountEntry::Part& part, double y);

    const AccountEntry::Type _type;
    const BaseScroller& _scrolling;
    const uint32_t _color;
    std::shared_ptr<RoundedQuad> _plate;
    std::shared_ptr<TextField> _title, _amount;
    std::shared_ptr<DisplayObject> _arrow;
    std::shared_ptr<Container> _parts;
};
