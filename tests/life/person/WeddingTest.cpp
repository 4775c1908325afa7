#include "life/person/Wedding.h"
#include "life/money/Account.h"
#include "life/person/Attributes.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "tests/life/Life.h"

TEST_F(Life, guestsGiveByTheNumberOfFriends)
{
    const struct {
        int party, social, reimbursement;
    } CASES[] = {{50000, 0, 25000}, {50000, 20, 32000}, {50000, 23, 33050}, {50000, 100, 60000}, {10000, 10, 5699}};
    for (const auto& c : CASES) {
        life.attributes().setAttribute(Attributes::SOCIAL, c.social);
        EXPECT_EQ(Wedding(0, c.party, 0).getReimbursement(), c.reimbursement) << c.social;
    }
}

TEST_F(Life, aWeddingIsPaidCelebratedAndRewarded)
{
    life.account().initSavings(60000);
    life.attributes().setAttribute(Attributes::SOCIAL, 0);
    Wedding wedding(3000, 50000, 6000);
    wedding.addPartyDiscount(10);
    wedding.addHoneymoonDiscount(40);
    EXPECT_TRUE(wedding.isAffordable());
    wedding.celebrate();
    EXPECT_EQ(life.account().cashSavings(), 60100 - 3000 - 45000 - 3600 + 25000);
    EXPECT_TRUE(life.player().isMarried());
    EXPECT_EQ(life.lifecards().lifeCardRecords().back().id(), LifeCards::ID_MARRIAGE);
}
