#include "online/ParseAnalytics.h"

#include "base/Constants.h"
#include "base/LocalRecords.h"
#include "base/Timer.h"
#include "life/save/ReadTree.h"
#include "life/save/SaveManager.h"
#include "online/ConnectionUtil.h"
#include "online/Parse.h"

#include <ctime>

namespace {

constexpr const char* RECORD = "Parse"; // beside the player's session

constexpr const char* OS = "OS";
constexpr const char* LAST_EXIT = "lastExit";
constexpr const char* RETURN_VISITS = "returnVisits";
constexpr const char* PLAY_STATS = "playStats";
constexpr const char* LOCATION = "location";
constexpr const char* ACT_1_COMPLETED_COUNT = "act1CompletedCount";
constexpr const char* ACT_2_COMPLETED_COUNT = "act2CompletedCount";
constexpr const char* PLAYS_COUNT = "playsCount";
constexpr const char* COUNTS[] = {ACT_1_COMPLETED_COUNT, ACT_2_COMPLETED_COUNT, PLAYS_COUNT};
constexpr const char* COUNTED_FOR = "countedFor"; // whose lives and acts the device has counted

constexpr const char* FLOWS[] = {ParseAnalytics::FLOW_TUITION_FEE, ParseAnalytics::FLOW_CREDIT_CARD,
    ParseAnalytics::FLOW_MARRIAGE, ParseAnalytics::FLOW_HOUSE, ParseAnalytics::FLOW_CAR,
    ParseAnalytics::FLOW_INTEGRATED_SHIELD, ParseAnalytics::FLOW_CRITICAL_ILLNESS, ParseAnalytics::FLOW_LIFE_INSURANCE,
    ParseAnalytics::FLOW_OTHER_INSURANCE, ParseAnalytics::FLOW_BUY_SELL_STOCKS,
    ParseAnalytics::FLOW_INVESTMENT_PRODUCTS};
constexpr const char* SHARES[]
    = {ParseAnalytics::FB_MARRIAGE, ParseAnalytics::FB_PREGNANT, ParseAnalytics::FB_CHILD_BIRTH, ParseAnalytics::FB_CAR,
        ParseAnalytics::FB_HOUSE, ParseAnalytics::FB_FIND_NEW_JOB, ParseAnalytics::FB_SCREENSHOT};

// What is to be sent leaves together, a moment after the first of it.
class Batch : public Listener {
public:
    void add(const std::string& field, const Tree& value)
    {
        _fields[field] = value;
        if (_timer.isPlaying())
            return;
        _timer.reset(0.05);
        _timer.setOnComplete([this] { send(); });
        _timer.start();
    }

    void send()
    {
        _timer.stop();
        if (!Parse::isConnected())
            ConnectionUtil::connectedSignal().addOnce(this, &Batch::send);
        else if (!_fields.empty())
            Parse::updateUser(std::exchange(_fields, Tree::object()));
    }

