#include "life/save/SaveManager.h"

#include "base/LocalRecords.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/shares/Stocks.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/save/SaveMigration.h"
#include "life/save/Variables.h"
#include "tests/life/Life.h"

namespace {

// A device that can be full, and lose its power.
struct Device : LocalRecordsInMemory {
    bool write(const std::string& record, const std::string& key, const std::string& text) override
    {
        return !isFull && power-- > 0 && LocalRecordsInMemory::write(record, key, text);
    }
    bool remove(const std::string& record, const std::string& key) override
    {
        return power-- > 0 && LocalRecordsInMemory::remove(record, key);
    }
    bool isFull = false;
    int power = INT_MAX; // how much more it writes or removes
};

}

class SaveManagerTest : public Life {
protected:
    SaveManagerTest()
    {
        auto device = std::make_unique<Device>();
        this->device = device.get();
        LocalRecords::use(std::move(device));
        SaveManager::setSelectedSlot(1);
        Outside::instance().showSaveToast
            = [this](Outside::Toast toast, const std::string&) { toasts.push_back(toast); };
    }
    ~SaveManagerTest() override
    {
        Outside::instance().showSaveToast = [](Outside::Toast, const std::string&) {};
        SaveManager::setSelectedSlot(0);
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
    }

    void begin()
    {
        life.player().setGender(Player::GENDER_FEMALE);
        life.player().setName("Nadia");
        life.player().setBirthday({1990, 8, 15});
        life.init();
        toasts.clear();
    }
    // A life whose first episode has ended, and that somebody has come by since.
    void beginAndVisit()
    {
        begin();
        endEpisodeOn({2014, 6, 31});
        visitOn({2014, 7, 9});
        visitOn({2014, 7, 20});
    }
    void endEpisodeOn(const Date& date)
    {
        goTo(date);
        life.gameTimeline().endEpisode();
    }
    void visitOn(const Date& date)
    {
        goTo(date);
        SaveManager::saveSilently();
    }
    static std::string latest() { return SaveManager::getSaves().front().at(SaveManager::INFO_DATE); }
    std::string stored(const char* key) const { return device->read("simulator", key).value_or(""); }

    Device* device;
    std::vector<Outside::Toast> toasts;
};

TEST_F(SaveManagerTest, aSavedLifeComesBackTheSame)
{
    begin();
    life.career().setJob(Occupation::LAWYER, 1, 5000);
    life.stocks().add(50'000'000); // as the best traders do
    SaveManager::save(SaveManager::MANUAL_SLOT);
    const Tree before = life.save();

    life.reset();
    const std::vector<Tree> saves = SaveManager::getSavesAt(1);
    ASSERT_EQ(saves.size(), 2u);
    EXPECT_EQ(saves[1].at(SaveManager::INFO_NAME), "Nadia");
    EXPECT_EQ(saves[1].at(SaveManager::INFO_DATE), "01/06/2014");
    life.loadGame(saves[1]);
    EXPECT_EQ(life.save(), before);
    EXPECT_TRUE(life.isLoadedGame());
    EXPECT_TRUE(SaveManager::getSavesAt(0).empty());
}

TEST_F(SaveManagerTest, aChallengeIsSavedWhereItWasFound)
{
    begin();
    SaveManager::save(SaveManager::MANUAL_SLOT);
    Tree save = SaveManager::getSaves().back();
    save["mode"] = GameManager::MODE_CHALLENGE;
    life.reset();
    life.loadGame(save);
    life.player().setName("Zara");
    SaveManager::save(SaveManager::MANUAL_SLOT);
    life.setMode(GameManager::MODE_SIMULATOR); // back in the menu
    EXPECT_EQ(SaveManager::getSaves().back().at(SaveManager::INFO_NAME), "Zara");
}

TEST_F(SaveManagerTest, onlyWhoIsRunningOutOfMoneyHasToSaveByHand)
{
    begin();
    goTo({2014, 11, 31});
    life.career().setJob(Occupation::LAWYER, 1, 5000);
    life.career().setIsWorking(true);
    const auto isSaved = [this] {
        toasts.clear();
        life.gameTimeline().endEpisode();
        return !toasts.empty();
    };
    EXPECT_TRUE(isSaved()) << "nothing in the bank yet, but more pay than bills";
    life.lifestyle().setExpense(RecurringExpense::ID_FOOD, 2000);
    EXPECT_FALSE(isSaved()) << "tomorrow's bills would end it";
    life.account().initSavings(9000);
    EXPECT_TRUE(isSaved());
    life.lifestyle().setExpense(RecurringExpense::ID_FOOD, 9000);
    EXPECT_FALSE(isSaved());
    visitOn({2015, 0, 9});
    EXPECT_EQ(latest(), "09/01/2015") << "there is a way back";
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/12/2014");
}

