#pragma once
#include "life/person/Attributes.h"
#include "life/story/CommandTarget.h"
#include "life/story/DialogData.h"
#include "life/story/PageHost.h"
#include "life/story/PageNotes.h"
#include "life/story/ScriptParser.h"

#include <optional>

// A question that stands in a table, without its picture: what it says and
// costs, between what the player may choose, and what each answer does to the life.
class PageActions : public CommandTarget, public std::enable_shared_from_this<PageActions> {
public:
    // The type is the event's child or pet, or the variant of the text.
    static std::shared_ptr<PageActions> create(
        const DialogData& row, int type, std::shared_ptr<PageNotes> notes, PageHost host);

    const DialogData& row() const { return _row; }
    int type() const { return _type; }

    // Opening the page may already change the life, and draws what its words
    // speak of. It happens once, at the latest with the first answer.
    void open();
    const std::string& text() const { return _text; }

    std::string parseText(std::string text, bool asMoney = true) const;
    // What the words of every dialog may speak of.
    static std::string parseText(std::string text, int type, const std::function<int()>& cost, bool asMoney = true);
    int cost() const;

    // Of a page with an amount to choose.
    int startValue() const;
    void choose(int value);
    // An expense for two, when the spouse has no income: chosen for one.
    bool isCostDoubled() const;

    std::vector<std::string> choices() const; // the labels of a multiple choice

    // The answers.
    void ok();
    void yes() { ok(); }
    void back();
    void no() { back(); }
    void onChoice(int choice); // from 1

    // A player who cannot pay must have another way out: a button, or a lower
    // amount.
    bool canDecline() const;

    void parseCommand(const std::string& name, const std::vector<std::string>& arguments) override;
    static const std::vector<std::string>& commands();
    static std::optional<Attributes::Id> attributeNamed(const std::string& name); // "STRESS"

    // For the rules of single rows.
    void pay(Expense expense, bool isCardAllowed, std::function<void()> whenPaid);
    void skip(int pages);
    const PageHost& host() const { return _host; }

private:
    PageActions(const DialogData& row, int type, std::shared_ptr<PageNotes> notes, PageHost host);

    // Lets the page be left from within its own work, and only then.
    void run(const std::function<void()>& work);
    void runCell(const std::string& cell);
    void answer(const std::string& cell);
    bool isScrubber() const;
    std::string recurringExpenseId() const;
    int resolveInt(const std::string& text) const;

    void addIncome(const std::vector<std::string>& arguments);
    void addExpense(const std::vector<std::string>& arguments);
    void addRecurringExpense(const std::vector<std::string>& arguments);
    void addAttribute(const std::vector<std::string>& arguments);
    void refAttribute(const std::vector<std::string>& arguments);

    const DialogData& _row;
    int _type;
    std::shared_ptr<PageNotes> _notes;
    PageHost _host;
    bool _isOpen = false;
    std::string _text;
    const CallList* _cell = nullptr; // the one that ran last, for after a payment
    int _depth = 0;
    std::optional<int> _skip;
};
