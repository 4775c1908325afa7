#pragma once
#include "velos/PopupPersist.h"

class TabBar;
class WalletPage;

// Where the player sees what a life is worth. It belongs to a game, and reads the
// life anew whenever a tab is opened; meanwhile the clock stands still.
class Wallet : public PopupPersist {
public:
    enum { TAB_ACCOUNTS, TAB_HISTORY, TAB_LIFESTYLE, TAB_NET_WORTH };

    Wallet();

    Signal<> editorOpenedSignal, editorClosedSignal; // of a monthly expense: lessons wait for it

    void show() override; // always with the accounts
    void gotoTab(int tab);
    bool coversTopTray() const override { return true; }

    // Changes a monthly expense, over the wallet, which lies in the dark meanwhile.
    void openEditor(PopupPersist& editor, std::function<void()> whenClosed);

private:
    void onTabChange(Event& event);

    std::shared_ptr<TabBar> _tabs;
    std::shared_ptr<Container> _content;
    std::vector<std::shared_ptr<WalletPage>> _pages; // by their tabs
};
