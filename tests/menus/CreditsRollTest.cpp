#include "menus/CreditsRoll.h"
#include "life/story/Textures.h"
#include "life/words/Credits.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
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
    // Where the lines with these words begin and end.
    std::pair<double, double> edges(const std::string& words)
    {
        const auto& list = dynamic_cast<const TextField&>(*robot.find(words));
        const Rectangle lines = list.textBounds();
        return {list.x() + lines.x, list.x() + lines.right()};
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
        const auto& [name, role] = section.people.front();
        EXPECT_NEAR(edges(name).first, Stage::WIDTH - edges(role.empty() ? name : role).second, 2) << section.title;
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
