#pragma once
#include "life/ILoadable.h"

#include <string>
#include <vector>

// A big decision that was taken, and when.
class LifeCardRecord : public ILoadable {
public:
    LifeCardRecord() = default;
    LifeCardRecord(std::string id, int yearPlayed);

    const std::string& id() const { return _id; }
    int yearPlayed() const { return _yearPlayed; }
    int count() const { return _count; } // how often, while a review groups them
    void setCount(int count) { _count = count; }

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::string _id;
    int _yearPlayed = 0;
    int _count = 1;
};

// The big decisions that are open to the player now, and those already taken.
class LifeCards : public ILoadable {
public:
    static constexpr const char* ID_GET_A_JOB = "get_a_job";
    static constexpr const char* ID_FIND_A_JOB = "find_a_job";
    static constexpr const char* ID_MARRIAGE = "marriage";
    static constexpr const char* ID_CHILD = "child";
    static constexpr const char* ID_HOUSE = "house";
    static constexpr const char* ID_SELL_HOUSE = "sell_house";
    static constexpr const char* ID_CAR = "buy_car";
    static constexpr const char* ID_SELL_CAR = "sell_car";
    static constexpr const char* ID_RETIRE = "retire";
    static constexpr const char* ID_UNRETIRE = "unretire";
    static constexpr const char* ID_PET = "pet";
    static constexpr const char* ID_GRADUATION = "graduation";

    static std::string getTitle(const std::string& id);
    static std::string getIconTextureName(const std::string& id);

    std::vector<std::string> getActiveLifeCards() const;

    void addRecord(const std::string& id, int year = 0); // 0: this year
    const std::vector<LifeCardRecord>& lifeCardRecords() const { return _records; }
    int currentEpisodeIndex() const { return _currentEpisodeIndex; } // where this episode's begin
    std::vector<LifeCardRecord> getCardsOfEpisode() const; // each decision once, with how often it was taken
    void endEpisode() { _currentEpisodeIndex = int(_records.size()); }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::vector<LifeCardRecord> _records;
    int _currentEpisodeIndex = 0;
};
