#include "game/Theatre.h"

#include "app/Root.h"
#include "base/LocalRecords.h"
#include "base/Text.h"
#include "events/TopTray.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/EventPopup.h"
#include "flows/Flows.h"
#include "game/Endings.h"
#include "game/GameGui.h"
#include "game/PauseMenu.h"
#include "life/clock/ChallengeData.h"
#include "life/clock/Chapter.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/ShareRewards.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/story/Vacation.h"
#include "life/words/MiscText.h"
#include "stage/AssetManager.h"
#include "stage/Stage.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"
#include "velos/SoundManager.h"

// Scenes as the life asks for them, over a street.
struct TheatreTest : Screen, Listener {
    TheatreTest()
    {
        gallery.load({"atlas/bg", "atlas/npc-age-20", "atlas/npc-chinese"});
        gallery.newStreet();
        Root::build();
        life.gameTimeline().startGame();
        life.gameTimeline().clearEventSchedule();
        life.career().setJob(Occupation::ENGINEER, 1, 3500);
        Endings::toldSignal.add(this, [this] { ++told; });
        PauseMenu::btnBackToMenuSignal.add(this, [this] { ++left; });
    }
    ~TheatreTest() override { Root::close(); }

    void play(Outside::Scene scene)
    {
        scene.whenBlack = [this, then = scene.whenBlack] {
            ++blacks;
            if (then)
                then();
        };
        scene.whenClosed = [this] { ++closes; };
        Outside::instance().playScene(scene);
    }
    void play(const char* name)
    {
        Outside::Scene scene;
        scene.name = name;
        play(scene);
    }

    // Taps on as long as there is something to see, or until that is seen.
    void watch(const std::string& until = "what nobody says")
    {
        for (int taps = 0; PopupManager::instance().hasPopup() && !robot.sees(until); ++taps) {
            ASSERT_LT(taps, 200) << "no way on";
            Point finger{240, 200};
            for (const char* answer : {"btn_ok", "btn_yes", "Claim Insurance"}) {
                if (const DisplayObject* button = robot.find(answer)) {
                    const Rectangle area = button->bounds(Stage::instance());
                    finger = {area.x + area.width / 2, area.y + area.height / 2};
                }
            }
            robot.tap(finger.x, finger.y).wait(0.2);
        }
    }
    bool isDark()
    {
        const std::vector<uint32_t> pixels = Stage::instance().snapshot(0.1).pixels;
        return std::all_of(pixels.begin(), pixels.end(), [](uint32_t pixel) { return pixel == 0xFF000000; });
    }
    std::vector<std::string> comingUp() const
    {
        std::vector<std::string> events;
        for (const GameEventSchedule& entry : life.gameTimeline().schedule())
            events.push_back(entry.gameEventId());
        return events;
    }

    Theatre theatre;
    int blacks = 0, closes = 0, told = 0, left = 0;
};

TEST_F(TheatreTest, aSceneTakesItsTimeAndComesBackToTheStreet)
{
    Outside::Scene scene;
    scene.background = BackgroundId::ID_HOME;
    scene.npc = NpcId::ID_MAMA;
    scene.isNpcSad = scene.isAvatarSad = scene.mutesMusic = true;
    scene.eventId = CommonEvents::ID_DAD_PASS_AWAY;
    play(scene);
    robot.wait(2.1);
    EXPECT_TRUE(isDark());
    robot.wait(3);
    gallery.show("scene-bad-news");
    robot.tap(240, 200).tap(240, 200).tap(240, 200).wait(1.9);
    EXPECT_EQ(blacks, 0);
    robot.wait(0.2);
    EXPECT_EQ(blacks, 1);
    EXPECT_EQ(closes, 0);
    robot.wait(2);
    EXPECT_EQ(closes, 1);
    EXPECT_FALSE(PopupManager::instance().hasPopup());
}

