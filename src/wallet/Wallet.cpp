/*
 * Holds four pages behind a bar of tabs and shows one at a time, and runs whatever is opened from
 * them. Changing the tab calls update() on the new page, while refresh() is for a page that stays
 * and whose numbers may have changed. Popups either open over the wallet, which refreshes when
 * they close, or replace it through leaveFor(), after which it comes back on the same tab. _visit
 * remembers the event it was left for.
 */
#include "wallet/Wallet.h"

#include "app/MenuConfirmPopup.h"
#include "base/Constants.h"
#include "events/pages/EventPopup.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/TabBar.h"
#include "velos/VeloEvent.h"
#include "velos/WalletConstants.h"
#include "wallet/WalletAccounts.h"
#include "wallet/WalletHistory.h"
#include "wallet/WalletLifeStyle.h"
#include "wallet/WalletNetWorth.h"
#include "wallet/WalletTab.h"

#include <utility>

Wallet::Wallet()
    : _question(std::make_shared<MenuConfirmPopup>(MenuConfirmPopup::TYPE_YES_NO))
{
    constexpr uint32_t STRIP_COLOR = 0x33120A;
    const auto frame = ScaledSprites::getSprite(ScaledSprites::WALLET_FRAME);
    const double strip = Stage::HEIGHT - frame->height();
    addChild(std::make_shared<Quad>(Stage::WIDTH, strip + 10, STRIP_COLOR)); // and behind the frame's round corners
    addChild(frame)->setY(strip);
    _content = addChild(std::make_shared<Container>());
    _content->setY(Constants::WALLET_TOP_YPOS);

    // In the order of the TAB_ values and of the labels below, since the index of a tab picks its
    // page. They are made before the listener is added, so a change of tab finds them.
    _pages = {std::make_shared<WalletAccounts>(*this), std::make_shared<WalletHistory>(),
        std::make_shared<WalletLifeStyle>(*this), std::make_shared<WalletNetWorth>()};

    AssetManager& assets = AssetManager::instance();
    _tabs = addChild(std::make_shared<TabBar>(assets.getTexture(Textures::WALLET_TAB_SHADOW),
        assets.getTexture(Textures::WALLET_TAB), Fonts::POETSEN, 17, WalletConstants::TAB_FONT_COLOR));
    _tabs->setTabClass<WalletTab>();
    _tabs->setTabSpacing(5);
    _tabs->addTabs({"Accounts", "History", "Lifestyle", "Net Worth"});
    constexpr double OVERLAP = 7; // over the edge of the frame: the selected tab opens onto its paper
    // Puts the lower edge of the tabs 7 below the upper edge of the frame.
    _tabs->setY(strip + OVERLAP - _tabs->height());
    _tabs->addEventListener(VeloEvent::CHANGE, this, &Wallet::onTabChange);

    constexpr double RIGHT = 10, TOP = 7;
    const auto close = addChild(makeButton(Textures::WALLET_CLOSE, this, &Wallet::hide));
    close->setPosition(Stage::WIDTH - RIGHT - close->width(), TOP);
}

void Wallet::show()
{
    PopupPersist::show();
    gotoTab(TAB_ACCOUNTS);
}

// The tab is left alone, and the page gets refresh() instead of update(), so that it can keep its
// state, such as lines that are open.
void Wallet::showAgain()
{
    PopupPersist::show();
    refresh();
}

void Wallet::gotoTab(int tab)
{
    _tabs->selectTab(tab);
}

void Wallet::onTabChange(Event& event)
{
    // The old page is only taken off the screen; _pages keeps it for the next time.
    _content->removeChildren();
    const auto& page = _pages[std::size_t(*event.data<int>())];
    page->update();
    _content->addChild(page);
}

// The shade is added before the popup shows, and the listener before that too, so that even a
// popup that closes at once takes its shade along. On closing, the page is refreshed before
// editorClosedSignal, so listeners find the new numbers.
void Wallet::open(PopupPersist& popup)
{
    constexpr double DARKNESS = 0.5;
    const auto shade = addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0));
    shade->setAlpha(DARKNESS);
    popup.closedSignal().addOnce(this, [this, shade] {
        shade->removeFromParent();
        refresh();
        editorClosedSignal.dispatch();
    });
    editorOpenedSignal.dispatch();
    popup.show();
}

void Wallet::open(const std::shared_ptr<const EventViewData>& page)
{
    open(*std::make_shared<EventPopup>(page));
}

// One popup serves all questions, each replacing the text and the callback of the last. whenSure
// runs before refresh(), so the page shows its outcome.
void Wallet::ask(const std::string& question, std::function<void()> whenSure)
{
    _question->setData(question, whileAlive(this, [this, whenSure = std::move(whenSure)] {
        whenSure();
        refresh();
    }));
}

// The event is queued and remembered here; the way back is comeBackFrom(), which has to be called
// with the same id when the event is over.
void Wallet::leaveFor(const std::string& eventId)
{
    life().gameTimeline().addNextEvent(eventId);
    _visit = eventId;
    hide();
}

// Needs no _visit, because the popup itself tells when it is closed.
void Wallet::leaveFor(const std::shared_ptr<const EventViewData>& page)
{
    hide();
    const auto popup = std::make_shared<EventPopup>(page);
    popup->closedSignal().addOnce(this, &Wallet::showAgain);
    popup->show();
}

void Wallet::comeBackFrom(const std::string& eventId)
{
    // The exchange clears _visit whichever event is reported, so one departure brings the wallet
    // back at most once.
    if (std::exchange(_visit, {}) == eventId)
        showAgain();
}

void Wallet::refresh()
{
    _pages[std::size_t(_tabs->selectedIndex())]->refresh();
}
