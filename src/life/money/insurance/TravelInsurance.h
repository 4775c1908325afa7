#pragma once
#include <string>

// The policy for a single trip abroad, priced by how dear the trip is (tier 0, 1
// or 2), and what a hospital there costs without it.
class TravelInsurance {
public:
    TravelInsurance() = delete;

    static constexpr int TYPE_MEDICAL = 0;
    static constexpr int TYPE_LOSS = 1;

    static int getPremiumCost(int tier);
    static int getCover(int type);
    static std::string getDescription(int type);
    static std::string getBlurb(); // the small print behind the question mark

    static int getTreatmentCost(int tier); // drawn anew at every call
    static int treatmentCost(); // of the last traveller who fell ill
    static void setTreatmentCost(int cost);
};