TEST_F(TheatreTest, scenesInARowMeetInTheDark)
{
    Outside::Scene first;
    first.name = "BirthCutScene";
    first.background = BackgroundId::ID_HOSPITAL;
    first.npc = NpcId::ID_PARTNER;
    first.whenBlack = [this] {
        Outside::Scene second;
        second.name = "WeddingCutScene";
        second.hasGuests = true;
        play(second);
    };
    play(first);
    watch("Continue");
    gallery.show("scene-birth");
    while (blacks == 0)
        robot.tap(240, 200).wait(1 / 60.0);
    for (int frames = 0; frames < 50; ++frames, robot.wait(1 / 60.0))
        ASSERT_TRUE(isDark());
    watch("Continue");
    gallery.show("scene-wedding");
    EXPECT_TRUE(robot.sees(Textures::atWedding(NpcId::ID_PARTNER))) << "in everyday clothes";
    watch();
    EXPECT_EQ(blacks, 2);
    EXPECT_EQ(closes, 2);
}

TEST_F(TheatreTest, aWarningIsReadBeforeTheCurtainRises)
{
    WarningDialog::warn("You have used $500 from your savings.");
    play("WeddingCutScene");
    robot.wait(3).tap("btn_ok").wait(0.6);
    EXPECT_TRUE(isDark());
    watch();
    EXPECT_EQ(closes, 1);
}

TEST_F(TheatreTest, whatIsWonInASceneGoesIntoTheDarkWithIt)
{
    const auto hud = Stage::instance().addChild(std::make_shared<GameGui>());
    hud->setCash(0, false);
    Outside::Scene scene;
    scene.background = BackgroundId::ID_HOME;
    scene.npc = NpcId::ID_COUSIN;
    scene.eventId = CommonEvents::ID_KIDNEY_TRANSPLANT_HOSPITAL;
    scene.whenBlack = [&] {
        hud->setCash(300);
        EXPECT_TRUE(isDark());
    };
    play(scene);
    watch("speech_bubble");
    hud->setCash(1000);
    EXPECT_TRUE(robot.wait(0.1).sees("+$1,000"));
    watch();
    EXPECT_EQ(blacks, 1);
    EXPECT_TRUE(robot.wait(0.1).sees("-$700")) << "it was paid in the dark";
    hud->removeFromParent();
}

TEST_F(TheatreTest, besideAQuestionStandTwo)
{
    life.kids().giveBirth();
    life.kids().getKidAt(0).setName("Muhammad Firdaus");
    ShareRewards::showFriendsSupplies();
    watch("speech_bubble");
    gallery.show("scene-friends");
    EXPECT_TRUE(robot.sees("michelle_20"));
    watch("btn_ok");
    gallery.show("scene-friends-question");
    EXPECT_FALSE(robot.sees("michelle_20")) << "her face would be behind it";
    watch();
}

TEST_F(TheatreTest, theDeadAreInNoPicture)
{
    life.specialEvents().setIsDadAlive(false);
    Outside::Scene scene;
    scene.name = "WeddingCutScene";
    scene.hasGuests = true;
    play(scene);
    watch("Continue");
    EXPECT_TRUE(robot.sees("mum_chinese_40"));
    EXPECT_FALSE(robot.sees("dad_chinese_40"));
    watch();

    play("OverspendCutScene");
    watch("speech_bubble");
    EXPECT_TRUE(robot.sees("mum_chinese_40_sad"));
}

TEST_F(TheatreTest, familyAndFriendsComeAndGoWhileSomebodyIsMourned)
{
    const auto lookAt = [this](const char* words, const char* name) {
        watch(words);
        gallery.show(name);
    };
    life.specialEvents().setIsDadAlive(false);
    play("DadPassAwayCutScene");
    lookAt("He drove my vegetables", "scene-mourning-aunt");
    lookAt("He taught me to reverse", "scene-mourning-cousin");
    lookAt("He repaired my bicycle", "scene-mourning-friends");
    EXPECT_TRUE(robot.sees("mum_chinese_40_sad"));
    watch();

    life.specialEvents().setIsMumAlive(false);
    for (const bool isMarried : {false, true}) {
        life.player().setIsMarried(isMarried);
        play("MumPassAwayCutScene");
        watch("She asked me three questions");
        gallery.show(isMarried ? "scene-mourning-together" : "scene-mourning-alone");
        EXPECT_EQ(robot.sees(Textures::npcSad(NpcId::ID_PARTNER)), isMarried);
        EXPECT_FALSE(robot.sees("mum_chinese_40_sad"));
        watch();
    }
    EXPECT_EQ(closes, 3);
}

