#include "game/GameScene.h"

#include "app/LoadScreen2.h"
#include "app/MenuConfirmPopup.h"
#include "app/SaveFeedback.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "events/SocialHandler.h"
#include "events/TopTray.h"
#include "events/pages/EventPopup.h"
#include "events/pages/PageRegistry.h"
#include "game/GameGui.h"
#include "game/PauseMenu.h"
#include "game/TutorialFlow.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/shares/Investment.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/save/SaveManager.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "stage/Button.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"
#include "world/Avatar.h"
#include "world/GameView.h"

// A life on the screen, from its first day.
struct GameSceneTest : Screen {
    GameSceneTest()
    {
        gallery.load({"atlas/bg", "atlas/npc-age-20", "atlas/npc-chinese", "atlas/avatar-walk/boy_walk_20_chinese"});
        Outside::instance().isAnythingOpen = [] { return PopupManager::instance().hasPopup(); };
        life.player().setGender(Player::GENDER_MALE);
        life.player().setName("Kai");
        begin();
    }
    void begin()
    {
        scene = gallery.newPage().addChild(std::make_shared<GameScene>());
        scene->init();
    }
    void leave() // there is one at a time
    {
        scene->deinit();
        scene->removeFromParent();
        scene.reset();
        robot.wait(0.1);
    }
    ~GameSceneTest() override { scene->deinit(); }

    // Past the first words, with no lesson to come.
    void letTimeRun()
    {
        life.setIsTutorial(false);
        robot.wait(0.5);
        while (life.isPaused())
            robot.tap(240, 200).wait(0.2);
        life.gameTimeline().clearEventSchedule();
    }
    // She is still on her way out then.
    void hearOutTheAunt()
    {
        scene->visit("auntActiveAging");
        robot.waitFor("speech_bubble");
        while (robot.sees("speech_bubble"))
            robot.tap(240, 200);
    }

    std::shared_ptr<GameScene> scene;
};

TEST_F(GameSceneTest, somebodyComesByHasTheirSayAndLeaves)
{
    robot.wait(1);
    gallery.show("game-chapter");
    robot.waitFor("speech_bubble").wait(0.7);
    gallery.show("game-first-day");
    while (today() == life.GAME_START_DATE_OBJECT()) // the player talks to themselves, then time runs
        robot.tap(240, 200).wait(0.2);
    robot.wait(3);
    gallery.show("game-visit");
    EXPECT_TRUE(life.isPaused()) << "Papa is talking";
    const Date day = today();
    robot.wait(3);
    EXPECT_EQ(today(), day);
    for (int taps = 0; today() == day && taps < 50; ++taps) {
        robot.sees("btn_ok")                 ? robot.tap("btn_ok")
            : robot.sees("tutorial_overlay") ? robot.tap("tutorial_overlay")
                                             : robot.tap(240, 200).wait(0.2);
    }
    EXPECT_NE(today(), day);
}

TEST_F(GameSceneTest, canBePausedAnywhereButSavedOnlyBetweenVisits)
{
    robot.waitFor("speech_bubble").wait(0.1).tap("btn_pause");
    EXPECT_FALSE(robot.sees("Save Game"));
    robot.tap("Resume");
    while (life.isPaused())
        robot.tap(240, 200).wait(0.2);
    robot.tap("btn_pause");
    gallery.show("game-pause");
    ASSERT_TRUE(robot.sees("Save Game"));
    SaveFeedback::show(SaveFeedback::SAVE);
    robot.wait(0.1);
    gallery.show("game-pause-saved");
    const auto place = [&](const char* words) { return robot.find(words)->bounds(Stage::instance()); };
    for (const char* button : {"Save Game", "Resume"})
        EXPECT_TRUE(place(button).intersection(place("Data Saved!")).isEmpty()) << button;
}

