#pragma once
#include "life/Outside.h"
#include "life/story/EventViewData.h"
#include "life/story/NpcId.h"
#include "life/story/Story.h"
#include "tests/player/Answers.h"
#include "tests/player/Character.h"
#include "tests/player/Diary.h"
#include "tests/player/Flows.h"
#include "tests/player/Plans.h"

#include <deque>
#include <functional>
#include <optional>
#include <set>

class Pages;
class Thought;
struct PageHost;

// Somebody of simple character: what they answer, and what they do unasked. How
// the days pass, and who walks in, is up to the game that they live in: see
// AutomaticPlayer and TouchPlayer.
class Person : public Listener {
public:
    Person(const std::string& character, std::uint64_t seed, std::ostream* diary);
    virtual ~Person();

    // Is born anew; without it, the life that is there goes on.
    void beginLife(int gender, int race);
    void liveADay();
    void live(int years = 100); // or to the end
    bool isOver() const;

    std::function<void()> whenEpisodeEnded = [] {}; // and the next has begun
    std::function<void(const std::string& eventId)> whenEventEnded = [](const auto&) {};

    // What went wrong: questions without an answer, events without an end.
    const std::set<std::string>& faults() const { return _faults; }

protected:
    struct Birth {
        int gender, race;
        int month, day; // the first of both, as a Date counts: 0 and 1
    };
    virtual void startGame(const Birth& birth) = 0; // with the event that opens it
    virtual void passADay() = 0; // or live through an event
    virtual void think(std::size_t thought) = 0; // one of those on the player's mind
    virtual void closeEpisode() = 0; // and begin the next
    virtual void endAct() = 0;

    void addFault(const std::string& fault) { _faults.insert(fault); }
    void getStuck(const std::string& where); // there is no way on
    bool isStuck() const { return _isStuck; }
    void eventEnded(const std::string& eventId, bool isRandom);

    // What has no screen to answer on.
    void walk(const std::shared_ptr<const EventViewData>& event);
    void watchScenes(); // those that have begun meanwhile
    void request(const std::string& request); // of an event's pages: one of MiscEvents

    Answers newAnswers(Answers::Hand hand = Answers::giveAtOnce);
    void beginPage(); // of the diary
    void meet(const Outside::Scene& scene); // those who speak in it
    std::string speaker(const EventPage& page, const EventViewData& event) const;

    Diary& diary() { return _diary; }
    Character& character() { return *_character; }
    Plans& plans() { return _plans; }

private:
    void playWithin(const std::string& eventId, int data);
    void play(const Outside::Scene& scene);
    void endFirstAct();
    void beginSecondAct();
    void writeEnd();
    void endEpisode();
    void writeReview();
    void followThoughts();
    std::optional<std::size_t> findAmbition(const std::vector<Thought>& thoughts) const;
    void followPlans();

    PageHost host();
    void answer(Pages& pages, Answers& answers);

    const std::uint64_t _seed;
    const std::unique_ptr<Character> _character;
    Diary _diary;
    std::function<void(const Outside::Scene&)> _sceneBefore;
    Flows _flows;
    Plans _plans;
    std::deque<Outside::Scene> _scenes; // wait until the player has finished their sentence
    std::string _company = "Friends"; // those who speak without having walked in
    int _messenger = NpcId::ID_NON; // whom a scene sends, whoever its event says
    int _chapter = -1, _act = 1; // of the diary
    int _ideas = 0;
    bool _isOwnIdea = false; // what the present event is about
    int _monthPlanned = -1;
    bool _isEpisodeOver = false;
    bool _isActOver = false;
    bool _isBankrupt = false;
    bool _isStuck = false;
    std::set<std::string> _faults;
};