TEST_F(TheatreTest, aKidneyIsGiven)
{
    registerFlows();
    life.attributes().addPoint(Attributes::HEALTH, 100);
    std::make_shared<EventPopup>(life.chapter().getEventViewData(CommonEvents::ID_KIDNEY_TRANSPLANT, 0))->show();
    watch("speech_bubble");
    gallery.show("scene-kidney-home");
    robot.tap(240, 200).tap(240, 200).wait(2 + 1 + 2.1);
    gallery.show("scene-kidney-arrival");
    robot.wait(2 + 2 + 1 + 2);
    gallery.show("scene-kidney-operation");
    EXPECT_FALSE(robot.sees(Textures::avatarIdle()));
    robot.wait(2 + 2 + 1 + 2 + 3);
    gallery.show("scene-kidney-waiting");
    watch("You're both well.");
    gallery.show("scene-kidney-given");
    EXPECT_EQ(life.attributes().getAttribute(Attributes::HEALTH), 100);
    watch();
    EXPECT_EQ(life.attributes().getAttribute(Attributes::HEALTH), 70);
}

TEST_F(TheatreTest, whoeverHadTimeForOthersIsMissedByMany)
{
    struct Case {
        const char* name;
        int career, social;
        bool hasManyGuests, hasThirdNotice;
    };
    life.player().setName("Muhammad Firdaus");
    for (const Case& remembered :
        {Case{"alone", 0, 39, false, false}, {"by-some", 75, 74, false, false}, {"by-many", 75, 75, true, true}}) {
        for (const auto& [id, points] :
            {std::pair{Attributes::CAREER, remembered.career}, {Attributes::SOCIAL, remembered.social}})
            life.attributes().addPoint(id, points - life.attributes().getAttribute(id));
        play("DeathCutScene");
        watch(Textures::FUNERAL_1);
        watch("Continue");
        gallery.show(std::string{"scene-funeral-"} + remembered.name);
        EXPECT_EQ(robot.sees(Textures::FUNERAL_2), remembered.social >= 40);
        EXPECT_EQ(robot.sees(Textures::FUNERAL_3), remembered.hasManyGuests);
        robot.tap(240, 200);
        watch("Continue");
        gallery.show(std::string{"scene-obituary-"} + remembered.name);
        EXPECT_EQ(robot.sees(Textures::OBITUARY_PORTRAIT_2), !remembered.hasThirdNotice);
        watch("THE END");
        watch();
    }
    EXPECT_EQ(left, 3);
}

TEST_F(TheatreTest, whatNobodyHasDrawnIsLivedThroughUnseen)
{
    testing::internal::CaptureStderr();
    play("FireworksCutScene");
    EXPECT_NE(testing::internal::GetCapturedStderr().find("FireworksCutScene"), std::string::npos);
    EXPECT_FALSE(PopupManager::instance().hasPopup());
    EXPECT_EQ(blacks, 1);
    EXPECT_EQ(closes, 1);
}

TEST_F(TheatreTest, everyPlaceToFlyToIsDrawn)
{
    for (const char* trip : {MiscText::GRAD_TRIP_PLACES, MiscText::HOLIDAY_PLACES, MiscText::FAMILY_HOLIDAY_PLACES}) {
        for (const std::string& tier : MiscText::getTexts(trip)) {
            for (const std::string& place : split(tier, ", "))
                EXPECT_TRUE(AssetManager::instance().getTexture(Textures::shoreOf(place))) << place;
        }
    }
}

TEST_F(TheatreTest, aHolidayMayEndInAHospital)
{
    life.player().setIsMarried(true);
    for (int kids = 0; kids < 3; ++kids) {
        life.kids().giveBirth();
        life.gameTimeline().setCurrentDate(today().plusYears(4));
    }
    life.player().setTravelCount(life.player().travelCurse());
    Outside::Scene scene;
    scene.name = "VacationCutScene";
    scene.background = BackgroundId::ID_BEACH;
    scene.vacation = std::make_shared<Vacation>();
    scene.vacation->companion = NpcId::ID_PARTNER;
    scene.vacation->destination = "Hong Kong";
    scene.vacation->isInsured = true;
    play(scene);
    watch("Continue");
    EXPECT_TRUE(robot.sees("shore_hong_kong"));
    gallery.show("scene-beach");
    EXPECT_TRUE(robot.sees(Textures::npcIdle(NpcId::ID_SWIMMER, 0))) << "nobody comes in uniform";
    watch("background_bank");
    gallery.show("scene-insurer");
    watch();
    EXPECT_EQ(blacks, 1);
    EXPECT_EQ(life.player().travelCount(), life.player().travelCurse() + 1);
}