TEST_F(GameSceneTest, afterTheFirstMonthThePlayerHearsOfBankruptcy)
{
    letTimeRun();
    scene->visit("playerNoOverspent");
    DisplayObject* visit = robot.waitFor("speech_bubble").find("speech_bubble");
    while (!dynamic_cast<EventPopup*>(visit))
        visit = visit->parent();
    static_cast<EventPopup*>(visit)->hide(); // without its lesson
    const auto saved = [] { return SaveManager::getSaves().front().at("gameTimeline"); };
    const Tree before = saved();
    robot.wait(0.1).tap("btnWallet").wait(0.1).tap(Textures::WALLET_CLOSE).tap("btn_pause");
    EXPECT_FALSE(robot.sees("Save Game")) << "nor may the player";
    robot.tap("Resume").waitFor("The Simulator will end").tap("btn_ok");
    gallery.show("game-bankruptcy");
    EXPECT_TRUE(robot.sees("the wallet will show you"));
    EXPECT_EQ(saved(), before) << "whoever left now would never hear the rest";
    robot.tap("btn_ok").wait(0.1);
    EXPECT_NE(saved(), before);
}

TEST_F(GameSceneTest, whoeverIsBankruptHearsOfNothingElse)
{
    letTimeRun();
    life.gameTimeline().setCurrentDate(Account::START_CHECKING_CASHFLOW_DATE().plusDays(1));
    life.account().addExpense({today(), "A boat", 5000}, Expense::FORCED);
    life.account().checkForBankruptcy();
    life.account().checkCashflow();
    robot.wait(3);
    EXPECT_FALSE(robot.sees("You are spending more"));
}

TEST_F(GameSceneTest, aLifeCardBeginsABigDecision)
{
    letTimeRun();
    robot.tap("btnLifeCards").wait(0.5);
    gallery.show("game-life-cards");
    EXPECT_TRUE(life.isPaused());
    robot.drag({400, 250}, {300, 250}).wait(1);
    EXPECT_TRUE(robot.sees("Buy Car")) << "a swipe plays no card";
    robot.tap("buy_car").tap("btn_toyota").tap("btn_close");
    EXPECT_FALSE(life.isPaused());
}

TEST_F(GameSceneTest, whoeverHasDecidedSomethingBigMayCloseTheWindow)
{
    const auto savedOn = [] { return SaveManager::getSaves().front().at(SaveManager::INFO_DATE); };
    letTimeRun();
    life.gameTimeline().setCurrentDate({2014, 6, 9});
    robot.tap("btnLifeCards").tap("buy_car").tap("btn_toyota").tap("btn_close").wait(0.1);
    EXPECT_EQ(savedOn(), "09/07/2014");
    life.gameTimeline().setCurrentDate({2014, 6, 12});
    robot.tap("btnWallet").wait(1).tap(Textures::WALLET_CLOSE).wait(0.1);
    EXPECT_EQ(savedOn(), "12/07/2014");
}

// Once the aunt has had her say, the player may begin a decision before she is gone.
TEST_F(GameSceneTest, whoeverIsLeavingMakesRoomForADecision)
{
    letTimeRun();
    hearOutTheAunt();
    EXPECT_TRUE(robot.sees(Textures::npcIdle(NpcId::ID_AUNT)));
    robot.tap("btnLifeCards").tap("Buy House");
    gallery.show("game-one-visitor");
    EXPECT_TRUE(robot.sees(Textures::npcIdle(NpcId::ID_LOAN_OFFICER)));
    EXPECT_FALSE(robot.sees(Textures::npcIdle(NpcId::ID_AUNT)));
    robot.tap("btn_close");
    PageRegistry::make("KidFlow", 0)->show(); // with nobody but the player
    EXPECT_FALSE(robot.wait(0.1).sees(Textures::npcIdle(NpcId::ID_AUNT)));
}

TEST_F(GameSceneTest, theMetersCanBeReadOnAPhone)
{
    letTimeRun();
    scene->gui().showAttributes();
    for (const Attributes::Id id : Attributes::ATTRIBUTES)
        life.attributes().addPoint(id, 100);
    for (const char* widest : {"Career: 100", "Health: 100", "Social: 100", "Stress: 100"})
        EXPECT_GE(dynamic_cast<TextField&>(*robot.find(widest)).writtenSize(), 10) << widest;
    robot.wait(2);
    life.career().setJob(Occupation::ACCOUNTANT, 5, 12345);
    scene->gui().setCash(1234567);
    scene->gui().setCash(0);
    scene->gui().usedSavings(123456);
    robot.wait(0.1);
    gallery.show("game-meters");
}

