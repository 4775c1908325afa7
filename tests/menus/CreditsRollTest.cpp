#include "menus/CreditsRoll.h"
#include "life/story/Textures.h"
#include "life/words/Credits.h"
#include "stage/Image.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct CreditsRollTest : Screen {
    CreditsRollTest()
    {
        gallery.load({"atlas/bg"});
        std::make_shared<CreditsRoll>()->show();
    }
    bool isUp() { return PopupManager::instance().hasPopup(); }
    bool reads(const std::string& words)
    {
        const DisplayObject* text = robot.find(words);
        return text && text->alpha() == 1;
    }
};

TEST_F(CreditsRollTest, everybodyIsReadAndThenItEnds)
{
    robot.wait(4);
    gallery.show("credits-logos");
    int page = 0;
    for (const Credits::Section& section : Credits::sections()) {
        const std::string last = section.people.back().first;
        for (int tenths = 0; !reads(last); ++tenths, robot.wait(0.1))
            ASSERT_LT(tenths, 70) << last;
        EXPECT_TRUE(reads(section.title));
        gallery.show("credits-" + std::to_string(++page));
    }
    EXPECT_FALSE(robot.sees("background_beach"));
    EXPECT_TRUE(isUp());
    robot.wait(5 + 0.5 + 1.1);
    EXPECT_FALSE(isUp());
}

TEST_F(CreditsRollTest, aTapEndsItWithoutAnotherPage)
{
    robot.wait(7.6).tap(240, 200).wait(0.8);
    EXPECT_TRUE(isUp());
    EXPECT_FALSE(robot.sees(Credits::sections()[0].title));
    robot.wait(0.4);
    EXPECT_FALSE(isUp());
}
