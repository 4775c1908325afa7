#pragma once
#include "base/Signal.h"
#include "life/person/Attributes.h"
#include "life/story/EventViewData.h"

#include <array>
#include <memory>
#include <string>

// What a life answers while it is played, whoever plays it: a boss who promised
// more money comes by to say so, an evening with friends leaves time to think,
// an episode is closed. It listens for as long as it lives.
class Story : public Listener {
public:
    Story();

    // What the player has to know at once, in words. Some of it can be mended
    // among the monthly expenses.
    Signal<const std::string& /*warning*/, bool /*isAboutExpenses*/> warningSignal;

    // How a game opens: a new player is greeted, one who comes back is welcomed.
    static std::string openingEvent();
    static bool isToCome(const std::string& eventId); // on a day that is known already

    // An event comes to visit. None for an event without pages: it is over at once.
    std::shared_ptr<const EventViewData> beginEvent(const std::string& id, bool isRandom = false, int data = 0);
    // Something on the player's mind is done; a wish is off the list with it.
    std::shared_ptr<const EventViewData> beginThought(const std::string& id, bool isDefault, int data);
    void keepAsThought(); // asked by the event's own pages
    void endEvent(); // the last page was seen: the calendar goes on
    void visitorLeft(); // and now there is time to think
    const std::string& currentEventId() const { return _eventId; }
    static bool isFirstTimeToThink(); // and nothing has been thought of yet

    // The big decisions that begin with an event; the others are conversations
    // of their own. Answers with a warning, or with nothing.
    static std::string playLifeCard(const std::string& id);

    // The end of an episode: what it brought is shown, then the next begins.
    struct Review {
        int income;
        int expense;
        std::array<int, Attributes::COUNT> changes;
        bool isEndOfChapter;
    };
    static Review review(); // of the present one
    static Review endEpisode();
    static void closeReview();
    static std::string closingEventOfChapter(); // once the new chapter has begun

private:
    void onUsedSavings(int amount);
    void onCashflowWarning(int type);
    void onPromoted(bool isEarly);
    void onSalary80k();
    void onFirstCreditCard();

    std::string _eventId;
    bool _isRandom = false;
    bool _givesTime = false;
    bool _isKept = false;
    bool _isCardExplained = true;
};
