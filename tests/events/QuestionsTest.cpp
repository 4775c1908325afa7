#include "events/pages/EventPopup.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Pet.h"
#include "life/person/Pets.h"
#include "life/questions/DialogParser.h"
#include "life/questions/Question.h"
#include "life/tables/TextTable.h"
#include "life/words/DialogText.h"
#include "stage/Lettering.h"
#include "tests/robot/Screen.h"

// Everything that events ask, late in a rich life with long names, when every
// price has grown: each in its longest words.
struct Questions : Screen {
    Questions()
    {
        life.player().setName("Christabel");
        life.gameTimeline().startGame();
        life.gameTimeline().clearEventSchedule();
        life.career().setJob(3, 4, 98000);
        life.account().initSavings(2000000);
        life.player().setIsMarried(true);
        life.player().setIsSpouseWorking(false);
        for (int kid = 0; kid < 3; ++kid) {
            life.kids().giveBirth();
            life.kids().getKidAt(kid).setName("Maximilian");
        }
        for (const int type : {Pet::TYPE_DOG, Pet::TYPE_CAT})
            life.pets().addPet(type, "Marshmallow", 0, 0, {2030, 1, 1}, "Marshmallow");
        life.lifestyle().setExpense(std::string{RecurringExpense::ID_HOBBY} + "0", 400, "Ballroom Dancing");
        goTo({2044, 10, 20});
        saved = life.save();
        keepLongestWords();
        gallery.newStreet();
    }
    ~Questions() override { DialogText::parseLoadedData("", Outside::instance().readTable("DialogText")); }

    static void keepLongestWords()
    {
        std::string table = "\n\n";
        for (TableRow row : tableRows(Outside::instance().readTable("DialogText"), LineBreaks::KEEP)) {
            const auto longest = std::max_element(row.cells.begin() + 1, row.cells.end(),
                [](const auto& one, const auto& other) { return one.size() < other.size(); });
            table += row[0] + '\t' + *longest + '\n';
        }
        DialogText::parseLoadedData("", table);
    }

    void show(const std::string& name, int type)
    {
        life.load(saved);
        const auto event = std::make_shared<EventViewData>(0, 0);
        const auto& own = Question::names();
        const DialogData* row = DialogParser::getDialogData(name);
        if (row && std::find(own.begin(), own.end(), name) == own.end())
            event->addDialogPage(row->type() + "Dialog", row, type);
        else
            event->addDialog(name, type);
        const auto popup = std::make_shared<EventPopup>(event);
        popup->show();
        if (popup->stage())
            gallery.show("ask-" + name + (type ? std::to_string(type) : ""));
        popup->hide();
    }

    Tree saved;
};

TEST_F(Questions, fitTheirPages)
{
    std::vector<std::string> names = Question::names();
    for (const TableRow& row : tableRows(Outside::instance().readTable("DialogText"), LineBreaks::KEEP)) {
        if (DialogParser::getDialogData(row[0]))
            names.push_back(row[0]);
    }
    for (const std::string& name : names) {
        for (int type = 0; type < std::max(DialogText::numTexts(name), 1); ++type)
            show(name, type);
    }
}
