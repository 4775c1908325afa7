#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/LocalRecords.h"
#include "life/person/Player.h"
#include "life/save/SaveManager.h"
#include "menus/AvatarCreationScene.h"
#include "menus/AvatarSelectScene.h"
#include "menus/LoadGameScene.h"
#include "menus/SaveSlotsScene.h"
#include "menus/SelectScene.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "tests/robot/Screen.h"

// From the main menu to the first day of a life.
struct NewLifeTest : Screen {
    NewLifeTest()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        Root::build();
    }
    ~NewLifeTest() override { Root::close(); }

    template <class Page, class... Values>
    std::shared_ptr<Page> show(const Values&... values)
    {
        gallery.newPage();
        gallery.put(std::make_shared<Image>(AssetManager::readAtlas("textures/start.xml")["start"]), 0, 0);
        return gallery.put(std::make_shared<Page>(values...), 0, 0);
    }
    // What a life leaves behind. The changes are made to the save, as if an
    // older game or a later chapter had written it.
    void save(int slot, int type, const std::string& name, const Tree& changes = Tree::object())
    {
        life.reset();
        life.player().setGender(Player::GENDER_MALE);
        life.gameTimeline().startGame();
        life.player().setName(name);
        SaveManager::setSelectedSlot(slot);
        SaveManager::save(type);
        const std::string key = std::to_string(slot) + "/slot" + std::to_string(type);
        Tree save = Tree::parse(*LocalRecords::instance().read("simulator", key));
        save.merge_patch(changes);
        ASSERT_TRUE(LocalRecords::instance().write("simulator", key, save.dump()));
    }
};

TEST_F(NewLifeTest, looks)
{
    show<SelectScene>();
    robot.wait(0.5);
    gallery.show("menu-select");
    save(0, SaveManager::AUTOSAVE_SLOT, "Wwwwwwwwww");
    save(0, SaveManager::MANUAL_SLOT, "Mmmmmmmmmm");
    save(2, SaveManager::AUTOSAVE_SLOT, "李美玲",
        {{"gameTimeline", {{"chapterId", 3}}}, {"player", {{"gender", 1}, {"race", 2}}}, {"info_act_id", 3}});
    for (const auto purpose : {SaveSlotsScene::NEW_GAME, SaveSlotsScene::LOAD_GAME}) {
        show<SaveSlotsScene>(purpose);
        robot.wait(0.5);
        gallery.show(purpose == SaveSlotsScene::NEW_GAME ? "menu-slots-new" : "menu-slots-load");
    }
    life.reset();
    show<AvatarSelectScene>();
    robot.wait(0.1).shot("menu-avatar-0").wait(0.5);
    gallery.show("menu-avatar-him");
    robot.tap("avatar_female_chinese").wait(0.5).tap("thumbnail_female_20_indian");
    gallery.show("menu-avatar-her");
    show<AvatarCreationScene>();
    robot.wait(0.5);
    gallery.show("menu-name");
    robot.tap("Tessa").type("mmmmmmmmmmmm");
    gallery.show("menu-name-long");
    robot.tap("1 January").wait(0.5);
    gallery.show("menu-birthday");
    robot.drag({230, 300}, {230, 150}).wait(1).tap("Done").wait(0.4);
    EXPECT_TRUE(robot.sees("*Game will start at age 23.")) << "the birthday is still to come";
    gallery.show("menu-birthday-later");
}

TEST_F(NewLifeTest, beginsInAPlaceThatIsFreeOrGivenUp)
{
    save(1, SaveManager::AUTOSAVE_SLOT, "Mei");
    int begun = 0;
    const auto page = show<SaveSlotsScene>(SaveSlotsScene::NEW_GAME);
    page->newGameSignal.addForever([&] { ++begun; });
    robot.wait(0.5).tap("Mei");
    gallery.show("menu-slots-overwrite");
    robot.tap("btn_back");
    EXPECT_EQ(begun, 0);
    robot.tap("Mei").tap("btn_ok");
    EXPECT_EQ(begun, 1);
    EXPECT_EQ(SaveManager::selectedSlot(), 1);
    EXPECT_EQ(SaveManager::getSavesAt(1).size(), 1u) << "kept until the new life has begun";
    robot.tap("thumbnail_empty");
    EXPECT_EQ(begun, 2) << "nothing to ask";
}

TEST_F(NewLifeTest, neverBeginsOverALifeThatBelongsToSomebodyElse)
{
    struct SharedDevice : LocalRecordsInMemory {
        bool isClosed(const std::string&, const std::string& key) const override { return key == "1/slot0"; }
    };
    LocalRecords::use(std::make_unique<SharedDevice>());
    show<SaveSlotsScene>(SaveSlotsScene::LOAD_GAME);
    robot.wait(0.5);
    gallery.show("menu-slots-closed-load");
    const auto page = show<SaveSlotsScene>(SaveSlotsScene::NEW_GAME);
    page->newGameSignal.addForever([] { ADD_FAILURE() << "nothing could be saved there"; });
    robot.wait(0.5);
    gallery.show("menu-slots-closed-new");
    robot.tap("Can't be opened");
    gallery.show("menu-slots-closed");
    robot.tap("btn_ok");
}

