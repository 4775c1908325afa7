#include "app/AssetLoader.h"
#include "app/LoadScreen2.h"
#include "app/MenuConfirmPopup.h"
#include "app/SaveFeedback.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "stage/AssetManager.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "tests/robot/Robot.h"
#include "velos/PopupManager.h"

struct Overlays : testing::Test {
    Robot robot;

    void load(int set)
    {
        bool isIn = false;
        AssetLoader::updateAssets(set, [&] { isIn = true; });
        EXPECT_FALSE(isIn);
        EXPECT_TRUE(LoadScreen2::instance().isUp());
        robot.wait(0.1);
        EXPECT_FALSE(isIn) << "the full bar can be seen";
        robot.wait(0.2);
        EXPECT_TRUE(isIn);
        EXPECT_FALSE(LoadScreen2::instance().isUp());
    }
    static bool has(const char* atlas) { return AssetManager::instance().getTextureAtlas(atlas); }
};

TEST_F(Overlays, theSpinnerEndsWithTheAnswerAlsoWhenThePlayerHasGoneOn)
{
    auto page = std::make_unique<Listener>();
    const auto answer = whileSpinning(whileAlive(page.get(), [] { ADD_FAILURE() << "nobody is left to hear it"; }));
    EXPECT_TRUE(LoadScreen2::instance().isUp());
    page.reset();
    answer();
    EXPECT_FALSE(LoadScreen2::instance().isUp());
}

TEST_F(Overlays, eachScreenHasItsPictures)
{
    GameManager& life = GameManager::instance();
    life.reset();
    life.player().setGender(Player::GENDER_FEMALE);
    life.player().setRace(Player::RACE_MALAY);
    load(AssetLoader::ID_GAME);
    EXPECT_TRUE(has("npc-age-20") && has("npc-malay") && has("girl_walk_20_malay") && has("hud"));
    const Texture kept = AssetManager::instance().getTexture("michelle_20");
    ASSERT_TRUE(kept);

    life.gameTimeline().setChapterId(2);
    load(AssetLoader::ID_EPISODE_END);
    EXPECT_FALSE(has("npc-age-20") || has("girl_walk_20_malay"));
    EXPECT_TRUE(has("npc-age-40") && has("npc-malay") && has("girl_walk_40_malay"));
    EXPECT_GT(kept.width(), 0) << "what is still shown keeps its picture";
    life.reset();

    load(AssetLoader::ID_MENU);
    EXPECT_TRUE(has("menus") && has("buttons"));
    EXPECT_FALSE(has("hud") || has("npc-malay"));
    load(AssetLoader::ID_MENU);
}

TEST_F(Overlays, twoChangesOfPicturesInARowBothComplete)
{
    std::string done;
    AssetLoader::updateAssets(AssetLoader::ID_CREDITS, [&] {
        done += has("streets") ? "credits " : "?";
        AssetLoader::updateAssets(AssetLoader::ID_MENU, [&] { done += has("streets") ? "?" : "menu"; });
    });
    AssetLoader::updateAssets(AssetLoader::ID_MONEY_TOOLS, [&] { done += has("wallet") ? "tools " : "?"; });
    robot.wait(2);
    EXPECT_EQ(done, "credits tools menu");
}

TEST_F(Overlays, aQuestionTakesThePlaceOfTheOneBefore)
{
    load(AssetLoader::ID_MENU);
    const auto popup = std::make_shared<MenuConfirmPopup>();
    std::string answers;
    popup->tell("One?", [&] { answers += "1"; });
    EXPECT_FALSE(robot.sees("btn_back"));
    popup->setData("Two?", [&] { popup->setData("Three?", {}, [&] { answers += "b"; }); });
    EXPECT_TRUE(robot.sees("btn_back"));
    robot.tap(5, 5).tap("btn_ok").tap("btn_back");
    EXPECT_EQ(answers, "b");
    EXPECT_FALSE(PopupManager::instance().hasPopup());
    popup->hide();
}

TEST_F(Overlays, theToastStaysTwoSecondsFromItsLastWord)
{
    SaveFeedback::show(SaveFeedback::SAVE);
    robot.wait(1.5);
    SaveFeedback::show(SaveFeedback::ERROR, "The disk is full.");
    robot.wait(1.9);
    EXPECT_TRUE(robot.sees("Error: The disk is full."));
    robot.wait(0.2);
    EXPECT_FALSE(robot.sees("Error: The disk is full."));
}

TEST_F(Overlays, aToastWaitsForWhatCameUpWithItAndAnErrorComesAgain)
{
    const auto cover = std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0);
    SaveFeedback::show(SaveFeedback::ERROR, "The disk is full.");
    Stage::instance().addChild(cover);
    EXPECT_FALSE(robot.wait(3).sees("Error: The disk is full."));
    cover->removeFromParent();
    EXPECT_TRUE(robot.wait(1).sees("Error: The disk is full."));
    Stage::instance().addChild(cover);
    EXPECT_TRUE(robot.wait(2).sees("Error: The disk is full.")) << "above what covered it";
    EXPECT_FALSE(robot.wait(2).sees("Error: The disk is full."));
}