TEST_F(GameSceneTest, lastMonthsCostsAreNotTakenForThoseOfADecision)
{
    letTimeRun();
    GameGui& gui = scene->gui();
    gui.setCash(5000);
    gui.setCash(4700); // waits for the gain to clear off
    robot.tap("btnLifeCards").wait(0.1);
    EXPECT_FALSE(robot.sees("+" + dollars(4900))) << "it doesn't float over the cards";
    robot.tap("buy_car").wait(1);
    EXPECT_FALSE(robot.sees(dollars(-300)));
    gui.setCash(4900);
    gui.setCash(4500);
    robot.wait(2).tap("btn_close").wait(0.1);
    EXPECT_TRUE(robot.sees(dollars(-400))) << "it was paid on that page";
}

TEST_F(GameSceneTest, whoeverTheWalletSendsForLeadsBackToIt)
{
    letTimeRun();
    life.gameTimeline().setCurrentDate({2014, 10, 5});
    life.insurance().unlockIntegratedShield();
    life.investment().activate();
    struct Visit {
        const char* account;
        std::vector<const char*> order;
        const char* leave;
    };
    for (const auto& [account, order, leave] : {Visit{"Credit Cards", {"Apply"}, "btn_cancel"},
             Visit{"Insurance", {"Buy", "Integrated Shield", "btn_ok"}, "btn_close"},
             Visit{"Investments", {"Investment\nProfile"}, "btn_no"}}) {
        robot.tap("btnWallet").tap(account).wait(1); // it comes up
        for (const char* button : order)
            robot.waitFor(button).tap(button);
        robot.waitFor(leave).tap(leave).wait(0.5);
        if (robot.sees("speech_bubble"))
            robot.tap(240, 200).wait(0.5);
        gallery.show(std::string{"game-wallet-again-"} + account[0]);
        EXPECT_TRUE(robot.reaches(order.front())) << "as it was left";
        robot.tap("btn_wallet_close").wait(2);
        EXPECT_FALSE(life.isPaused());
    }
}

TEST_F(GameSceneTest, theFirstCardIsExplainedBeforeTheWalletIsOpenAgain)
{
    letTimeRun();
    life.gameTimeline().setCurrentDate({2014, 10, 5});
    life.career().setJob(Occupation::ACCOUNTANT, 1, 7000); // enough for every card
    life.gameTimeline().clearEventSchedule();
    robot.tap("btnWallet").tap("Credit Cards").wait(1).tap("Apply").waitFor("btn_apply").tap("btn_apply");
    robot.tap("btn_ok").tap("btn_ok").tap(240, 150).wait(0.5).tap("btnWallet");
    EXPECT_FALSE(robot.sees("btn_wallet_close")) << "the card could be given back before its lesson";
    robot.waitFor("speech_bubble");
    EXPECT_TRUE(robot.sees("Your first card!"));
}

TEST_F(GameSceneTest, nobodyIsSentForTwiceWhileSomebodyElseIsLeaving)
{
    letTimeRun();
    hearOutTheAunt();
    scene->playLifeCard(LifeCards::ID_PET);
    robot.wait(0.1);
    EXPECT_TRUE(robot.sees(Textures::npcIdle(NpcId::ID_AUNT)));
    EXPECT_FALSE(dynamic_cast<Button&>(*robot.find("btnLifeCards")).enabled());
}

TEST_F(GameSceneTest, atAMonthsEndNoButtonFlickers)
{
    letTimeRun();
    const Date lastDay = today().plusDays(1);
    life.gameTimeline().addGameEvent(lastDay, CommonEvents::ID_MONTH_ENDED);
    while (today() <= lastDay) {
        robot.frame(1. / 60);
        ASSERT_TRUE(dynamic_cast<Button&>(*robot.find("btnWallet")).enabled());
    }
}

