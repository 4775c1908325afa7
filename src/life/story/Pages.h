#pragma once
#include "base/Signal.h"
#include "life/questions/PageHost.h"
#include "life/questions/PageNotes.h"
#include "life/story/EventViewData.h"

class Question;

// Walks through the pages of an event: on, back, and over the branches that the
// player did not take. What needs no player is done in passing.
class Pages : public Listener {
public:
    Pages(std::shared_ptr<const EventViewData> event, PageHost host);
    ~Pages();

    // Begins with the first page that waits for the player.
    void start() { goTo(0); }
    Signal<> pageSignal; // another page or question waits, or the event is over

    const EventViewData& event() const { return *_event; }
    bool isOver() const { return _isOver; }
    int currentPage() const { return _currentPage; }
    const EventPage& page() const { return _event->pages()[std::size_t(_currentPage)]; }

    // What the player is asked; none on any other page.
    const std::shared_ptr<Question>& question() const { return _question; }
    const std::shared_ptr<PageNotes>& notes() const { return _notes; }

    void next() { move(1); }
    void previous() { move(-1); }
    void move(int pages);
    void goTo(int page); // one that does not exist ends the event

    // Lives through an event that nobody watches: every question gets the
    // answer that costs least. False when no answer leads to its end.
    static bool playThrough(const std::string& eventId, int data = 0);
    static bool playThrough(const std::shared_ptr<const EventViewData>& event);

private:
    bool passOver();
    std::shared_ptr<Question> ask() const;

    std::shared_ptr<const EventViewData> _event;
    PageHost _host;
    std::shared_ptr<PageNotes> _notes;
    std::shared_ptr<Question> _question;
    int _currentPage = -1;
    int _askedBefore = 0; // the page whose answer led here
    bool _isOver = false;
    bool _isPassing = false;
};
