#pragma once

// The fonts of the game, by the names that text fields ask for.
class Fonts {
public:
    Fonts() = delete;

    static constexpr const char* POETSEN = "poetsen_0"; // nearly every text
    static constexpr const char* SHAG = "shag_0"; // cash, and the day on the timeline
    static constexpr const char* CRIMSON = "crimson_0"; // the obituary
    static constexpr const char* ARIAL = "arial_0"; // the disclaimer; any other name means this one
    static constexpr const char* ASIAN = "asian_0"; // Chinese and Tamil letters, for all the others
};
