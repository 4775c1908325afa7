// Prints a life: live --seed 5 --character saver --sex female --race malay
// Or lives many, and counts who met what: live --many 100
#include "life/Outside.h"
#include "life/story/GameEventParser.h"
#include "life/tables/SystemData.h"
#include "life/tables/TableCheck.h"
#include "tests/player/AutomaticPlayer.h"
#include "tests/player/Options.h"
#include "tests/player/Somebody.h"

#include <algorithm>
#include <iostream>
#include <map>
#include <sstream>

namespace {

int explain()
{
    std::cerr << "live [--seed NUMBER] [--character saver|spender|refuser|dice] [--sex male|female]\n"
                 "     [--race chinese|eurasian|malay|indian] [--years NUMBER]\n"
                 "live --many NUMBER\n";
    return 2;
}

// Every event that somebody gets to see, with no lives yet.
std::map<std::string, int> allEvents()
{
    std::map<std::string, int> events;
    std::istringstream table{Outside::instance().readTable("EventDetails")};
    for (std::string line; std::getline(table, line);) {
        const std::string id = line.substr(0, line.find('\t'));
        const GameEventDetails* event = GameEventParser::getBlock(id);
        if (event && !event->eventDatas.empty() && event->eventDatas.front().type != EventViewData::TYPE_FUNCTION)
            events[id] = 0;
    }
    return events;
}

// The rarest first.
int liveMany(int lives)
{
    std::map<std::string, int> events = allEvents();
    for (int number = 0; number < lives; ++number) {
        const Somebody somebody{number};
        std::set<std::string> met;
        AutomaticPlayer player{somebody.character, somebody.seed};
        player.whenEventEnded = [&](const std::string& event) { met.insert(event); };
        player.beginLife(somebody.gender, somebody.race);
        player.live();
        for (const std::string& event : met) {
            if (const auto known = events.find(event); known != events.end())
                ++known->second;
        }
        for (const std::string& fault : player.faults())
            std::cerr << somebody << ": " << fault << '\n';
    }
    std::vector<std::pair<int, std::string>> counted;
    for (const auto& [event, count] : events)
        counted.emplace_back(count, event);
    std::sort(counted.begin(), counted.end());
    for (const auto& [count, event] : counted)
        std::cout << count << '\t' << event << '\n';
    return 0;
}

}

int main(int count, char** words)
{
    const Options options{count, words};
    if (!options.isGood)
        return explain();
    Outside::instance().readTablesFrom(FERNWICK_SOURCE "/data/sysdata");
    SystemData::init();
    if (const std::string faults = TableCheck::message(); !faults.empty()) {
        std::cerr << faults;
        return 1;
    }
    if (options.many > 0)
        return liveMany(options.many);
    AutomaticPlayer player{options.character, options.seed, &std::cout};
    player.beginLife(options.gender, options.race);
    player.live(options.years);
    for (const std::string& fault : player.faults())
        std::cerr << fault << '\n';
}
