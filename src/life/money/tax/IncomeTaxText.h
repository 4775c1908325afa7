/*
 * Gives the titles and explanations of tax lines by passing both look-ups on to BillText.
 */
#pragma once
#include "life/words/BillText.h"

// The words on the tax form.
class IncomeTaxText {
public:
    IncomeTaxText() = delete;

    static std::string getText(const std::string& line) { return BillText::getTitle(line); }
    static std::string getBlurbMessage(const std::string& title) { return BillText::getDescription(title); }
};
