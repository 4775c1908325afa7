#include "events/pages/EventPopup.h"

#include "events/pages/Flow.h"
#include "events/pages/PageRegistry.h"
#include "life/money/Account.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/questions/Question.h"
#include "life/story/GameEventParser.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

// Somebody has come by.
struct EventPopupTest : Screen {
    EventPopupTest()
    {
        life.gameTimeline().startGame();
        life.career().setJob(3, 1, 3200);
        life.account().initSavings(1000);
        gallery.newStreet();
    }

    EventPopup& open(const std::shared_ptr<const EventViewData>& event)
    {
        popup = std::make_shared<EventPopup>(event);
        popup->closedSignal().add(popup.get(), [this] { ++closed; });
        popup->show();
        robot.wait(0.1);
        return *popup;
    }
    EventPopup& open(const std::string& event) { return open(GameEventParser::getEventDetails(event, 0)); }
    // Taps through what people say, with a tap anywhere.
    void listen()
    {
        while (!popup->pages().isOver() && popup->pages().page().type == EventViewData::TYPE_CHAT)
            robot.tap(240, 300);
    }

    std::shared_ptr<EventPopup> popup;
    int closed = 0;
};

TEST_F(EventPopupTest, everyKindOfQuestionIsAskedAndAnswered)
{
    struct Case {
        const char *name, *dialog, *answer;
    };
    for (const auto& [name, dialog, answer] :
        {Case{"message", "BirthdayDialog", "btn_ok"}, Case{"yes-no", "DadInsuranceDialog", "btn_yes"},
            Case{"spoken", "NetworkingEventDialog", "btn_no"}, Case{"choice", "MeetFriendsDialog", "Stay At Home"},
            Case{"amount", "DonationDialog", "btn_ok"}, Case{"bands", "HolidayAmountDialog", "btn_back"},
            Case{"word", "SetJobInputDialog", "btn_back"}, Case{"list", "SetJobDialog", ""}}) {
        auto event = std::make_shared<EventViewData>(0, 0);
        event->addDialog(dialog);
        open(event);
        ASSERT_TRUE(robot.sees(dialog)) << dialog;
        gallery.show("event-" + std::string(name));
        if (*answer)
            robot.tap(answer);
        else
            popup->hide();
        EXPECT_FALSE(PopupManager::instance().hasPopup()) << dialog;
    }
}

TEST_F(EventPopupTest, okIsGreyUntilItCanDoSomething)
{
    auto event = std::make_shared<EventViewData>(0, 0);
    event->addDialog("SetJobDialog");
    event->addChatData("A doctor!", Constants::RIGHT);
    event->addDialog("SetHobbiesInputDialog");
    open(event);
    const auto isGrey = [this] {
        const DisplayObject* object = robot.find("btn_ok");
        while (object && !object->filter())
            object = object->parent();
        return object != nullptr;
    };
    EXPECT_TRUE(isGrey());
    robot.tap("Tap to enter").wait(0.3).tap("Civil Servant").tap("Done").wait(0.3);
    EXPECT_FALSE(isGrey());
    robot.tap("btn_ok");
    ASSERT_TRUE(robot.sees("SetHobbiesInputDialog"));
    EXPECT_TRUE(isGrey());
    robot.tap(240, 130).type(" ");
    EXPECT_TRUE(isGrey());
    robot.type("chess");
    EXPECT_FALSE(isGrey());
    gallery.show("event-hobby");
}

TEST_F(EventPopupTest, aFigureFollowsTheFingerAndIsWhatIsAnswered)
{
    life.player().setIsFinLitTutorialShown(false);
    open("setRegularSavings");
    gallery.show("event-chat");
    listen();
    gallery.show("event-advice-lesson");
    robot.tap("btn_ok");
    gallery.show("event-advice-light");
    robot.tap(20, 300).tap("advice_button_aunt").tap(240, 200).wait(0.1);
    while (robot.sees("advice_speech_tip"))
        robot.tap(240, 200);
    gallery.show("event-advice-bar");
    robot.tap("advice_button_uncle").wait(0.1);
    gallery.show("event-advice");
    while (robot.sees("advice_speech_tip"))
        robot.tap(240, 200);
    robot.tap("btn_yes").drag({150, 182}, {300, 182});
    const int savings = popup->pages().question()->chosen();
    EXPECT_GT(savings, 300);
    gallery.show("event-savings");
    robot.tap("btn_ok");
    EXPECT_FALSE(robot.sees("advice_button_uncle"));
    listen();
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(life.account().regularSavings(), savings);
}

