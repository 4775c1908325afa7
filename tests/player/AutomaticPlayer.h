#pragma once
#include "tests/player/Person.h"

// Lives a whole life without a screen, a day at a time.
class AutomaticPlayer : public Person {
public:
    AutomaticPlayer(const std::string& character, std::uint64_t seed, std::ostream* diary = nullptr);

private:
    void startGame(const Birth& birth) override;
    void passADay() override;
    void think(std::size_t thought) override;
    void closeEpisode() override;
    void endAct() override;

    void play(const std::string& eventId, bool isRandom = false, int data = 0);
    void visit(const std::shared_ptr<const EventViewData>& event);

    struct Event {
        std::string id;
        bool isRandom;
        int data;
    };

    Story _story;
    std::optional<Event> _next;
};