TEST_F(GameSceneTest, whoeverGivesTheirFirstCardBackAtOnceIsTaughtNothingAboutIt)
{
    letTimeRun();
    const auto event = std::make_shared<EventViewData>(0, -1);
    event->addFlow("TutorialFlow", TutorialFlow::CREDIT_CARD);
    std::make_shared<EventPopup>(event)->show();
    EXPECT_FALSE(life.isPaused());
}

TEST_F(GameSceneTest, inAChallengeItsGoalsAreOneTapAway)
{
    leave();
    life.setMode(GameManager::MODE_CHALLENGE);
    begin();
    letTimeRun();
    gallery.show("game-challenge");
    robot.tap("Challenge Progress");
    EXPECT_TRUE(robot.sees("Save $100,000 by age 30"));
    robot.tap("btn_ok");
    EXPECT_FALSE(life.isPaused());
}

TEST_F(GameSceneTest, nobodyLivesAtTheDoctors)
{
    letTimeRun();
    scene->visit("fallSick");
    robot.waitFor("speech_bubble");
    EXPECT_TRUE(robot.sees(Textures::GAME_BACKGROUND_HOSPITAL));
    while (life.isPaused())
        robot.sees("btn_ok") ? robot.tap("btn_ok") : robot.tap(240, 200).wait(0.2);
    robot.wait(3);
    EXPECT_FALSE(robot.sees(Textures::GAME_BACKGROUND_HOSPITAL));
}

TEST_F(GameSceneTest, aFaceFitsTheNewsUntilThereIsBetterNews)
{
    letTimeRun();
    const auto listen = [&](const char* event) {
        scene->visit(event);
        robot.waitFor("speech_bubble");
        while (life.isPaused())
            robot.tap(240, 200).wait(0.2);
    };
    const auto walksSadly = [&] {
        for (int step = 1; step <= 8; ++step) {
            if (robot.sees(Textures::AVATAR_SAD_WALK + std::to_string(step)))
                return true;
        }
        return false;
    };
    listen("careerSaved");
    EXPECT_TRUE(walksSadly());
    gallery.show("game-after-bad-news");
    robot.wait(3);
    scene->visit("updateStockHistory1d");
    robot.wait(0.1);
    EXPECT_TRUE(walksSadly()) << "nobody has said anything";
    listen("auntActiveAging");
    EXPECT_FALSE(walksSadly());

    robot.wait(3);
    scene->visit("mumPassAwayCutScene");
    EXPECT_TRUE(robot.wait(0.5).sees(Textures::avatarSad())) << "on the way into the farewell";
    gallery.show("game-into-a-farewell");
    while (life.isPaused())
        robot.tap(240, 200).wait(0.2);
    listen("auntActiveAging");
    EXPECT_TRUE(walksSadly()) << "one visit doesn't end the mourning";
    life.gameTimeline().setCurrentDate(today().plusDays(50));
    listen("auntActiveAging");
    EXPECT_FALSE(walksSadly());
}

TEST_F(GameSceneTest, friendsForgetWhatAnotherLifeHasToldThem)
{
    const Friends friends;
    SocialHandler::shareEvent(SocialHandler::EVENT_PREGNANT, {}, [] {});
    robot.tap("btn_ok");
    EXPECT_TRUE(SocialHandler::isLastShared(SocialHandler::EVENT_PREGNANT));
    leave();
    begin();
    EXPECT_FALSE(SocialHandler::isLastShared(SocialHandler::EVENT_PREGNANT));
}

TEST_F(GameSceneTest, thereIsTimeToThink)
{
    letTimeRun();
    life.thoughts().setIsTurnsAllowed(true);
    life.thoughts().setTurnsLeft(2);
    life.thoughts().setDefaultThoughts({"exercise", "meetFriends", "travel", "upgradeSkills", "a", "b", "c"});
    scene->view().playerAvatar().onHideEvent();
    robot.wait(0.5);
    gallery.show("game-time-to-think");
    robot.tap(90, 150).wait(0.2);
    gallery.show("game-thoughts");
    robot.tap("btn_arrow").tap(20, 300);
    EXPECT_FALSE(life.isPaused());

    scene->visit("auntActiveAging");
    robot.waitFor("speech_bubble");
    while (robot.sees("speech_bubble"))
        robot.tap(240, 200);
    robot.tap(90, 150);
    EXPECT_TRUE(life.isPaused()) << "the next visitor may come at once";
}

