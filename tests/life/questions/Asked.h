#pragma once
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/questions/Question.h"
#include "tests/life/Life.h"

// A player with $100,000 at the prices of 2013, and a single question.
struct Asked : Life {
    Asked()
    {
        life.gameTimeline().startGame();
        life.gameTimeline().clearEventSchedule();
        goTo({2013, 5, 15});
        setMoney(100000);
        host.move = [this](int pages) { moved = pages; };
        host.warn = [this](const std::string& message) { warning = message; };
        host.request = [this](const std::string& event) { requested = event; };
        host.ask = [this](const auto& question) { page = question; };
    }

    Question& ask(const std::string& name, int type = -1)
    {
        moved = 0;
        warning.clear();
        page = Question::create(name, type, notes, host);
        page->open();
        return *page;
    }

    void setMoney(int amount)
    {
        life.account().addExpense({{2013, 5, 15}, "A holiday", life.account().cash()}, true);
        life.account().initSavings(amount);
    }
    int money() const { return life.account().cashSavings(); }
    int points(Attributes::Id id) const { return life.attributes().getAttribute(id); }
    void set(Attributes::Id id, int points) { life.attributes().setAttribute(id, points); }
    // What a monthly expense comes to, -1 when there is none.
    int monthly(const std::string& id) const
    {
        const RecurringExpense* expense = life.lifestyle().getExpense(id);
        return expense ? expense->amount() : -1;
    }
    std::string nextEvent() const
    {
        const auto& schedule = life.gameTimeline().schedule();
        return schedule.empty() ? "" : schedule.front().gameEventId();
    }

    PageHost host;
    std::shared_ptr<PageNotes> notes = std::make_shared<PageNotes>();
    std::shared_ptr<Question> page;
    int moved = 0; // pages, 0 while the question stands
    std::string warning;
    std::string requested;
};
