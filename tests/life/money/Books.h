#pragma once
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Cpf.h"
#include "life/money/History.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/person/Career.h"
#include "life/person/Player.h"

#include <gtest/gtest.h>

#include <map>

// Keeps the player's books a second time and finds every dollar that came or
// went without a line in the history. Open them before the first day; call
// check() whenever a month end has been played, not later: the next entry in the
// calendar may be the new year's interest.
class Books {
public:
    Books()
    {
        _money = account().cashSavings();
        _overspent = account().overspent();
        noteHistory();
        closeCpf();
        account().cashUpdatedSignal.add(&_reader, [this](int) { read(); });
    }

    void check()
    {
        read();
        checkCpf();
        closeCpf();
    }

private:
    static Account& account() { return life().account(); }
    static const Date& today() { return life().gameTimeline().currentDate(); }

    static int historyOf(int year)
    {
        const auto [income, expense] = life().history().getTotalIncomeExpenseForYear(year);
        return income - expense;
    }

    // What was written into the history since the last look.
    int noteHistory()
    {
        int news = 0;
        for (const int year : {today().year() - 1, today().year()}) {
            const int total = historyOf(year);
            news += total - _history[year];
            _history[year] = total;
        }
        return news;
    }

    // At every booking: what is there now is what was there, and what was written down.
    void read()
    {
        const int booked = noteHistory();
        const int paidByParents = std::max(0, account().overspent() - _overspent);
        const int unexplained = account().cashSavings() - _money - booked - paidByParents;

        // Every life begins with some savings, once, in its first month.
        if (unexplained > 0 && !_hasSavings && life().gameTimeline().isFirstMonth())
            _hasSavings = true;
        else if (unexplained != 0)
            ADD_FAILURE() << today().text() << ": cash and savings moved by " << unexplained
                          << " more than was booked, last: " << lastTitle();

        if (booked != 0 && lastTitle() == "Salary") {
            const int salary = life().career().salary(), age = life().player().age();
            _ordinaryShare += Cpf::getShare(salary, Cpf::getOrdinaryAccountContributionPercent(age));
            _specialShare += Cpf::getShare(salary, Cpf::getSpecialAccountContributionPercent(age));
            _medisaveShare += Cpf::getShare(salary, Cpf::getMedisaveAccountContributionPercent(age));
        }
        _money = account().cashSavings();
        _overspent = account().overspent();
    }

    static std::string lastTitle()
    {
        const HistoryMonth* month = life().history().getRecords(today().month(), today().year());
        return month && !month->records().empty() ? month->records().back().title() : "nothing";
    }

    void checkCpf()
    {
        // Interest comes on the first day of the year, before anything else.
        const bool isNewYear = today().year() != _closed.year();
        Account expected;
        expected.setCpfOA(_ordinary);
        expected.setCpfSA(_special);
        if (isNewYear)
            expected.compoundCpfInterest();

        EXPECT_EQ(account().cpfSA(), expected.cpfSA() + _specialShare) << today().text();

        const IntegratedShield* shield = life().insurance().integratedShield();
        const int usedForHealth = _medisave + _medisaveShare - account().cpfMA();
        EXPECT_GE(usedForHealth, 0) << today().text();
        EXPECT_LE(usedForHealth, 300 + (shield ? shield->premiumCost() : 0)) << today().text(); // and a tooth

        // A spouse who stops working this month has paid for a part of it only.
        const int rest = account().cpfOA() - expected.cpfOA() - _ordinaryShare;
        const auto [least, most]
            = std::minmax({rest - movedByHomes(isNewYear, payers()), rest - movedByHomes(isNewYear, _payers)});
        const auto isExplained = [least = least, most = most](int grant) { return least <= grant && grant <= most; };
        EXPECT_TRUE(isExplained(0) || (hasNewHome() && (isExplained(15000) || isExplained(30000))))
            << today().text() << ": the ordinary account moved by " << least << " more than it should";
    }

    static int payers() { return life().player().isMarriedAndSpouseWorking() ? 2 : 1; }

    int movedByHomes(bool isNewYear, int payers) const
    {
        int moved = 0;
        std::map<int, int> before = _inHomes;
        for (auto& [index, amount] : before) {
            if (isNewYear)
                amount += int(amount * Cpf::ORDINARY_ACCOUNT_INTEREST / 100);
        }
        for (const auto& [index, amount] : inHomes()) {
            moved -= (amount - before[index] + payers - 1) / payers;
            before.erase(index);
        }
        for (const auto& [index, refund] : before)
            moved += refund;
        return moved;
    }

    // With which a grant may come.
    bool hasNewHome() const
    {
        const auto homes = inHomes();
        return std::any_of(
            homes.begin(), homes.end(), [this](const auto& home) { return !_inHomes.count(home.first); });
    }

    void closeCpf()
    {
        _closed = today();
        _payers = payers();
        _ordinary = account().cpfOA();
        _special = account().cpfSA();
        _medisave = account().cpfMA();
        _ordinaryShare = _specialShare = _medisaveShare = 0;
        _inHomes = inHomes();
    }

    // What CPF has paid for each home: it comes back when the home is sold.
    static std::map<int, int> inHomes()
    {
        std::map<int, int> amounts;
        for (const auto& house : life().houses().houses())
            amounts[house->index()] = house->cpfUsed();
        return amounts;
    }

    const Listener _reader;
    int _money = 0;
    int _overspent = 0;
    std::map<int, int> _history; // by year
    bool _hasSavings = false;

    Date _closed;
    int _payers = 1;
    int _ordinary = 0;
    int _special = 0;
    int _medisave = 0;
    int _ordinaryShare = 0;
    int _specialShare = 0;
    int _medisaveShare = 0;
    std::map<int, int> _inHomes;
};