TEST_F(GameSceneTest, noPictureOfALifeIsKeptAfterIt)
{
    letTimeRun();
    const std::weak_ptr<DisplayObject> walk = scene->view().playerAvatar().childAt(0);
    leave();
    EXPECT_TRUE(walk.expired()) << "nor is its whole atlas";
    begin();
}

TEST_F(GameSceneTest, theLessonAboutThoughtsWaitsForWhoeverLeavesTheGame)
{
    letTimeRun();
    life.gameTimeline().setCurrentDate({2014, 6, 22});
    life.thoughts().setIsTurnsAllowed(true);
    life.thoughts().setTurnsLeft(1);
    scene->visit("introResume");
    robot.waitFor("speech_bubble");
    while (robot.sees("speech_bubble"))
        robot.tap(240, 200).wait(0.2);
    robot.waitFor("Tap yourself");
}

TEST_F(GameSceneTest, theFirstJobIsALesson)
{
    letTimeRun();
    scene->visit("setJob");
    robot.waitFor("speech_bubble").tap(240, 200).wait(0.5);
    gallery.show("lesson-find-life-cards");
    robot.tap("tutorial_overlay").wait(0.5);
    gallery.show("lesson-life-cards");
    robot.tap("btn_ok").wait(0.5);
    gallery.show("lesson-swipe");
    EXPECT_FALSE(robot.reaches("get_a_job")) << "swipe first";
    robot.drag({400, 250}, {397, 250}).wait(0.5);
    EXPECT_TRUE(robot.sees("SWIPE")) << "the card is still out of sight";
    robot.drag({400, 250}, {250, 250}).wait(1);
    gallery.show("lesson-tap");
    robot.tap("get_a_job").wait(0.2);
    EXPECT_TRUE(robot.sees("SetJobDialog"));
    EXPECT_FALSE(robot.sees("btn_close"));
}

TEST_F(GameSceneTest, theWalletIsALesson)
{
    letTimeRun();
    auto event = std::make_shared<EventViewData>(0, -1);
    event->addFlow("TutorialFlow", TutorialFlow::WALLET_SAVINGS);
    event->addFlow("TutorialFlow", TutorialFlow::ATTRIBUTES);
    event->addFlow("TutorialFlow", TutorialFlow::INVESTMENT);
    life.insurance().unlockAccident(); // which comes before
    life.investment().activate();
    const auto popup = std::make_shared<EventPopup>(event);
    popup->show();
    robot.wait(0.5);
    scene->gui().showAttributes();
    gallery.show("lesson-find-wallet");
    robot.tap("tutorial_overlay").wait(0.6);
    gallery.show("lesson-savings");
    robot.tap(20, 20).wait(0.5);
    gallery.show("lesson-close-wallet");
    robot.tap("tutorial_overlay").wait(0.6);
    gallery.show("lesson-attributes");
    robot.tap(20, 20).wait(0.2).tap("tutorial_overlay").wait(0.6);
    gallery.show("lesson-investments");
    robot.tap("Investments").wait(0.2);
    EXPECT_FALSE(popup->stage());
}

TEST_F(GameSceneTest, aLessonHearsNoTapOnWhatLiesOverIt)
{
    letTimeRun();
    auto event = std::make_shared<EventViewData>(0, -1);
    event->addFlow("TutorialFlow", TutorialFlow::WALLET_EXPENSES);
    std::make_shared<EventPopup>(event)->show();
    robot.wait(0.5).tap("tutorial_overlay").wait(0.6).tap(270, 25).wait(0.2);
    const auto question = std::make_shared<MenuConfirmPopup>();
    question->setData("Leave Fernwick?");
    constexpr Point EDIT{300, 89};
    robot.tap(EDIT.x, EDIT.y);
    question->hide();
    robot.tap(EDIT.x, EDIT.y);
    EXPECT_TRUE(robot.sees(Textures::BTN_LIFESTYLE_OK)) << "it still waits for the button";
}

