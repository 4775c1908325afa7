#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "tests/life/questions/Asked.h"

struct KidPages : Asked {
    KidPages()
    {
        life.player().setIsMarried(true);
        life.kids().giveBirth();
        life.kids().giveBirth();
        life.gameTimeline().clearEventSchedule();
    }

    void careBy(int choice, int kid = 0)
    {
        set(Attributes::SOCIAL, 51);
        ask("KidCareDialog").onChoice(choice);
        ask("KidCareInfoDialog", kid).yes();
    }
};

TEST_F(KidPages, inACloseFamilyTheAuntHelps)
{
    struct Case {
        int social, paid;
        const char* event;
    };
    for (const auto& [social, paid, event] : {Case{69, 1500, ""}, Case{70, 0, "kidConfinementAunt"}}) {
        set(Attributes::SOCIAL, social);
        set(Attributes::HEALTH, 50);
        setMoney(100000);
        ask("KidConfinementLadyDialog").yes();
        EXPECT_EQ(money(), 100000 - paid);
        EXPECT_EQ(nextEvent(), event);
        EXPECT_EQ(points(Attributes::HEALTH), 52);
        EXPECT_EQ(moved, 1);
    }
    page->no();
    EXPECT_EQ(points(Attributes::HEALTH), 49);
    EXPECT_EQ(moved, 3);
}

TEST_F(KidPages, onlyAMotherWhoIsCloseIsAsked)
{
    set(Attributes::SOCIAL, 50);
    EXPECT_EQ(ask("KidCareDialog").choices().size(), 3u);
    set(Attributes::SOCIAL, 51);
    EXPECT_EQ(ask("KidCareDialog").choices().size(), 4u);
    life.specialEvents().setIsMumAlive(false);
    EXPECT_EQ(ask("KidCareDialog").choices().size(), 3u);
}

TEST_F(KidPages, oneHelperLooksAfterAllChildren)
{
    careBy(2, 0);
    careBy(2, 1);
    EXPECT_EQ(monthly("id_kid_care0"), 500);
    EXPECT_EQ(monthly("id_kid_care1"), 500);
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_care1")->title(), "Infant Care");
    careBy(1, 1);
    EXPECT_EQ(monthly("id_kid_care"), 600);
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_care")->title(), "Family Helper");
    EXPECT_EQ(monthly("id_kid_care0"), -1);
    EXPECT_EQ(monthly("id_kid_care1"), -1);
}

TEST_F(KidPages, withoutTheSpousesPayEverythingCostsDouble)
{
    life.lifestyle().setExpense("id_food", 400);
    life.lifestyle().setExpense("id_sports", 100);
    life.lifestyle().setExpense("id_kid_necessities1", 300);
    for (int i = 0; i < 2; ++i) { // once
        careBy(3);
        EXPECT_FALSE(life.player().isSpouseWorking());
        EXPECT_EQ(monthly("id_food"), 800);
        EXPECT_EQ(monthly("id_sports"), 100);
        EXPECT_EQ(monthly("id_kid_necessities1"), 600);
    }
}

TEST_F(KidPages, theMotherComesWhenAsked)
{
    careBy(2);
    careBy(4);
    EXPECT_TRUE(life.player().isMumHelping());
    EXPECT_EQ(nextEvent(), "kidCareAskMum");
    EXPECT_EQ(monthly("id_kid_care0"), -1);
}

TEST_F(KidPages, theBonusGrowsWithTheFamily)
{
    const std::pair<int, int> bonuses[] = {{0, 6000}, {1, 6000}, {2, 8000}, {3, 8000}};
    for (const auto& [kid, bonus] : bonuses) {
        const int before = money();
        ask("KidBabyBonusDialog", kid).ok();
        EXPECT_EQ(money() - before, bonus) << kid;
    }
}

TEST_F(KidPages, theNewestChildGetsTheName)
{
    Question& naming = ask("KidNamingDialog", 0);
    naming.write(" Li ");
    naming.ok();
    EXPECT_EQ(warning, "Name must contain at least 3 characters.");
    EXPECT_EQ(moved, 0);
    naming.write(" mei liNG ");
    naming.ok();
    EXPECT_EQ(life.kids().getKidAt(1).name(), "Mei LiNG");
    EXPECT_EQ(ask("KidNamingDialog").word(), "Mei LiNG");
}

TEST_F(KidPages, aFirstBirthdayBringsFriends)
{
    struct Case {
        int amount, social;
        const char* party;
    };
    life.kids().getKidAt(0).setName("Mia");
    for (const auto& [amount, social, party] :
        {Case{0, 0, "Don't celebrate"}, Case{50, 0, "A Cake!"}, Case{100, 0, "A Small Dinner"},
            Case{199, 0, "Family & Friends"}, Case{200, 1, "Family & Friends"}, Case{1000, 5, "Big Party!"}}) {
        SCOPED_TRACE(amount);
        set(Attributes::SOCIAL, 50);
        const int before = money();
        Question& birthday = ask("KidBirthdayDialog", 0);
        birthday.choose(amount);
        EXPECT_EQ(birthday.band(), party);
        birthday.ok();
        EXPECT_EQ(before - money(), amount);
        EXPECT_EQ(points(Attributes::SOCIAL), 50 + social);
        EXPECT_EQ(moved, 1);
    }
}
