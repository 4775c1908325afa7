#pragma once
#include <string>

// How cars and the lines of their bills are called, and what these mean.
class CarText {
public:
    CarText() = delete;

    static std::string getName(int type); // "Toyota Corolla Altis 1.6"
    static std::string getBrandName(int type);
    static std::string getModelName(int type);
    static std::string getTitle(const std::string& key);
    static std::string getDescription(const std::string& keyOrTitle); // empty when there is none
};