TEST_F(EventPopupTest, whoHasACardIsAskedHowToPay)
{
    life.creditCards().creditCards()[CreditCard::ID_DAYLINE].apply();
    auto event = std::make_shared<EventViewData>(0, 0);
    event->addDialog("FriendMarriedDialog"); // takes cash only
    event->addDialog("DonationDialog");
    event->addChatData("Thank you!", Constants::RIGHT);
    open(event);
    robot.tap("btn_yes");
    ASSERT_TRUE(robot.sees("DonationDialog"));
    const int before = life.account().cashSavings();
    robot.tap("btn_ok");
    gallery.show("event-payment");
    robot.tap("btn_back").tap("btn_ok").tap("Pay by Card");
    EXPECT_TRUE(robot.sees("Thank you!"));
    EXPECT_EQ(life.account().cashSavings(), before);
    EXPECT_GT(life.creditCards().getTotalOutstanding(), 0);
}

TEST_F(EventPopupTest, aTripOffersAnInsuranceWhichExplainsItself)
{
    life.account().initSavings(20000);
    auto event = std::make_shared<EventViewData>(0, 0);
    event->addDialog("HolidayAmountDialog");
    open(event);
    robot.tap("btn_ok");
    gallery.show("event-insurance");
    const char* link = "What does Travel Insurance cover?";
    robot.tap(link).tap(link);
    gallery.show("event-insurance-cover");
    EXPECT_TRUE(robot.sees("fine print")) << "a second tap opens it again";
    robot.tap(240, 300);
    EXPECT_FALSE(robot.sees("fine print"));
    robot.tap("btn_no");
    EXPECT_EQ(closed, 1);
}

TEST_F(EventPopupTest, aRefusedPaymentSaysWhyAndKeepsThePage)
{
    life.account().initSavings(0);
    life.gameTimeline().setCurrentDate({2016, 5, 1});
    auto event = std::make_shared<EventViewData>(0, 0);
    event->addDialog("FriendMarriedDialog");
    open(event);
    robot.tap("btn_yes");
    EXPECT_TRUE(robot.sees("Not enough cash/savings."));
    robot.tap("btn_ok").tap("btn_no");
    EXPECT_EQ(closed, 1);
}

TEST_F(EventPopupTest, aDecisionIsAPageLikeAnyOther)
{
    struct Decision : Flow {
        Decision() { update(0); }
        void buildPage(int) override
        {
            addPopup();
            addOkBackButtons();
        }
        void onBack() override
        {
            prevSignal.dispatch();
            hide();
        }
    };
    PageRegistry::add("Decision", [](int) { return std::make_shared<Decision>(); });
    auto event = std::make_shared<EventViewData>(0, 0);
    event->addChatData("Shall we?", Constants::RIGHT);
    event->addFlow("Decision");
    event->addFlow("NobodyHasBuiltThisFlow");
    event->addChatData("Done.", Constants::RIGHT);
    open(event);
    robot.tap(240, 300).tap("btn_back");
    EXPECT_TRUE(robot.sees("Shall we?"));
    robot.tap(240, 300).tap("btn_ok");
    EXPECT_TRUE(robot.sees("Done."));
}

TEST_F(EventPopupTest, comesBackWhereTheEventHasGoneMeanwhile)
{
    auto event = std::make_shared<EventViewData>(0, 0);
    event->addChatData("Wait here.", Constants::RIGHT);
    event->addFunction([this] { popup->hide(); });
    event->addChatData("There you are.", Constants::RIGHT);
    open(event);
    robot.tap(240, 300);
    EXPECT_FALSE(robot.sees("There you are."));
    popup->show();
    EXPECT_TRUE(robot.sees("There you are."));
}