TEST_F(SaveManagerTest, theAutosaveFollowsThePlayerAndStillKnowsTheWayBack)
{
    beginAndVisit();
    EXPECT_EQ(latest(), "20/08/2014");
    SaveManager::returnToLastEpisode(); // bankrupt
    EXPECT_EQ(latest(), "31/07/2014");
    life.loadGame(SaveManager::getSaves().front());
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/07/2014") << "and again, before anybody came";
    visitOn({2014, 7, 9});
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/07/2014");
}

TEST_F(SaveManagerTest, aLookAtAnOlderSaveCostsNoAutosaveThatHasComeFurther)
{
    beginAndVisit();
    goTo({2014, 7, 12});
    SaveManager::save(SaveManager::MANUAL_SLOT);
    life.loadGame(SaveManager::getSaves().back());
    visitOn({2014, 7, 14});
    EXPECT_EQ(latest(), "20/08/2014");
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "20/08/2014") << "another life went bankrupt";
    visitOn({2014, 7, 25});
    EXPECT_EQ(latest(), "25/08/2014");
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/07/2014");
}

TEST_F(SaveManagerTest, whoeverGoesBankruptFromTheLatestOwnSaveIsLedBackToo)
{
    beginAndVisit();
    SaveManager::save(SaveManager::MANUAL_SLOT);
    life.loadGame(SaveManager::getSaves().back());
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/07/2014");
}

TEST_F(SaveManagerTest, whoeverLeavesHearsWhenTheirLifeWasSaved)
{
    device->isFull = true;
    begin();
    EXPECT_EQ(SaveManager::whatIsSaved(), "The game could not be saved.");
    device->isFull = false;
    beginAndVisit();
    SaveManager::save(SaveManager::MANUAL_SLOT);
    visitOn({2014, 7, 25});
    goTo({2014, 7, 27});
    EXPECT_EQ(SaveManager::whatIsSaved(), "Your life was last saved on 25/08/2014.");

    life.loadGame(SaveManager::getSaves().back());
    visitOn({2014, 7, 22});
    EXPECT_EQ(SaveManager::whatIsSaved(), "What has happened since 20/08/2014 will be lost.")
        << "the autosave isn't of this one";
    visitOn({2014, 7, 28});
    EXPECT_EQ(SaveManager::whatIsSaved(), "Your life was last saved on 28/08/2014.");

    life.loadGame(SaveManager::getSaves().front());
    device->power = 0;
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(SaveManager::whatIsSaved(), "Your life was last saved on 28/08/2014.") << "the disk has been locked";
    device->power = INT_MAX;
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(SaveManager::whatIsSaved(), "Your life was last saved on 31/07/2014.");
}

TEST_F(SaveManagerTest, aLifeFromBeforeGamesWereNumberedKeepsItsWayBack)
{
    begin();
    endEpisodeOn({2014, 6, 31});
    Tree episode = Tree::parse(stored("1/slot0"));
    episode.erase("gameId");
    device->write("simulator", "1/slot0", episode.dump());
    life.loadGame(SaveManager::getSaves().front());
    visitOn({2014, 7, 9});
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/07/2014");
}

TEST_F(SaveManagerTest, aVisitThatCantBeReadUncoversTheEpisode)
{
    beginAndVisit();
    device->write("simulator", "1/slot0/visit", "{");
    EXPECT_EQ(latest(), "31/07/2014");
    EXPECT_EQ(device->read("put_aside", "simulator/1/slot0/visit"), "{");
}

TEST_F(SaveManagerTest, anEpisodeThatCantBeReadIsNoWayBack)
{
    beginAndVisit();
    Tree episode = Tree::parse(stored("1/slot0"));
    episode[SaveManager::VERSION] = "9.0.0";
    device->write("simulator", "1/slot0", episode.dump());
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "20/08/2014");
}

TEST_F(SaveManagerTest, aLifeThatFindsRoomLateTakesTheWholeAutosaveOfTheOneBefore)
{
    beginAndVisit();
    const int number = life.gameId();
    device->isFull = true;
    life.reset();
    begin();
    life.setGameId(number); // a full disk doesn't count the games either
    endEpisodeOn({2014, 6, 31});
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "20/08/2014") << "another life went bankrupt";
    device->isFull = false;
    visitOn({2014, 7, 3});
    EXPECT_EQ(latest(), "03/08/2014");
    visitOn({2014, 7, 5});
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "03/08/2014");
}

