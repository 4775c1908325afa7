#pragma once
#include <cstdint>
#include <string>

// Whose life it shall be, as the command line says.
struct Options {
    std::uint64_t seed = 1;
    std::string character = "saver";
    int gender = 0;
    int race = 0;
    int years = 100; // or to the end
    int many = 0; // lives to count instead
    std::string shots; // the folder for pictures
    bool isGood = true;

    Options(int count, char** words);
};
