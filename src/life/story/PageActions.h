#pragma once
#include "life/story/CommandTarget.h"
#include "life/story/DialogData.h"
#include "life/story/PageHost.h"

// A dialog page without its picture: what it says, what it costs, between what
// the player may choose, and what each answer does to the life.
class PageActions : public CommandTarget, public std::enable_shared_from_this<PageActions> {
public:
    // The row may be none, for a dialog of its own. The type is the event's
    // child or pet, or the variant of the text.
    static std::shared_ptr<PageActions> create(
        const DialogData* row, int type, std::shared_ptr<PageNotes> notes, PageHost host);

    const DialogData* row() const { return _row; }
    int type() const { return _type; }

    // Opening the page may already change the life, so it is done once: before
    // the words are read, and after they stand.
    void beforeInit();
    void afterInit();

    std::string text() const; // drawn anew at every call
    std::string parseText(std::string text, bool asMoney = true) const;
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

    // A player who cannot pay must have another way out.
    bool canDecline() const;

    void parseCell(const std::string& cell);
    void parseCommand(const std::string& name, const std::vector<std::string>& arguments) override;
    static const std::vector<std::string>& commands();

    // For the rules of single rows.
    void pay(Expense expense, bool isCardAllowed, std::function<void()> whenPaid);
    void skip(int pages);
    const PageHost& host() const { return _host; }

private:
    PageActions(const DialogData* row, int type, std::shared_ptr<PageNotes> notes, PageHost host);

    void run(const std::function<void()>& work);
    std::string recurringExpenseId() const;

    const DialogData* _row;
    int _type;
    std::shared_ptr<PageNotes> _notes;
    PageHost _host;
    int _depth = 0;
    std::vector<int> _moves;
};