TEST_F(NewLifeTest, aDamagedLifeIsNoEmptyPlace)
{
    ASSERT_TRUE(LocalRecords::instance().write("simulator", "1/slot0", "{"));
    show<SaveSlotsScene>(SaveSlotsScene::LOAD_GAME);
    robot.wait(0.5);
    gallery.show("menu-slots-damaged-load");
    int begun = 0;
    const auto page = show<SaveSlotsScene>(SaveSlotsScene::NEW_GAME);
    page->newGameSignal.addForever([&] { ++begun; });
    robot.wait(0.5);
    gallery.show("menu-slots-damaged-new");
    robot.tap("Can't be opened");
    gallery.show("menu-slots-damaged");
    robot.tap("btn_back").tap("Can't be opened").tap("btn_ok");
    EXPECT_EQ(begun, 1) << "only after a question";
}

// Which lives can be gone on with, and what the player hears of the others.
struct Loading {
    const char* name;
    Tree changes;
    std::vector<const char*> taps;
    const char* outcome;
};

TEST_F(NewLifeTest, goesOnWithAnyLifeThatHasAFuture)
{
    const Tree OLD{{"isMigratedData", true}};
    for (const Loading& c : {
             Loading{"act 1", Tree::object(), {}, "Mei"},
             {"act 2", {{"info_act_id", 2}}, {}, "Mei"},
             {"told", {{"info_act_id", 3}}, {"btn_no"}, ""},
             {"told-page", {{"info_act_id", 3}}, {"btn_yes", "btn_ok"}, ""},
             {"old-act-2", {{"isMigratedData", true}, {"info_act_id", 2}}, {"btn_ok"}, ""},
             {"old-new-game", OLD, {"btn_yes", "btn_ok"}, "new"},
             {"old-kept", OLD, {"btn_yes", "btn_back"}, ""},
             {"old-sure", OLD, {"btn_no", "btn_yes"}, "Mei"},
             {"old-unsure", OLD, {"btn_no", "btn_no"}, ""},
         }) {
        save(2, SaveManager::MANUAL_SLOT, "Mei", c.changes);
        std::string outcome;
        const auto page = show<SaveSlotsScene>(SaveSlotsScene::LOAD_GAME);
        page->newGameSignal.addForever([&] { outcome = "new"; });
        page->loadGameSignal.addForever([&](const Tree& save) { outcome = save.at("info_name"); });
        robot.wait(0.5).tap("Manual Save");
        for (const char* answer : c.taps) {
            gallery.show(std::string{"menu-load-"} + c.name + (answer == c.taps.front() ? "" : "-2"));
            robot.tap(answer);
        }
        EXPECT_EQ(outcome, c.outcome) << c.name;
    }
}

TEST_F(NewLifeTest, loadsTheSaveThatWasTapped)
{
    save(0, SaveManager::AUTOSAVE_SLOT, "Latest");
    save(0, SaveManager::MANUAL_SLOT, "Own");
    std::string loaded;
    const auto page = show<SaveSlotsScene>(SaveSlotsScene::LOAD_GAME);
    page->loadGameSignal.addForever([&](const Tree& save) { loaded += save.at("info_name").get<std::string>() + " "; });
    robot.wait(0.5).tap("Auto Save").tap("Manual Save").tap("thumbnail_empty").tap("Own");
    EXPECT_EQ(loaded, "Latest Own ");
}

TEST_F(NewLifeTest, heAndSheKeepTheirColours)
{
    show<AvatarSelectScene>();
    robot.wait(0.5).tap("thumbnail_male_20_indian").tap("avatar_female_chinese");
    robot.wait(0.5).tap("thumbnail_female_20_malay");
    EXPECT_FALSE(life.player().isMale());
    EXPECT_EQ(life.player().race(), Player::RACE_MALAY);
    robot.tap("avatar_male_indian");
    EXPECT_TRUE(life.player().isMale());
    EXPECT_EQ(life.player().race(), Player::RACE_INDIAN);
    EXPECT_EQ(life.player().age(), 24);
}

TEST_F(NewLifeTest, everybodyHasANameAndABirthday)
{
    struct Case {
        const char *typed, *name;
    };
    for (const Case& c :
        {Case{"", "Tessa"}, {"  ", "Tessa"}, {"nur aisyah", "Nur Aisyah"}, {"bartholomew", "Bartholome"}}) {
        life.reset();
        life.player().setGender(Player::GENDER_FEMALE);
        const auto page = show<AvatarCreationScene>();
        bool isReady = false;
        page->okSignal.addForever([&] { isReady = true; });
        robot.wait(0.5).tap("Tessa").type(c.typed).tap("btn_ok_big");
        EXPECT_TRUE(isReady);
        EXPECT_EQ(life.player().name(), c.name);
        EXPECT_EQ(life.player().birthday(), Date(1990, 0, 1));
    }
}

TEST_F(NewLifeTest, goesOnFromTheListOfOneSlot)
{
    SaveManager::setSelectedSlot(0);
    show<LoadGameScene>();
    EXPECT_TRUE(robot.sees("Empty"));
    save(0, SaveManager::MANUAL_SLOT, "Mmmmmmmmmm", {{"info_act_id", 2}});
    show<LoadGameScene>();
    EXPECT_FALSE(robot.sees("Auto Save"));
    save(0, SaveManager::AUTOSAVE_SLOT, "Mei");
    std::string loaded;
    const auto page = show<LoadGameScene>();
    page->loadGameSignal.addForever([&](const Tree& save) { loaded = save.at(SaveManager::INFO_NAME); });
    gallery.show("room-load");
    robot.tap("Manual Save");
    EXPECT_EQ(loaded, "Mmmmmmmmmm");
    robot.tap("Auto Save");
    EXPECT_EQ(loaded, "Mei");
}
