/*
 * Lists one row for each type of account and keeps the list in order while rows open and close. A
 * row reports a change of its height; the list is then arranged again and, if needed, scrolled to
 * show what has opened.
 */
#include "wallet/WalletAccounts.h"

#include "base/Constants.h"
#include "velos/List.h"
#include "wallet/WalletAccountsRow.h"

WalletAccounts::WalletAccounts(Wallet& wallet)
    : _list(_table->addChild(std::make_shared<List>()))
{
    _list->setX(Constants::WALLET_PADDING);
    for (int type = 0; type < AccountEntry::TYPE_TOTAL; ++type) {
        const auto row = std::make_shared<WalletAccountsRow>(AccountEntry::Type(type), wallet, _scrolling);
        row->addEventListener(Event::CHANGE, this, [this, &row = *row] {
            // First the new places, then the scrolling, which is reckoned from them.
            _list->rearrange();
            showWhole(row);
        });
        _list->addRow(row);
        _rows.push_back(row);
    }
    _list->init();
}

void WalletAccounts::update()
{
    for (const auto& row : _rows)
        row->close();
    refresh();
    scrollToTop();
}

// What opens below the window comes up, but not beyond its own first line.
void WalletAccounts::showWhole(const WalletAccountsRow& row)
{
    // With a window of 300, the table at -20 and a row at 200 that is 180 high, 60 are hidden and
    // the table goes to -80. If the row were 350 high, 230 would be hidden, but -250 is held back
    // at -200, where its first line is at the top.
    const double hidden = _table->y() + row.y() + row.getCurrentHeight() - _window->clipRect()->height;
    if (hidden > 0)
        _scrolling.scrollTo(std::max(_table->y() - hidden, -row.y()));
    else
        _scrolling.scroll();
}

void WalletAccounts::refresh()
{
    _list->update();
    // Rows may have changed their height or vanished, so they are placed before the scrolling is
    // set up again.
    _list->rearrange();
    initScrollHandler();
}
