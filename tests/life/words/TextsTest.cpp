#include "life/words/Texts.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/words/DialogText.h"
#include "tests/life/Life.h"

struct Words : Life {
    Words() { goTo({2014, 5, 1}); }
    ~Words() override { Texts::parseLoadedData("ChatText", Outside::instance().readTable("ChatText")); }

    static void say(const std::string& id, const std::string& text, const std::string& alternate = "",
        const std::string& checker = "")
    {
        Texts::parseLoadedData("ChatText", "0\n1\n" + id + "\t" + text + "\t" + alternate + "\t" + checker + "\n");
    }
};

TEST_F(Words, amountsAreThoseOfToday)
{
    EXPECT_EQ(Texts::parseInflatedAmount("<inflate>$45</inflate> or <inflate>45</inflate>"), "$47 or 47");
    goTo({2015, 5, 1});
    EXPECT_EQ(Texts::parseInflatedAmount("<inflate>1,000</inflate>"), "1,082");
    EXPECT_EQ(Texts::parseInflatedAmount("</inflate> <inflate>1"), "</inflate> <inflate>1");

    life.player().setName("</inflate>");
    say("greeting", "<PlayerName>, this is <inflate>$100</inflate>");
    EXPECT_EQ(Texts::getChat("greeting"), "</inflate>, this is $108");
}

TEST_F(Words, aFriendNeverHasThePlayersName)
{
    say("friend", "<randomFemaleName> <randomFemaleName>");
    life.player().setName("Kim");
    for (int i = 0; i < 50; ++i) {
        const std::vector<std::string> names = split(Texts::getChat("friend"), " ");
        EXPECT_EQ(names[0], names[1]);
        EXPECT_NE(names[0], "Kim");
    }
    life.player().setName("Mei"); // the next player may meet a Kim
    std::set<std::string> met;
    for (int i = 0; i < 200; ++i)
        met.insert(split(Texts::getChat("friend"), " ")[0]);
    EXPECT_TRUE(met.contains("Kim"));
}

TEST_F(Words, whoIsAskedHearsTheirOwnLine)
{
    say("love", "spouse", "date", "married");
    EXPECT_EQ(Texts::getChat("love"), "date");
    life.player().setIsMarried(true);
    EXPECT_EQ(Texts::getChat("love"), "spouse");
    say("kid", "<kidName>, <kidHisOrHer> <param0>");
    EXPECT_EQ(Texts::getChat("kid", -1, 5), "<kidName>, <kidHisOrHer> 5");
}

TEST_F(Words, nothingIsSaidAgainBeforeEverythingWas)
{
    Texts::parseLoadedData(
        "ChatText", "0\n1\nraise\tone\ttwo\trandom\n\tthree\n\tfour\nlove\tfirst\tdate\tmarried\n\tsecond\n");
    const auto leaveAndComeBack = [&] {
        const Tree saved = life.save();
        life.reset();
        life.load(saved);
    };
    for (int round = 0; round < 3; ++round) {
        std::set<std::string> heard;
        for (int year = 0; year < 4; ++year) {
            heard.insert(Texts::getChat("raise"));
            leaveAndComeBack();
        }
        EXPECT_EQ(heard, (std::set<std::string>{"one", "two", "three", "four"}));
    }
    EXPECT_EQ(Texts::getChat("love"), "date");
    life.player().setIsMarried(true);
    for (const char* text : {"first", "second", "first"}) {
        EXPECT_EQ(Texts::getChat("love"), text);
        leaveAndComeBack();
    }
}

TEST_F(Words, theDialogSpeaksOfTheSamePartyAsTheFriend)
{
    say("party", "a <randomCelebration>!");
    const std::string invitation = Texts::getChat("party");
    say("other", "See you there!");
    Texts::getChat("other");
    EXPECT_TRUE(contains(invitation, Texts::currentCelebtrationType()));
    EXPECT_TRUE(contains(DialogText::getText("FriendCelebrationDialog"), Texts::currentCelebtrationType()));
}

TEST_F(Words, dialogsFillInWhatTheyKnow)
{
    EXPECT_TRUE(contains(DialogText::getText("FriendMarriedDialog"), "Ben & Clara"));
    EXPECT_FALSE(contains(DialogText::getText("FriendMarriedDialog"), "Ben & Clara"));
    life.attributes().setAttribute(Attributes::SOCIAL, 90);
    EXPECT_TRUE(contains(DialogText::getText("ShareConsequenceDialog", 5), "20%"));
    EXPECT_TRUE(contains(DialogText::getText("ShareConsequenceDialog", 99), "$1,000")); // the last one
    goTo({2015, 0, 31});
    EXPECT_TRUE(contains(DialogText::getText("KidneyGiveScheduleDialog"), "3 Mar 2015"));
    EXPECT_EQ(DialogText::getText("Foo"), "ID [Foo] could not be found.");
}
