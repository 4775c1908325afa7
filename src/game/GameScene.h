#pragma once
#include "app/Scene.h"
#include "life/story/Story.h"

class EpisodeEnds;
class EventPopup;
class GameGui;
class GameView;
class LifeCardsUI;
class PauseMenu;
class ThoughtsMenu;
class TutorialFlow;
class Theatre;
class Wallet;

// Where a life is played. Once a frame the clock goes on, as long as nothing is
// open; when it announces an event, somebody walks in, has their say, and walks
// off again. What the life says and does then is decided by Story.
class GameScene : public Scene {
public:
    GameScene();
    ~GameScene() override;

    void init() override;
    void deinit() override;
    void onDeactivate() override;

    // Somebody comes by, whom the calendar announced or who comes unasked.
    void visit(const std::string& eventId, bool isRandom = false, int data = 0);
    void playLifeCard(const std::string& id); // a big decision
    void beginChapter(); // everybody looks older in it
    void openWallet();
    void openWalletAt(int tab);

    LifeCardsUI& lifeCards() const { return *_lifeCards; }
    Wallet& wallet() const { return *_wallet; }
    GameView& view() const { return *_view; }
    GameGui& gui() const { return *_gui; }

private:
    enum State { NORMAL, EVENT };

    void onEnterFrame(Event& event);
    void makeRoomForWords(double seconds);
    void receive(const std::shared_ptr<const EventViewData>& event, bool isRandom);
    void onVisitorArrived();
    void onEventClosed();
    void onVisitorLeft();
    void saveVisit();
    void onRequest(const std::string& request); // of the event's pages: one of MiscEvents
    void onPause();
    void openLifeCards();
    void openThoughts();
    void teachThoughts();
    void teachToTap(EventPopup& popup);
    void warnOfBankruptcy();

    void listenToLife();

    State _state = NORMAL;
    bool _isToBeSaved = false; // a visit or a decision, as soon as it is over
    bool _isToBeWarned = false; // of bankruptcy
    Story _story;
    std::shared_ptr<GameView> _view;
    std::shared_ptr<GameGui> _gui;
    std::shared_ptr<EventPopup> _popup; // of the event that is being visited
    std::shared_ptr<PauseMenu> _pauseMenu;
    std::shared_ptr<LifeCardsUI> _lifeCards;
    std::shared_ptr<ThoughtsMenu> _thoughts;
    std::shared_ptr<Wallet> _wallet;
    std::unique_ptr<EpisodeEnds> _episodeEnds;
    std::shared_ptr<TutorialFlow> _thoughtsLesson; // while the player learns to tap themselves
    std::unique_ptr<Theatre> _theatre;
};
