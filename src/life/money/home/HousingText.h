#pragma once
#include "life/words/BillText.h"
#include "life/words/MiscText.h"

// How homes and the lines of their bills are called.
class HousingText : public BillText {
public:
    static std::string getName(int type) { return MiscText::getIndexedText(MiscText::HOMES, type); }
};
