#pragma once
#include <optional>
#include <string>

// A job that a beginner may choose, and the monthly pay that it starts with.
struct OccupationData {
    int id = 0;
    std::string label;
    int minRange = 0;
    int maxRange = 0;
};

// The kinds of work that the game knows.
class Occupation {
public:
    Occupation() = delete;

    static constexpr int TEACHER = 0;
    static constexpr int CIVIL_SERVANT = 1;
    static constexpr int ACCOUNTANT = 2;
    static constexpr int BANKER = 3;
    static constexpr int ENGINEER = 4;
    static constexpr int ARCHITECT = 5;
    static constexpr int LAWYER = 6;
    static constexpr int DOCTOR = 7;
    static constexpr int OTHERS = 8;

    static std::optional<OccupationData> getData(int id); // as a beginner
};
