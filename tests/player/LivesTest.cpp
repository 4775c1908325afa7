#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/shares/Stocks.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/save/SaveCheck.h"
#include "life/save/Variables.h"
#include "tests/life/Life.h"
#include "tests/life/money/Books.h"
#include "tests/player/AutomaticPlayer.h"
#include "tests/player/Somebody.h"

#include <gmock/gmock.h>

namespace {

constexpr int LIVES_AT_ONCE = 10;

}

// Ten whole lives in each.
class LivesTest : public Life, public testing::WithParamInterface<int> {
protected:
    void checkMonth()
    {
        const Date today = life.gameTimeline().currentDate();
        for (int id = 0; id < Attributes::COUNT; ++id) {
            const int points = life.attributes().getAttribute(Attributes::Id(id));
            EXPECT_TRUE(points >= 0 && points <= 100) << today.text() << ": attribute " << id << " is " << points;
        }
        EXPECT_GE(life.account().cpfOA(), 0) << today.text();
        EXPECT_GE(life.account().cpfSA(), 0) << today.text();
        EXPECT_GE(life.account().cpfMA(), 0) << today.text();
        EXPECT_GE(life.stocks().shares(), 0) << today.text();
        for (const auto& expense : life.lifestyle().recurringExpenses())
            EXPECT_NE(expense->title(), "") << today.text() << ": nobody knows what " << expense->id() << " is for";
        for (const auto& entry : life.gameTimeline().schedule())
            EXPECT_GE(entry.date(), today.plusMonths(-1))
                << today.text() << ": still waiting for " << entry.gameEventId();
    }
};

TEST_P(LivesTest, comeToAnEndAndAddUp)
{
    for (int i = 0; i < LIVES_AT_ONCE && !HasFailure(); ++i) {
        const Somebody somebody{GetParam() * LIVES_AT_ONCE + i};
        SCOPED_TRACE(testing::PrintToString(somebody));
        AutomaticPlayer player{somebody.character, somebody.seed};
        player.beginLife(somebody.gender, somebody.race);
        Books books;
        player.whenEventEnded = [&](const std::string& event) {
            if (event != "month_ended")
                return;
            books.check();
            checkMonth();
        };
        constexpr int DAYS_OF_A_LIFE = 100000;
        for (int day = 0; !player.isOver() && !HasFailure(); ++day) {
            ASSERT_LT(day, DAYS_OF_A_LIFE) << "still on " << life.gameTimeline().currentDateString();
            player.liveADay();
        }
        EXPECT_THAT(player.faults(), testing::IsEmpty());
    }
}

INSTANTIATE_TEST_SUITE_P(Ten, LivesTest, testing::Range(0, 10));

// A save must hold all that the future depends on: after every episode the next
// month is lived twice, by the life that goes on and by the one that was loaded.
// Only the share market has a mind of its own.
class SavedLivesTest : public Life, public testing::WithParamInterface<int> {
protected:
    Tree liveNextMonth(const Somebody& somebody)
    {
        Random::seedAll(7);
        AutomaticPlayer player{somebody.character, somebody.seed};
        const Date end = today().plusMonths(1);
        while (today() < end && !player.isOver())
            player.liveADay();
        _isOver = player.isOver();
        Tree later = life.save();
        later.erase("stocks");
        return later;
    }

    void liveNextMonthTwice(const Somebody& somebody)
    {
        const Tree saved = life.save();
        const std::string today = life.gameTimeline().currentDateString();
        ASSERT_EQ(SaveCheck::faultIn(saved), "") << today;
        life.gameTimeline().load(saved.at("gameTimeline")); // opens the chapter anew
        const Tree wentOn = liveNextMonth(somebody);

        life.reset();
        life.load(saved);
        ASSERT_EQ(saved.dump(), life.save().dump()) << today;
        ASSERT_EQ(Tree::diff(wentOn, liveNextMonth(somebody)), Tree::array()) << "in the month after " << today;
    }

    bool _isOver = false;
};

TEST_P(SavedLivesTest, goOnAsIfNothingHadHappened)
{
    const Somebody somebody{GetParam()};
    SCOPED_TRACE(testing::PrintToString(somebody));
    auto player = std::make_unique<AutomaticPlayer>(somebody.character, somebody.seed);
    player->beginLife(somebody.gender, somebody.race);
    bool isEpisodeOver = false;
    while (!player->isOver() && !_isOver && !HasFatalFailure()) {
        player->whenEpisodeEnded = [&] { isEpisodeOver = true; };
        player->liveADay();
        if (!std::exchange(isEpisodeOver, false) || life.player().state() != Player::STATE_NORMAL || player->isOver())
            continue;
        player = nullptr;
        liveNextMonthTwice(somebody);
        player = std::make_unique<AutomaticPlayer>(somebody.character, somebody.seed);
    }
}

INSTANTIATE_TEST_SUITE_P(One, SavedLivesTest, testing::Range(0, 8));
