#pragma once
#include "life/money/Budget.h"
#include "life/questions/PageHost.h"
#include "life/questions/PageNotes.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

// Something that an event asks the player: what it says, what it wants to know,
// and what the answer does to the life. The rules stand in a table (see
// TableQuestion) or are its own: the first job, a holiday, a child's name.
class Question : public std::enable_shared_from_this<Question> {
public:
    enum Answer {
        OK,
        YES_NO,
        CHOICE, // one of choices(): onChoice() answers at once
        LIST, // one of choices(): choose(), then ok()
        AMOUNT, // within budget(): choose(), then ok()
        WORD, // write(), then ok()
    };
    struct Choice {
        std::string label;
        bool isOpen = true; // whoever is insured does not pay the bill
    };
    // How it would like to be shown, where it isn't like all others.
    struct Look {
        bool isSpoken = false; // in the visitor's own bubble
        bool isUrgent = false; // with choices in red
        int textLines = 0; // 0 for as many as questions of its kind have
        int choiceSize = 0; // of the letters on the choices; 0 for the usual
        std::string knob{}; // the picture that slides along an amount: what is paid
        std::string unit = "$"; // "$" stands before the amount, anything else behind
    };

    // By the name that the events give it; none for an unknown one. The type is
    // the event's child or pet or the variant of the page, -1 for none.
    static std::shared_ptr<Question> create(
        const std::string& name, int type, std::shared_ptr<PageNotes> notes, PageHost host);
    static const std::vector<std::string>& names();
    virtual ~Question() = default;

    // Opening the page may already change the life, and draws what its words
    // speak of. It happens once, at the latest with the first answer.
    void open();

    const std::string& name() const { return _name; }
    int type() const { return _type; }
    Answer answer() const { return _answer; }
    const std::string& text() const { return _text; }
    const Look& look() const { return _look; }
    virtual int cost() const { return _cost; }
    bool hasBackButton() const { return _hasBackButton; }

    const std::vector<Choice>& choices() const { return _choices; }
    const Budget& budget() const { return _budget; }
    int chosen() const { return _chosen; } // an amount, or a choice from 1
    const std::string& word() const { return _word; }
    int longestWord() const { return _longestWord; } // 0 for any length

    // What the chosen amount stands for, "Bali", and does, "Reduce stress by 3".
    virtual std::string band() const { return {}; }
    virtual std::string effect() const { return {}; }

    // The answers. Afterwards the page has moved on, has another question put in
    // its place, or stays because the answer was refused.
    void choose(int value);
    void write(const std::string& word);
    virtual bool isReady() const { return true; } // there is something to say OK to
    void onChoice(int choice); // from 1
    void ok();
    void yes() { ok(); }
    void back();
    void no() { back(); }

    // A player who cannot pay must have another way out: a button, or a lower
    // amount.
    virtual bool canDecline() const;

    struct Setup {
        std::string name;
        int type;
        std::shared_ptr<PageNotes> notes;
        PageHost host;
        Answer answer;
    };

    explicit Question(Setup setup);

protected:
    virtual void prepare() { say(); }
    virtual void onChosen() {}
    virtual void onWritten() {}
    virtual void onPicked(int /*choice*/) {}
    virtual void onOk() { move(1); }
    virtual void onBack() { move(-1); }

    static int inflated(int amount, int step = 1); // at today's prices

    void offer(const char* choices); // a list of MiscText
    void say(int variant = 0); // its words of that number, with the cost filled in
    std::string parseText(std::string text) const;
    void move(int pages) { _host.move(pages); }
    void endEvent();
    // Puts a question of its own in between; askAgain() returns to this page.
    void ask(const std::string& name, int cost, std::function<void()> whenYes, std::function<void()> whenNo);
    void askAgain() { _host.ask(shared_from_this()); }
    // The written name, tidied; none when it is too short for one.
    std::optional<std::string> properName(const std::string& what) const;
    void pay(const Expense& expense, std::function<void()> whenPaid) { charge(expense, false, std::move(whenPaid)); }
    void payInCash(const Expense& expense, std::function<void()> whenPaid)
    {
        charge(expense, true, std::move(whenPaid));
    }
    void charge(const Expense& expense, bool isCashOnly, std::function<void()> whenPaid);
    // Starts with what the player chose before, which is noted in the slot.
    void setBudget(const Budget& budget, int slot = PageNotes::COST);

    std::string _text;
    Look _look;
    int _cost = 0;
    bool _hasBackButton = false;
    std::vector<Choice> _choices;
    Budget _budget{};
    int _chosen = 0;
    std::string _word;
    int _longestWord = 0;
    const std::shared_ptr<PageNotes> _notes;
    const PageHost _host;

private:
    const std::string _name;
    const int _type;
    const Answer _answer;
    int _slot = PageNotes::COST;
    bool _isOpen = false;
};
