#include "base/Text.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "tests/life/questions/Asked.h"

struct FreeTimePages : Asked {};

TEST_F(FreeTimePages, aBirthdayIsAsGoodAsTheFriends)
{
    struct Case {
        int social;
        bool isDadAlive, isMumAlive;
        int gift;
        const char* words;
    };
    const Case cases[] = {
        {20, true, true, 0, "see your friends more often"},
        {21, true, true, 0, "message"},
        {50, true, true, 0, "from your parents"},
        {50, true, false, 0, "from your dad"},
        {50, false, true, 0, "from your mum"},
        {50, false, false, 0, "from your friends"},
        {60, true, true, 50, "from your parents"},
        {60, false, false, 50, "from your friends"},
        {61, false, true, 100, "$100 from your mum"},
        {70, false, false, 100, "$100 from your friends"},
        {80, true, true, 150, "They give you $150"},
        {90, true, true, 200, "our family gives you"},
        {91, false, false, 300, "our family gives you"},
    };
    for (const Case& birthday : cases) {
        SCOPED_TRACE(birthday.words);
        set(Attributes::SOCIAL, birthday.social);
        life.specialEvents().setIsDadAlive(birthday.isDadAlive);
        life.specialEvents().setIsMumAlive(birthday.isMumAlive);
        const int age = life.player().age();
        const int before = money();
        EXPECT_TRUE(contains(ask("BirthdayDialog").text(), birthday.words)) << page->text();
        page->ok();
        EXPECT_EQ(money() - before, birthday.gift);
        EXPECT_EQ(life.player().age(), age + 1);
    }
}

TEST_F(FreeTimePages, hobbiesAreNamedAndPaidMonthly)
{
    ask("SetHobbiesDialog").yes();
    ask("SetHobbiesInputDialog").back();
    EXPECT_EQ(moved, -1);
    ask("SetHobbiesInputDialog").ok();
    EXPECT_EQ(moved, 0);

    const std::pair<const char*, int> hobbies[] = {{"tea tasting", 400}, {"chess", 10}};
    for (const auto& [name, cost] : hobbies) {
        Question& input = ask("SetHobbiesInputDialog");
        EXPECT_EQ(input.word(), "");
        input.write(name);
        input.ok();
        Question& amount = ask("SetHobbiesAmountDialog");
        EXPECT_EQ(amount.chosen(), 50);
        amount.choose(cost);
        amount.ok();
    }
    EXPECT_EQ(monthly("id_hobby0"), 400);
    EXPECT_EQ(life.lifestyle().getExpense("id_hobby0")->title(), "Tea Tasting");
    EXPECT_EQ(monthly("id_hobby1"), 10);
    ask("SetHobbiesInputDialog").back();
    EXPECT_EQ(moved, 2); // to the question whether there are more

    notes->clear();
    Question& wallet = ask("SetHobbiesAmountDialog", 0);
    EXPECT_TRUE(contains(wallet.text(), "Tea Tasting"));
    EXPECT_EQ(wallet.chosen(), 400);
    wallet.choose(100);
    wallet.ok();
    EXPECT_EQ(monthly("id_hobby0"), 100);
}

TEST_F(FreeTimePages, aWeddingGiftIsCash)
{
    set(Attributes::SOCIAL, 50);
    EXPECT_EQ(ask("FriendMarriedDialog").cost(), 128);
    EXPECT_TRUE(contains(page->text(), "Ben & Clara"));
    page->yes();
    EXPECT_EQ(money(), 100000 - 128);
    EXPECT_EQ(points(Attributes::SOCIAL), 52);

    life.career().setJob(1, 1, 3000);
    life.creditCards().apply(CreditCard::ID_DAYLINE);
    setMoney(127);
    ask("FriendMarriedDialog").yes();
    EXPECT_EQ(warning, "Not enough cash/savings.");
    EXPECT_EQ(moved, 0);
}

TEST_F(FreeTimePages, friendsMeetForWhatIsWrittenOnTheButton)
{
    set(Attributes::SOCIAL, 50);
    life.thoughts().setTurnsLeft(5);
    for (int seed = 0; seed < 20; ++seed) {
        Random::seedAll(std::uint64_t(seed));
        const Question& page = ask("MeetFriendsDialog");
        ASSERT_EQ(page.choices().size(), 3u);
        EXPECT_NE(page.choices()[0].label, page.choices()[1].label);
    }
    const std::string label = page->choices()[0].label;
    page->onChoice(3);
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(life.thoughts().turnsLeft(), 5);
    EXPECT_EQ(money(), 100000);

    page->onChoice(1);
    EXPECT_TRUE(contains(label, "($" + std::to_string(100000 - money()) + ")")) << label;
    EXPECT_GT(points(Attributes::SOCIAL), 50);
    EXPECT_EQ(life.thoughts().turnsLeft(), 4);
}

TEST_F(FreeTimePages, aBrokenThingCostsWhatThePlayerSpendsOnIt)
{
    for (int seed = 0; seed < 20; ++seed) {
        Random::seedAll(std::uint64_t(seed));
        notes->clear();
        const Budget& budget = ask("ItemSpoilPersonalDialog").budget();
        EXPECT_LT(budget.lowest, budget.highest);
        EXPECT_EQ(page->chosen() % budget.step, 0);
        EXPECT_FALSE(contains(page->text(), "<item>"));
    }
    page->ok();
    EXPECT_EQ(money(), 100000 - page->chosen());

    life.account().addExpense({today(), "Everything but", money() - 500}, Expense::FORCED);
    for (int seed = 0; seed < 20; ++seed) {
        Random::seedAll(std::uint64_t(seed));
        EXPECT_LE(ask("ItemSpoilPersonalDialog").budget().lowest, 500) << "nobody goes bankrupt over a laptop";
    }
}
