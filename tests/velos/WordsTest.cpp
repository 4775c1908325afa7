#include "life/story/DialogParser.h"
#include "life/story/ScriptParser.h"
#include "life/story/TextTable.h"
#include "life/story/Texts.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "tests/life/Life.h"

#include <map>
#include <regex>

namespace {

// Room for words, in points. They start at the size and may be written smaller
// down to the smallest.
struct Box {
    double width, height, size, smallest;
    const char* font = Fonts::POETSEN;

    bool holds(const std::string& words) const
    {
        for (double size = this->size; size >= smallest; --size) {
            const Rectangle room = TextField(width, height, words, font, size).textBounds();
            if (room.width <= width + 0.01 && room.height <= height + 0.01)
                return true;
        }
        return false;
    }
};

std::string lines(const std::string& text) { return replaceAll(text, "\\n", "\n"); }

// The words as they are at their longest: late in life, with names as wide as
// a player can type them.
std::string atTheirLongest(std::string text)
{
    const std::string NAME = "Wwwwwwwwww";
    static const std::vector<std::pair<std::string, std::string>> WORDS{
        {"<PlayerName>", NAME},
        {"<SpouseName>", NAME},
        {"<kidName>", NAME},
        {"<petName>", NAME},
        {"<kidHisOrHer>", "her"},
        {"<BoyOrGirl>", "Girl"},
        {"<PlayerSalary>", "100,000"},
        {"<PlayerOverspent>", "10,000"},
        {"<InflationPercentage>", "224"},
        {"<newSalary>", "$100,000"},
        {"<randomName>", "Natasha"},
        {"<randomMaleName>", "Dorian"},
        {"<randomFemaleName>", "Natasha"},
        {"<randomJob>", "job in the goverment"},
        {"<randomCelebration>", "annual get-together"},
        {"<currentCelebrationType>", "annual get-together"},
        {"<randomCountry>", "Japan"},
        {"<country>", "Japan"},
        {"<specialFriendName>", "Ben & Clara"},
        {"<friendName>", "Natasha"},
        {"<friendPossessiveTerm>", "their"},
        {"<daylineCard>", "Daily Card"},
        {"<greenleafCard>", "Lifestyle Card"},
        {"<skywardCard>", "Travel Card"},
        {"<kidneyTransplantDate>", "30 May 2035"},
        {"<currentHobbyTitle>", NAME},
        {"<hobbyTitle>", NAME},
        {"<jobTitle>", "Banking Executive"},
        {"<accidentDescription>", "a dislocated shoulder"},
        {"<item>", "Mobile Phone"},
        {"<percentage>", "20"},
        {"<amount>", "$1,000"},
        {"<spouseSplitCostInfo>", NAME + " pays half of it."},
        {"<cost>", "$100,000"},
        {"<data>", "year 2035"},
        {"<yearsSuffix>", "years"},
        {"<param0>", "$100,000"},
        {"<param1>", "$300,000"},
        {"<param2>", NAME},
    };
    for (const auto& [placeholder, word] : WORDS)
        text = replaceAll(text, placeholder, word);
    return text;
}

struct Words : Life {
    // Thirty years on, what cost $45 costs $152.
    Words() { life.gameTimeline().setCurrentDate(Date(2044, 11, 1)); }

    void measure(const std::string& table, const std::string& id, const std::string& text, const Box& box)
    {
        const std::string words = Texts::parseInflatedAmount(atTheirLongest(lines(text)));
        if (std::smatch unknown; std::regex_search(words, unknown, std::regex{"<[A-Za-z0-9]+>"}))
            ADD_FAILURE() << table << ", " << id << ": nothing fills " << unknown.str();
        if (!box.holds(words))
            ADD_FAILURE() << table << ", " << id << ": too long for its box: " << words;
    }
};

// Lines in the box of a dialog.
int dialogLines(const std::string& id)
{
    static const std::map<std::string, int> OWN{
        {"LifeCardUnlockedDialog", 2}, {"SetGradTripAmountDialog", 2}, {"HolidayAmountDialog", 2},
        {"FamilyHolidayAmountDialog", 2}, {"SetJobDialog", 3}, {"SetJobInputDialog", 3}, {"SetJobSalaryDialog", 3},
        {"WorkOvertimeDialog", 3}, {"SetRegularSavingsAmountDialog", 3}, {"DonationDialog", 3},
        {"ItemSpoilPersonalDialog", 3}, {"SetHobbiesInputDialog", 3}, {"SetHobbiesAmountDialog", 3},
        {"KidNamingDialog", 3}, {"KidBirthdayDialog", 3}, {"SetParentsAllowanceDialog", 3}, {"MeetFriendsDialog", 3},
        {"KidCareDialog", 3}, {"KidneyGiveConfirmDialog", 5}, {"NetworkingEventDialog", 6},
        {"ExerciseAccidentClaimDialog", 6}, {"KidConfinementLadyDialog", 6},
    };
    if (const auto own = OWN.find(id); own != OWN.end())
        return own->second;
    const DialogData* row = DialogParser::getDialogData(id);
    if (!row)
        return 4;
    for (const ScriptCall& call : ScriptParser::parseCell(row->beforeInit())) {
        if (call.name == "setTextLines")
            return int(toNumber(call.arguments.front()));
    }
    if (row->type() == "Mcq") {
        const auto choices = std::count(row->titles().begin(), row->titles().end(), '[');
        return choices < 3 ? 4 : choices == 3 ? 3 : 1;
    }
    return row->type() == "YesNoSpeech" ? 6 : contains(row->type(), "Scrubber") ? 3 : 4;
}

}

// Names every line that a player would see cut off.
TEST_F(Words, fitTheirBoxes)
{
    const auto rows = [](const std::string& table) {
        return tableRows(Outside::instance().readTable(table), LineBreaks::KEEP);
    };
    for (const TableRow& row : rows("ChatText")) {
        measure("ChatText", row[0], row[1], {227, 6 * 16, 14, 14});
        measure("ChatText", row[0] + " (alternate)", row[2], {227, 6 * 16, 14, 14});
    }
    std::string dialog;
    for (const TableRow& row : rows("DialogText")) {
        dialog = row[0].empty() ? dialog : row[0];
        measure("DialogText", dialog, row[1], {258, dialogLines(dialog) * 20.0, 18, 14});
    }
}