    void forget()
    {
        _timer.stop();
        _fields = Tree::object();
    }

private:
    Tree _fields = Tree::object();
    Timer _timer;
};

Batch& batch()
{
    static auto& batch = *new Batch;
    return batch;
}

constexpr const char* CLOCK = "%Y/%m/%d %H:%M"; // local time

void stampExit()
{
    const std::time_t now = std::time(nullptr);
    std::tm parts{};
    char text[32] = "";
    std::strftime(text, sizeof text, CLOCK, localtime_r(&now, &parts));
    remember(RECORD, LAST_EXIT, text);
    batch().add(LAST_EXIT, text);
}

bool isVisitOver(const std::string& lastExit)
{
    constexpr double BREAK = 2 * 60 * 60;
    std::tm parts{};
    parts.tm_isdst = -1;
    return strptime(lastExit.c_str(), CLOCK, &parts) && std::difftime(std::time(nullptr), std::mktime(&parts)) >= BREAK;
}

void record(const std::string& field, const Tree& value)
{
    stampExit();
    batch().add(field, value);
}

// Counters are kept here too, to be raised without asking the server.
void recordCounters(const std::string& field, const Tree& counters)
{
    remember(RECORD, field, counters.dump());
    record(field, counters);
}

// None until the player's record has been read: a number that began anew here
// would wipe out what the server has.
Tree countersHere(const std::string& field)
{
    return readTree(recall(RECORD, field));
}

Tree playOf(int seconds, int act1Seconds, int act2Seconds, int chapter, int episode)
{
    return {{"gameplayDuration", seconds}, {"endAct1Duration", act1Seconds}, {"endAct2Duration", act2Seconds},
        {"currentGamePoint", {{"chapter", chapter}, {"episode", episode}}}};
}

Tree freshCounters(const std::string& field)
{
    Tree counters = Tree::object();
    if (field == PLAY_STATS) {
        for (int save = 0; save < SaveManager::MAX_SLOTS * SaveManager::TOTAL_SLOT_TYPES; ++save)
            counters[std::to_string(save)] = playOf(0, 0, 0, 0, 0);
    } else if (field == ParseAnalytics::FACEBOOK_SHARE) {
        for (const char* share : SHARES)
            counters[share] = 0;
    } else {
        for (const char* flow : FLOWS)
            counters[flow] = 0;
    }
    return counters;
}

// A server may hold anything: only whole numbers count.
Tree wholeNumbers(const Tree& counters)
{
    Tree whole = Tree::object();
    for (const auto& [key, value] : counters.items()) {
        if (value.is_object())
            whole[key] = wholeNumbers(value);
        else if (value.is_number_unsigned())
            whole[key] = value;
    }
    return whole;
}

int numberOr(int otherwise, const Tree& tree, const char* key)
{
    return tree.contains(key) && tree[key].is_number_unsigned() ? loadVariable(tree, key, 0) : otherwise;
}

int countHere(const std::string& key)
{
    return key == PLAYS_COUNT ? SaveManager::getPlaysCount()
                              : SaveManager::getCompleteActCount(key == ACT_1_COMPLETED_COUNT ? 1 : 2);
}

void setCountHere(const std::string& key, int count)
{
    if (key == PLAYS_COUNT)
        SaveManager::setPlaysCount(count);
    else
        SaveManager::setCompleteActCount(key == ACT_1_COMPLETED_COUNT ? 1 : 2, count);
}

// The device counts lives and acts by itself: those of another player are
// theirs.
void beginAnewForAnotherPlayer()
{
    const std::string player = recall(RECORD, "objectId"), last = recall(RECORD, COUNTED_FOR);
    if (player == last)
        return;
    for (const char* key : COUNTS) {
        if (!last.empty())
            setCountHere(key, 0);
    }
    remember(RECORD, COUNTED_FOR, player);
}

void reconcile(const Tree& server)
{
    if (!hasVariable(server, OS))
        record(OS, Constants::OS == Constants::OS_IOS ? "iOS" : "Android");

    std::string lastExit = recall(RECORD, LAST_EXIT);
    if (lastExit.empty())
        lastExit = loadVariable(server, LAST_EXIT, std::string{});
    const int visits = numberOr(-1, server, RETURN_VISITS);
    if (visits < 0 || isVisitOver(lastExit))
        record(RETURN_VISITS, visits + 1);

    for (const char* field : {ParseAnalytics::MT_FLOW_INCOMPLETE, ParseAnalytics::MT_FLOW_COMPLETE,
             ParseAnalytics::FACEBOOK_SHARE, PLAY_STATS}) {
        if (const Tree& counters = branch(server, field); counters.empty())
            recordCounters(field, freshCounters(field));
        else
            remember(RECORD, field, wholeNumbers(counters).dump());
    }
    for (const char* key : COUNTS) {
        const int here = countHere(key), there = numberOr(-1, server, key);
        if (there < here)
            record(key, here);
        else if (there > here)
            setCountHere(key, there);
    }
    stampExit();

    if (const std::string location = loadVariable(server, LOCATION, std::string{}); !location.empty()) {
        remember(RECORD, LOCATION, location);
        ParseAnalytics::locationSignal().dispatch();
    }
}

}

void ParseAnalytics::startup()
{
    if (!Parse::isLoggedIn())
        return;
    beginAnewForAnotherPlayer();
    if (!Parse::isConnected()) {
        static const auto& waiting = *new Listener;
        ConnectionUtil::connectedSignal().removeAll(&waiting);
        ConnectionUtil::connectedSignal().addOnce(&waiting, startup);
        return;
    }
    Parse::getUser([](const Parse::Answer& answer) {
        // Somebody else may have logged in meanwhile.
        if (answer.isGood && answer.record["objectId"] == recall(RECORD, "objectId"))
            reconcile(answer.record);
    });
}

void ParseAnalytics::count(const std::string& counters, const std::string& type)
{
    if (!Parse::isLoggedIn())
        return;
    Tree known = countersHere(counters);
    if (!known.is_object())
        return;
    known[type] = loadVariable(known, type, 0) + 1;
    recordCounters(counters, known);
}

void ParseAnalytics::update(const std::string& key, const std::vector<int>& values)
{
    if (!Parse::isLoggedIn())
        return;
    if (key != PLAY_STATS)
        return record(key, countHere(key));
    Tree known = countersHere(key);
    if (!known.is_object())
        return;
    const int save = values.at(0) * SaveManager::TOTAL_SLOT_TYPES + values.at(1);
    known[std::to_string(save)] = playOf(values.at(4), values.at(5), values.at(6), values.at(2), values.at(3));
    recordCounters(key, known);
}

void ParseAnalytics::recordExit()
{
    if (!Parse::isLoggedIn())
        return;
    stampExit();
    batch().send();
}

void ParseAnalytics::logout()
{
    recordExit();
    batch().forget();
    for (const char* key : {LOCATION, LAST_EXIT, MT_FLOW_INCOMPLETE, MT_FLOW_COMPLETE, FACEBOOK_SHARE, PLAY_STATS})
        remember(RECORD, key, "");
}

std::string ParseAnalytics::getLocation()
{
    return recall(RECORD, LOCATION);
}

Signal<>& ParseAnalytics::locationSignal()
{
    static auto& signal = *new Signal<>;
    return signal;
}
