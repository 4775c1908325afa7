#pragma once
#include <string>

// Pays for what happens on the sports field: a monthly premium, and the
// injuries that it is good for.
class AccidentInsurance {
public:
    AccidentInsurance() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);

    static int getPremiumCost() { return 19; } // a month
    static int getCover() { return 100000; }
    static void buy(); // buying it twice is buying it once

    static int getRandomInjuryType();
    static int getTreatmentCost(int injury); // drawn anew at every call
    static std::string getTitle(int injury);
    static std::string getDescription(int injury);
};