TEST_F(TheatreTest, theFirstActEndsAtTheHospitalAndLeadsIntoTheSecond)
{
    Friends friends; // who can be shown what the player sees
    TopTray::clear();
    TopTray::instance().init();
    life.lifestyle().setExpense(RecurringExpense::ID_DAD_INSURANCE, 20);
    play("EndAct1CutScene");
    watch("Go back in to him, Mama. I'll do the forms.");
    robot.tap(240, 200).wait(4);
    EXPECT_GE(robot.find("mum_chinese_40_sad")->x(), Stage::WIDTH) << "she has gone in to him";
    EXPECT_TRUE(robot.sees("speech_bubble"));
    watch("You have reached\nthe end of Act 1...");
    EXPECT_EQ(life.actId(), 2);
    watch("background_ui");
    robot.wait(2);
    gallery.show("scene-life-review");
    EXPECT_FALSE(robot.reaches("btn_screenshot")) << "it would lie on what the player is worth";
    watch();
    EXPECT_EQ(comingUp(),
        (std::vector<std::string>{CommonEvents::ID_DAD_DIALYSIS_THOUGHT_UNLOCKED, CommonEvents::ID_RETIRE_UNLOCKED,
            CommonEvents::ID_DAD_INSURANCE_REGRET}));
    EXPECT_EQ(closes, 1);
    EXPECT_EQ(told, 0);
    TopTray::clear();
}

TEST_F(TheatreTest, aLifeFromAnOldVersionEndsWithItsFirstAct)
{
    life.load({{"isMigratedData", true}});
    play("EndAct1CutScene");
    watch("start a new game");
    gallery.show("scene-old-version");
    watch();
    EXPECT_EQ(told, 1);
    EXPECT_EQ(life.actId(), 2);
    EXPECT_TRUE(comingUp().empty());
}

TEST_F(TheatreTest, theDoctorEndsTheStoryAndAFullDeviceLosesNoLife)
{
    struct FullDevice : LocalRecordsInMemory {
        bool write(const std::string&, const std::string&, const std::string&) override { return false; }
    };
    life.nextAct();
    play("PlayerVisitDoctorCutScene");
    watch("I could use long words, but you know the short one from your father. Kidney.");
    robot.wait(2);
    gallery.show("scene-diagnosis");
    watch("Would you like to save your game?");
    EXPECT_EQ(life.actId(), 3);
    LocalRecords::use(std::make_unique<FullDevice>());
    robot.tap("btn_yes");
    EXPECT_TRUE(robot.sees("Would you like to save your game?"));
    LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
    robot.tap("btn_yes");
    watch();
    EXPECT_EQ(told, 1);
}

TEST_F(TheatreTest, endingsLeadToTheMenu)
{
    life.challenges().setChallenge(ChallengeData::CHALLENGES_FRESH_GRAD);
    gallery.load({"audio/Amb_HDB.ogg"});
    int ended = 0;
    for (const char* ending : {"ChallengeSuccessCutScene", "ChallengeFailCutScene", "OverspendCutScene"}) {
        SoundManager::playAmbient(Sounds::AMBIENT_HDB);
        ASSERT_EQ(SoundManager::ambientName(), Sounds::AMBIENT_HDB);
        play(ending);
        watch("Continue");
        EXPECT_EQ(SoundManager::ambientName(), "") << "the street is far away";
        gallery.show(std::string{"scene-"} + ending);
        watch();
        EXPECT_EQ(left, ++ended) << ending;
    }
    play("WeddingCutScene");
    EXPECT_FALSE(PopupManager::instance().hasPopup()) << "nobody who is bankrupt goes on";
}
