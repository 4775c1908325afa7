#include "life/person/KidDecisions.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "tests/life/FirstDay.h"

TEST_F(FirstDay, friendsAndASpouseShareTheCostsOfABaby)
{
    const struct {
        KidDecisions::Preparation preparation;
        int amount, social;
        bool isShared, isSpouseWorking;
        int paid;
    } CASES[] = {
        {KidDecisions::NURSERY, 4000, 54, false, false, 4000},
        {KidDecisions::NURSERY, 4000, 55, false, false, 3800},
        {KidDecisions::NURSERY, 4000, 55, false, true, 1900},
        {KidDecisions::MATERNITY_CLOTHES, 600, 100, false, false, 300},
        {KidDecisions::PREGNANCY_PACKAGE, 1200, 100, false, false, 1200},
        {KidDecisions::PREGNANCY_PACKAGE, 1200, 0, true, false, 900},
        {KidDecisions::DELIVERY, 1205, 100, true, true, 603},
    };
    for (const auto& c : CASES) {
        life.attributes().setAttribute(Attributes::SOCIAL, c.social);
        life.player().setIsSpouseWorking(c.isSpouseWorking);
        EXPECT_EQ(KidDecisions::getExpense(c.preparation, c.amount, c.isShared).amount(), c.paid)
            << c.preparation << " at " << c.social;
    }
    EXPECT_EQ(KidDecisions::getBudget(KidDecisions::NURSERY).start, 4160);
}

TEST_F(FirstDay, aChildsUpkeepIsHalvedAndShownWhole)
{
    life.player().setIsMarried(true);
    life.player().setIsSpouseWorking(true);
    life.kids().giveBirth();
    KidDecisions::setUpkeep(KidDecisions::NECESSITIES, 0, 805);
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_necessities0")->amount(), 403);
    EXPECT_EQ(KidDecisions::getBudget(KidDecisions::NECESSITIES, 0).start, 806);

    KidDecisions::setUpkeep(KidDecisions::PRESCHOOL, 0, 300);
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_necessities0"), nullptr);
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_preschool0")->amount(), 150);
    EXPECT_EQ(life.kids().getKidAt(0).state(), Kid::STATE_PRESCHOOL);

    life.lifestyle().getExpense("id_kid_preschool0")->setIsUsingCreditCard(true);
    KidDecisions::setUpkeep(KidDecisions::PRESCHOOL, 0, 400);
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_preschool0")->amount(), 200);
    EXPECT_TRUE(life.lifestyle().getExpense("id_kid_preschool0")->isUsingCreditCard());
}
