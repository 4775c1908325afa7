#pragma once
#include "velos/PopupPersist.h"

class EventViewData;
class MenuConfirmPopup;
class TabBar;
class WalletPage;

// Where the player sees what a life is worth. It belongs to a game, and reads the
// life anew whenever a tab is opened; meanwhile the clock stands still.
class Wallet : public PopupPersist {
public:
    enum { TAB_ACCOUNTS, TAB_HISTORY, TAB_LIFESTYLE, TAB_NET_WORTH };

    Wallet();

    Signal<> editorOpenedSignal, editorClosedSignal; // of what opens over it: lessons wait for it

    void show() override; // always with the accounts
    void showAgain(); // where the player has left it
    void gotoTab(int tab);
    bool coversTopTray() const override { return true; }

    // Over the wallet, which lies in the dark until that is closed, and then shows
    // what has changed.
    void open(PopupPersist& popup);
    void open(const std::shared_ptr<const EventViewData>& page);
    void ask(const std::string& question, std::function<void()> whenSure);
    // Somebody has to come by for that: the wallet is closed until they have gone.
    void leaveFor(const std::string& eventId);
    void leaveFor(const std::shared_ptr<const EventViewData>& page);
    void comeBackFrom(const std::string& eventId); // if it was left for that

private:
    void refresh();
    void onTabChange(Event& event);

    std::shared_ptr<TabBar> _tabs;
    std::shared_ptr<Container> _content;
    std::vector<std::shared_ptr<WalletPage>> _pages; // by their tabs
    std::shared_ptr<MenuConfirmPopup> _question;
    std::string _visit; // that it was left for
};