TEST_F(SaveManagerTest, theFirstVisitForWhichThereIsRoomIsTheWayBackOfAFirstLife)
{
    device->isFull = true;
    begin();
    endEpisodeOn({2014, 6, 31});
    device->isFull = false;
    visitOn({2014, 7, 3});
    visitOn({2014, 7, 5});
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "03/08/2014");
}

TEST_F(SaveManagerTest, aNewLifeThatFindsRoomLateLeavesNothingOfTheOldOne)
{
    for (const int type : {SaveManager::AUTOSAVE_SLOT, SaveManager::MANUAL_SLOT}) {
        life.reset();
        begin();
        SaveManager::save(SaveManager::MANUAL_SLOT);
        device->isFull = true;
        life.reset();
        begin();
        device->isFull = false;
        life.player().setName("Zara");
        type == SaveManager::MANUAL_SLOT ? void(SaveManager::save(type)) : SaveManager::saveSilently();
        for (const Tree& save : SaveManager::getSaves())
            EXPECT_EQ(save.at(SaveManager::INFO_NAME), "Zara") << "saved as " << type;
    }
}

// Whenever the power fails, the autosave is what it was or what it becomes.
TEST_F(SaveManagerTest, noFailureOfThePowerLosesALife)
{
    struct Step {
        const char* name;
        std::function<void()> take;
        std::string after, wayBack;
    };
    const Step steps[]{
        {"an episode ends",
            [this] {
                endEpisodeOn({2014, 7, 31});
            },
            "31/08/2014", "31/08/2014"},
        {"somebody comes",
            [this] {
                visitOn({2014, 7, 25});
            },
            "25/08/2014", "31/07/2014"},
        {"the player goes bankrupt", [] { SaveManager::returnToLastEpisode(); }, "31/07/2014", "31/07/2014"},
        {"another life begins", [this] { life.reset(), begin(); }, "01/06/2014", "01/06/2014"},
    };
    for (const Step& step : steps) {
        bool isDone = false;
        for (int power = 0; !isDone; ++power) {
            SCOPED_TRACE(step.name + (", then the power fails after " + std::to_string(power)));
            life.reset();
            beginAndVisit();
            device->power = power;
            step.take();
            isDone = device->power > 0;
            device->power = INT_MAX;
            const std::string date = latest();
            EXPECT_TRUE(date == step.after || (!isDone && date == "20/08/2014")) << date;
            life.loadGame(SaveManager::getSaves().front());
            SaveManager::returnToLastEpisode();
            EXPECT_EQ(latest(), date == "20/08/2014" ? "31/07/2014" : step.wayBack) << "after " << date;
        }
    }
}

TEST_F(SaveManagerTest, aFullDeviceKeepsTheOldSaves)
{
    begin();
    SaveManager::save(SaveManager::MANUAL_SLOT);
    const std::string latest = stored("1/slot0"), own = stored("1/slot1");
    device->isFull = true;
    toasts.clear();
    life.career().setJob(Occupation::LAWYER, 1, 5000);
    EXPECT_FALSE(SaveManager::save(SaveManager::MANUAL_SLOT));
    EXPECT_EQ(toasts, std::vector<Outside::Toast>{Outside::ERROR});
    SaveManager::newGame();
    EXPECT_EQ(stored("1/slot0"), latest);
    EXPECT_EQ(stored("1/slot1"), own);

    device->isFull = false;
    SaveManager::newGame();
    EXPECT_NE(stored("1/slot0"), latest);
    EXPECT_EQ(stored("1/slot1"), "") << "of the old life nothing is left";
}

TEST_F(SaveManagerTest, aVisitIsSavedWithoutAWordAndARefusalToldOnce)
{
    begin();
    int counted = 0;
    Outside::instance().countStatistic = [&](const auto&, const auto&) { ++counted; };
    life.player().setName("Zara");
    SaveManager::saveSilently();
    EXPECT_EQ(SaveManager::getSaves().at(0).at(SaveManager::INFO_NAME), "Zara");
    EXPECT_TRUE(toasts.empty());
    EXPECT_EQ(counted, 0);
    device->isFull = true;
    SaveManager::saveSilently();
    SaveManager::saveSilently();
    EXPECT_EQ(toasts, std::vector<Outside::Toast>{Outside::ERROR});
    Outside::instance().countStatistic = [](const auto&, const auto&) {};
}

