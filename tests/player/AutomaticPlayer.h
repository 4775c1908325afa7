#pragma once
#include "life/Outside.h"
#include "life/story/EventViewData.h"
#include "life/story/Story.h"
#include "tests/player/Answers.h"
#include "tests/player/Character.h"
#include "tests/player/Diary.h"
#include "tests/player/Flows.h"
#include "tests/player/Plans.h"

#include <functional>
#include <optional>
#include <set>

class Pages;
class Thought;
struct PageHost;

// Lives a whole life without a screen, a day at a time, and answers like
// somebody of simple character.
class AutomaticPlayer : public Listener {
public:
    AutomaticPlayer(const std::string& character, std::uint64_t seed, std::ostream* diary = nullptr);
    ~AutomaticPlayer();

    // Is born anew; without it, the life that is there goes on.
    void beginLife(int gender, int race);
    void liveADay();
    void live(int years = 100); // or to the end
    bool isOver() const { return _isBankrupt || _isToldToTheEnd; }

    std::function<void()> whenEpisodeEnded = [] {}; // and the next has begun
    std::function<void(const std::string& eventId)> whenEventEnded = [](const auto&) {};

    // What went wrong: questions without an answer, events without an end.
    const std::set<std::string>& faults() const { return _faults; }

private:
    void play(const std::string& eventId, bool isRandom, int data);
    void visit(const std::shared_ptr<const EventViewData>& event);
    void walk(const std::shared_ptr<const EventViewData>& event);
    void playWithin(const std::string& eventId, int data);
    void playScene(const Outside::Scene& scene);
    void endFirstAct();
    void beginSecondAct();
    void endSecondAct();
    void endEpisode();
    void writeReview(const Story::Review& review);
    void followThoughts();
    std::optional<std::size_t> findAmbition(const std::vector<Thought>& thoughts) const;
    void followPlans();

    PageHost host();
    void answer(Pages& pages, Answers& answers);
    std::string speaker(const EventPage& page, const EventViewData& event) const;

    struct Event {
        std::string id;
        bool isRandom;
        int data;
    };

    const std::uint64_t _seed;
    const std::unique_ptr<Character> _character;
    Diary _diary;
    std::function<void(const Outside::Scene&)> _sceneBefore;
    Flows _flows;
    Plans _plans;
    Story _story;
    std::optional<Event> _next;
    std::string _company = "Friends"; // those who speak without having walked in
    int _ideas = 0;
    bool _isOwnIdea = false; // what the present event is about
    int _monthPlanned = -1;
    bool _isEpisodeOver = false;
    bool _isActOver = false;
    bool _isBankrupt = false;
    bool _isToldToTheEnd = false;
    std::set<std::string> _faults;
};
