#pragma once
#include "life/words/BillText.h"
#include "life/words/MiscText.h"

// How cars and the lines of their bills are called.
class CarText : public BillText {
public:
    static std::string getName(int type) { return getBrandName(type) + " " + getModelName(type); }
    static std::string getBrandName(int type) { return MiscText::getIndexedText(MiscText::CAR_BRANDS, type); }
    static std::string getModelName(int type) { return MiscText::getIndexedText(MiscText::CAR_MODELS, type); }
};
