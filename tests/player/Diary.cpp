#include "tests/player/Diary.h"

#include "base/Text.h"
#include "base/Utils.h"
#include "tests/player/Purse.h"

#include <ostream>
#include <sstream>
#include <utility>

namespace {

constexpr std::size_t MARGIN = 11;
constexpr std::size_t WIDTH = 88;

std::size_t lengthOf(const std::string& text)
{
    return toLetters(text).size();
}

}

void Diary::write(const std::string& margin, const std::string& text)
{
    if (!_page)
        return;
    writeDate();
    *_page << "  " << margin
           << std::string(margin.empty() || lengthOf(margin) >= MARGIN ? 0 : MARGIN - lengthOf(margin), ' ');
    if (margin.empty())
        *_page << std::string(MARGIN, ' ');
    std::istringstream words{text};
    std::size_t column = 0;
    for (std::string word; words >> word;) {
        if (column > 0 && column + 1 + lengthOf(word) > WIDTH - MARGIN) {
            *_page << '\n' << std::string(MARGIN + 2, ' ');
            column = 0;
        }
        *_page << (column > 0 ? " " : "") << word;
        column += lengthOf(word) + (column > 0);
    }
    *_page << '\n';
}

void Diary::writeDate()
{
    if (std::exchange(_hasDate, true))
        return;
    *_page << '\n';
    if (std::exchange(_dateWritten, _date) != _date)
        *_page << _date.day() << ' ' << Utils::getMonthName(_date.month()) << ' ' << _date.year() << '\n';
}

void Diary::chapter(const std::string& title)
{
    if (_page)
        *_page << "\n\n"
               << std::string(WIDTH + 2, '=') << "\n  " << title << '\n'
               << std::string(WIDTH + 2, '=') << '\n';
}

void Diary::say(const std::string& who, const std::string& text)
{
    write(who, text);
}

void Diary::ask(const std::string& question)
{
    if (!question.empty())
        write("?", question);
}

void Diary::answer(const std::string& answer, int moneyBefore)
{
    if (!_page)
        return;
    const int change = money() - moneyBefore;
    std::string cost;
    if (change != 0)
        cost = (change > 0 ? "  [+" : "  [") + dollars(change) + "]";
    write(">", answer + cost);
}

void Diary::note(const std::string& text)
{
    write("", "(" + text + ")");
}

void Diary::review(const std::string& title, const std::string& text)
{
    if (!_page)
        return;
    _hasDate = true;
    _dateWritten = {};
    *_page << "\n--- " << title << ' '
           << std::string(lengthOf(title) < WIDTH - 3 ? WIDTH - 3 - lengthOf(title) : 0, '-') << '\n';
    std::istringstream lines{text};
    for (std::string line; std::getline(lines, line);)
        *_page << "    " << line << '\n';
}