TEST_F(SaveManagerTest, whatCantBeReadIsKept)
{
    begin();
    const Tree sound = Tree::parse(stored("1/slot0"));
    const auto changed = [&](const char* path, const Tree& value) {
        Tree save = sound;
        save[Tree::json_pointer(path)] = value;
        return save.dump();
    };
    const std::string damaged[]{
        stored("1/slot0").substr(0, 500),
        "[]",
        changed("/version", "9.0.0"),
        changed("/account", 5),
        changed("/gameTimeline/chapterId", 7),
        changed("/gameTimeline/currentDate", 1e300),
        changed("/career/occupationId", -1),
        changed("/attributes/attributes", "none"),
        changed("/gameTimeline/gameEventSchedules/0/date", nullptr),
        changed("/kids/kids/0/kidBirthday", "?"),
        std::string(100000, '[') + std::string(100000, ']'),
    };
    for (const std::string& text : damaged) {
        toasts.clear();
        device->write("simulator", "2/slot1", text);
        EXPECT_TRUE(SaveManager::getSavesAt(2).empty()) << text.substr(0, 80);
        EXPECT_EQ(toasts, std::vector<Outside::Toast>{Outside::ERROR});
        EXPECT_EQ(stored("2/slot1"), "");
        toasts.clear();
        EXPECT_TRUE(SaveManager::getSavesAt(2).empty());
        EXPECT_TRUE(toasts.empty()) << "told once is enough";
        EXPECT_TRUE(SaveManager::isPutAside(2));
    }
    for (int copy = 1; copy <= int(std::size(damaged)); ++copy) {
        const std::string key = "simulator/2/slot1" + (copy == 1 ? "" : "/" + std::to_string(copy));
        EXPECT_EQ(device->read("put_aside", key), damaged[copy - 1]);
    }
}

TEST_F(SaveManagerTest, anEditedSaveNeverBreaksTheGame)
{
    begin();
    const Tree sound = SaveManager::getSavesAt(1).at(0);
    const Tree parts = sound.flatten();
    for (const auto& [path, value] : parts.items()) {
        for (const Tree& damage : {Tree("?"), Tree(1e300), Tree(-7)}) {
            Tree save = sound;
            save[Tree::json_pointer(path)] = damage;
            if (!SaveMigration::migrateData(save))
                continue;
            life.reset();
            life.loadGame(save);
            life.gameTimeline().monthEnded();
            life.save();
        }
    }
}

TEST_F(SaveManagerTest, aLifeComesBackWhenTheGameCanReadItAgain)
{
    begin();
    device->write("put_aside", "simulator/2/slot0", stored("1/slot0"));
    EXPECT_EQ(SaveManager::getSavesAt(2).size(), 1u);
    EXPECT_EQ(stored("2/slot0"), stored("1/slot0"));
    EXPECT_FALSE(SaveManager::isPutAside(2));
}

TEST_F(SaveManagerTest, aLifeThatComesBackHasItsWayBackToo)
{
    beginAndVisit();
    for (const char* key : {"1/slot0", "1/slot0/visit"}) {
        device->write("put_aside", std::string{"simulator/"} + key, stored(key));
        device->remove("simulator", key);
    }
    EXPECT_EQ(latest(), "20/08/2014");
    SaveManager::returnToLastEpisode();
    EXPECT_EQ(latest(), "31/07/2014");
}

TEST_F(SaveManagerTest, theSingleSlotOfOldMovesIntoTheFirst)
{
    begin();
    device->write("simulator", "slot0", stored("1/slot0"));
    EXPECT_EQ(SaveManager::getSavesAt(0).size(), 1u);
    EXPECT_EQ(stored("slot0"), "");
    EXPECT_EQ(stored("0/slot0"), stored("1/slot0"));
}

TEST_F(SaveManagerTest, anActCountsOnceAGameAndSlot)
{
    begin();
    SaveManager::setCompleteActDuration(1);
    SaveManager::setCompleteActDuration(1);
    EXPECT_EQ(SaveManager::getCompleteActCount(1), 1);
    SaveManager::newGame();
    SaveManager::setCompleteActDuration(1);
    EXPECT_EQ(SaveManager::getCompleteActCount(1), 2);
    EXPECT_EQ(SaveManager::getPlaysCount(), 2);
}
