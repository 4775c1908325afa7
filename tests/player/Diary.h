#pragma once
#include "base/Date.h"

#include <iosfwd>
#include <string>

// Writes a life down as it is lived, for people to read. Without a page to write
// on it costs nothing.
class Diary {
public:
    explicit Diary(std::ostream* page = nullptr)
        : _page(page)
    {
    }
    bool isKept() const { return _page != nullptr; }

    void chapter(const std::string& title);
    void beginEvent(const Date& date) { _date = date, _hasDate = false; }
    void say(const std::string& who, const std::string& text);
    // A question, the player's answer, and what it did to the purse.
    void ask(const std::string& question);
    void answer(const std::string& answer, int moneyBefore);
    void note(const std::string& text);
    void review(const std::string& title, const std::string& text);

private:
    void writeDate();
    void write(const std::string& margin, const std::string& text);

    std::ostream* _page;
    Date _date;
    Date _dateWritten;
    bool _hasDate = true;
};