TEST_F(GameSceneTest, anEpisodeIsLookedBackOnBeforeTheNextBegins)
{
    letTimeRun();
    GameTimeline& clock = life.gameTimeline();
    const int episode = clock.episode();
    clock.episodeEndedSignal.dispatch();
    robot.wait(0.1);
    gallery.show("game-review");
    EXPECT_TRUE(life.isPaused());
    robot.tap("btn_ok").wait(0.1);
    EXPECT_FALSE(life.isPaused());
    EXPECT_EQ(clock.episode(), episode + 1);
}

TEST_F(GameSceneTest, noSaveCanFallBetweenAnEpisodeAndItsReview)
{
    letTimeRun();
    GameTimeline& clock = life.gameTimeline();
    clock.addGameEventToday(CommonEvents::ID_EPISODE_ENDED);
    while (!clock.schedule().empty())
        robot.wait(1 / 60.0);
    TopTray::instance().btnPauseSignal.dispatch(); // the finger is that fast
    EXPECT_TRUE(robot.sees("Resume"));
    EXPECT_FALSE(robot.sees("Save Game")) << "a life without its review would never come to the next episode";
}

TEST_F(GameSceneTest, reviewLoadingBarCardAndMessageComeOneAfterTheOther)
{
    letTimeRun();
    GameTimeline& clock = life.gameTimeline();
    while (clock.episodesLeft() > 1)
        clock.endEpisode();
    clock.clearEventSchedule();
    Outside::instance().showSaveToast
        = [](Outside::Toast, const auto&) { SaveFeedback::show(SaveFeedback::AUTO_SAVE); };
    clock.episodeEndedSignal.dispatch();
    robot.wait(0.1).tap("btn_ok");
    std::string order;
    for (int frames = 0; !contains(order, "message"); ++frames) {
        ASSERT_LT(frames, 1200) << order;
        std::string seen;
        for (const auto& [what, isSeen] :
            {std::pair{"review ", robot.sees("Earned")}, {"bar ", LoadScreen2::instance().isUp()},
                {"card ", robot.sees("Chapter 2")}, {"message", robot.sees("Data Auto-Saved!")}})
            seen += isSeen ? what : "";
        if (!order.ends_with(seen))
            order += seen;
        robot.wait(1 / 60.0);
    }
    EXPECT_EQ(order, "review bar card message");
    gallery.show("game-chapter-saved");
    Outside::instance().showSaveToast = [](Outside::Toast, const auto&) {};
}

TEST_F(GameSceneTest, aDeveloperTakesShortcuts)
{
    letTimeRun();
    const auto open = [&] { robot.tap("AGE").tap("AGE"); };
    open();
    gallery.show("game-developer");
    const int cash = life.account().cash();
    robot.tap("Add to cash 100,000").tap("Set Income to 30,000").tap("COE Expire").tap("Add Kid");
    EXPECT_EQ(life.account().cash(), cash + 100000);
    EXPECT_EQ(life.career().salary(), 30000);
    EXPECT_EQ(life.kids().getNumKids(), 1);
    robot.tap("Burn all cash and\nsavings in the sun.");
    EXPECT_EQ(life.account().cashSavings(), 0);
    EXPECT_TRUE(life.isPaused()) << "there was no car";
    robot.tap("Episode Review");
    EXPECT_TRUE(robot.sees("$10,000"));
    robot.tap("btn_ok");
    open();
    robot.tap(470, 310);
    EXPECT_FALSE(life.isPaused());
}

TEST_F(GameSceneTest, aFailedSaveIsToldForAMoment)
{
    letTimeRun();
    SaveFeedback::show(SaveFeedback::ERROR, "The disk is full.");
    EXPECT_TRUE(robot.wait(1).sees("Error: The disk is full."));
    robot.wait(2);
    EXPECT_FALSE(robot.sees("Error: The disk is full."));
}
