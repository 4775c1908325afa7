#pragma once
#include "life/person/Attributes.h"
#include "life/questions/DialogData.h"
#include "life/questions/Question.h"
#include "life/script/CommandTarget.h"
#include "life/script/ScriptParser.h"

#include <optional>

// A question that stands in a table: its cells say what it costs, between what
// the player may choose, and what each answer does to the life.
class TableQuestion : public Question, public CommandTarget {
public:
    // The type is the event's child or pet, or the variant of the text.
    static std::shared_ptr<TableQuestion> create(
        const DialogData& row, int type, std::shared_ptr<PageNotes> notes, PageHost host);

    const DialogData& row() const { return _row; }

    std::string parseText(std::string text, bool asMoney = true) const;
    // What the words of every dialog may speak of.
    static std::string parseText(std::string text, int type, const std::function<int()>& cost, bool asMoney = true);
    int cost() const override;
    std::string band() const override;
    bool canDecline() const override;

    void parseCommand(const std::string& name, const std::vector<std::string>& arguments) override;
    static const std::vector<std::string>& commands();
    static std::optional<Attributes::Id> attributeNamed(const std::string& name); // "STRESS"

    // For the rules of single rows.
    void pay(const Expense& expense, bool isCardAllowed, std::function<void()> whenPaid);
    void skip(int pages);
    const PageHost& host() const { return _host; }

private:
    TableQuestion(const DialogData& row, Setup setup);

    void prepare() override;
    void onChosen() override;
    void onPicked(int choice) override;
    void onOk() override;
    void onBack() override;

    // Lets the page be left from within its own work, and only then.
    void run(const std::function<void()>& work);
    void runCell(const std::string& cell);
    std::vector<Choice> readChoices() const;
    int startValue() const;
    // An expense for two, when the spouse has no income: chosen for one.
    bool isCostDoubled() const;
    bool isScrubber() const;
    std::string recurringExpenseId() const;
    int resolveInt(const std::string& text) const;

    void addIncome(const std::vector<std::string>& arguments);
    void addExpense(const std::vector<std::string>& arguments);
    void addRecurringExpense(const std::vector<std::string>& arguments);
    void addAttribute(const std::vector<std::string>& arguments);
    void refAttribute(const std::vector<std::string>& arguments);

    const DialogData& _row;
    const CallList* _cell = nullptr; // the one that ran last, for after a payment
    int _depth = 0;
    std::optional<int> _skip;
};
