#include "start/Roads.h"

#include "app/AssetLoader.h"
#include "app/MenuConfirmPopup.h"
#include "app/NewsTicker.h"
#include "app/Root.h"
#include "base/Constants.h"
#include "game/Endings.h"
#include "game/GameScene.h"
#include "game/PauseMenu.h"
#include "life/GameManager.h"
#include "life/clock/ChallengeData.h"
#include "life/clock/DeveloperSetup.h"
#include "life/save/SaveManager.h"
#include "life/words/MiscText.h"
#include "menus/AvatarCreationScene.h"
#include "menus/AvatarSelectScene.h"
#include "menus/BucketListScene.h"
#include "menus/ChallengesScene.h"
#include "menus/CoinhavenScene.h"
#include "menus/DeveloperScene.h"
#include "menus/Disclaimer.h"
#include "menus/LoadGameScene.h"
#include "menus/MainMenuScene.h"
#include "menus/MoneyToolsScene.h"
#include "menus/OptionsScene.h"
#include "menus/PrizewellScene.h"
#include "menus/SelectScene.h"
#include "stage/AssetManager.h"
#include "stage/Device.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/ButtonSoundHandler.h"
#include "velos/PopupManager.h"
#include "velos/SoundManager.h"

#include <nlohmann/json.hpp>
#include <utility>

Roads::Roads()
    : _root(Stage::instance().addChildAt(std::make_shared<Container>(), 0))
{
    _root->addChild(std::make_shared<Image>(AssetManager::readAtlas("textures/start.xml")["start"]));
}

Roads::~Roads()
{
    removeScene();
    AssetLoader::forget();
    SoundManager::stopBgm();
    SoundManager::stopAmbient();
    PopupManager::instance().removeAll();
    _root->removeFromParent();
    if (Root::isBuilt())
        Root::newsTicker().hide();
    Root::close();
}

void Roads::start()
{
    AssetLoader::updateAssets(AssetLoader::ID_INIT, [this] { finishStart(); });
}

void Roads::finishStart()
{
    if (const auto switches = SaveManager::loadMuteSettings())
        SoundManager::loadMuteSettings(switches->isMusicEnabled, switches->isSfxEnabled);
    Root::build();
    _exitQuestion = std::make_shared<MenuConfirmPopup>();
    ButtonSoundHandler::instance();
    PauseMenu::btnBackToMenuSignal.add(this, &Roads::loadMainMenuScene);
    Endings::toldSignal.add(this, &Roads::loadMainMenuAndEndAct1);
    _isStarted = true;
    MiscText::loadedSignal().add(this, &Roads::addDisclaimer);
    gotoMainMenu();
    addDisclaimer();
    arrive();
}

void Roads::addDisclaimer()
{
    if (_isStarted && MiscText::isLoaded() && !SaveManager::loadDisclaimerState() && !Device::isDebugger())
        Stage::instance().addChild(std::make_shared<Disclaimer>());
}

bool Roads::isInGame() const
{
    return _activeScene && _activeScene->name() == "GameScene";
}

void Roads::whenOnAPage(std::function<void()> step)
{
    _nextStep = std::move(step);
    if (_activeScene)
        arrive();
}

void Roads::arrive()
{
    if (const auto step = std::exchange(_nextStep, nullptr))
        step();
}

// The question has a popup of its own: what was asked before waits under it.
void Roads::askToLeave(const std::function<void()>& exit)
{
    if (!_isStarted) {
        exit();
        return;
    }
    MenuConfirmPopup& asked = _exitQuestion->isUp() ? *_exitQuestion : Root::confirmPopup();
    if (!isInGame() && asked.isUp()) {
        // A second press takes back what is asked, whatever it is.
        asked.hide();
    } else if (!_exitQuestion->isUp()) {
        _exitQuestion->setData(isInGame() ? MiscText::getText(MiscText::POPUP_EXIT_GAME, SaveManager::whatIsSaved())
                                          : MiscText::getText(MiscText::POPUP_EXIT_MENU),
            exit);
    }
}

void Roads::enter(const std::shared_ptr<Scene>& scene)
{
    constexpr std::array WITH_NEWS{"MainMenuScene", "SelectScene", "SaveSlotsScene", "OptionsScene"};
    _activeScene = _root->addChild(scene);
    _activeScene->init();
    if (std::find(WITH_NEWS.begin(), WITH_NEWS.end(), _activeScene->name()) != WITH_NEWS.end())
        Root::newsTicker().show();
    else
        Root::newsTicker().hide();
}

void Roads::removeScene()
{
    if (const auto scene = std::exchange(_activeScene, nullptr)) {
        scene->deinit();
        scene->removeFromParent();
        PopupManager::instance().removeAll(); // what lay open over it
    }
}

void Roads::reset()
{
    GameManager& life = GameManager::instance();
    life.reset();
    life.setIsTutorial(true);
    life.challenges().setChallenge(ChallengeData::CHALLENGES_NON);
}

void Roads::load(int assets, Road next)
{
    removeScene();
    AssetLoader::updateAssets(assets, [this, next] {
        (this->*next)();
        arrive();
    });
}

void Roads::gotoMainMenu()
{
    removeScene(); // before the life that it shows begins anew
    reset();
    auto& page = show<MainMenuScene>();
    page.playSignal.add(this, &Roads::gotoSelect);
    page.moneyToolsSignal.add(this, &Roads::loadMoneyToolsScene);
    page.optionsSignal.add(this, &Roads::gotoOptions);
}

void Roads::gotoMainMenuFromEndGame()
{
    gotoMainMenu();
    Root::confirmPopup().tell(MiscText::getText(MiscText::POPUP_MONEY_TOOLS));
    Root::confirmPopup().modifyTextHeight(100);
}

void Roads::gotoSelect()
{
    auto& page = show<SelectScene>();
    page.newGameSignal.add(this, [this] { gotoSaveSlots(SaveSlotsScene::NEW_GAME); });
    page.loadGameSignal.add(this, [this] { gotoSaveSlots(SaveSlotsScene::LOAD_GAME); });
    page.backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoSaveSlots(SaveSlotsScene::Purpose purpose)
{
    _purpose = purpose;
    auto& page = show<SaveSlotsScene>(purpose);
    page.newGameSignal.add(this, &Roads::gotoAvatarSelect);
    page.loadGameSignal.add(this, &Roads::resumeLife);
    page.backSignal.add(this, purpose == SaveSlotsScene::SEND_SAVE ? &Roads::gotoOptions : &Roads::gotoSelect);
}

void Roads::gotoOptions()
{
    auto& page = show<OptionsScene>();
    page.sendSaveSignal.add(this, [this] { gotoSaveSlots(SaveSlotsScene::SEND_SAVE); });
    page.backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoMoneyTools()
{
    show<MoneyToolsScene>().backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoAvatarSelect()
{
    reset();
    auto& page = show<AvatarSelectScene>();
    page.okSignal.add(this, &Roads::gotoAvatarCreation);
    page.backSignal.add(this, [this] { gotoSaveSlots(_purpose); });
    AssetLoader::prepare(AssetLoader::ID_GAME); // most of it is the same for everybody
}

void Roads::gotoAvatarCreation()
{
    auto& page = show<AvatarCreationScene>();
    page.okSignal.add(this, &Roads::beginLife);
    page.backSignal.add(this, &Roads::gotoAvatarSelect);
    AssetLoader::prepare(AssetLoader::ID_GAME);
}

void Roads::gotoGame()
{
    show<GameScene>();
}

void Roads::beginLife()
{
    DeveloperSetup::updateInitialSetup(); // before the game is shown
    loadGameScene();
}

void Roads::resumeLife(Tree save)
{
    reset();
    life().loadGame(save);
    loadGameScene();
}

void Roads::loadMainMenuScene()
{
    load(AssetLoader::ID_MENU, &Roads::gotoMainMenu);
}

void Roads::loadMainMenuAndEndAct1()
{
    load(AssetLoader::ID_MENU, &Roads::gotoMainMenuFromEndGame);
}

void Roads::loadMoneyToolsScene()
{
    load(AssetLoader::ID_MONEY_TOOLS, &Roads::gotoMoneyTools);
}

void Roads::loadGameScene()
{
    load(AssetLoader::ID_GAME, &Roads::gotoGame);
}

bool Roads::open(const std::string& page)
{
    static const std::map<std::string, Road> PAGES = [] {
        std::map<std::string, Road> pages{
            {"BucketListScene", &Roads::gotoBucketList},
            {"ChallengesScene", &Roads::gotoChallenges},
            {"CoinhavenScene", &Roads::gotoCoinhaven},
            {"LoadGameScene", &Roads::gotoLoadGame},
            {"PrizewellScene", &Roads::gotoPrizewell},
        };
        if constexpr (Constants::BUILD != Constants::BUILD_PRODUCTION)
            pages["DeveloperScene"] = &Roads::gotoDeveloper;
        return pages;
    }();
    const auto found = PAGES.find(page);
    if (found != PAGES.end())
        load(AssetLoader::ID_MONEY_TOOLS, found->second); // with sliders
    return found != PAGES.end();
}

void Roads::gotoBucketList()
{
    auto& page = show<BucketListScene>();
    page.okSignal.add(this, &Roads::gotoMainMenu);
    page.backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoChallenges()
{
    show<ChallengesScene>().backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoCoinhaven()
{
    show<CoinhavenScene>().backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoLoadGame()
{
    auto& page = show<LoadGameScene>();
    page.newGameSignal.add(this, &Roads::gotoAvatarSelect);
    page.loadGameSignal.add(this, &Roads::resumeLife);
    page.backSignal.add(this, [this] { gotoSaveSlots(SaveSlotsScene::LOAD_GAME); });
}

void Roads::gotoPrizewell()
{
    show<PrizewellScene>().backSignal.add(this, &Roads::gotoMainMenu);
}

void Roads::gotoDeveloper()
{
    // By way of the slots: no life is overwritten unasked.
    show<DeveloperScene>().chosenSignal.add(this, [this] { gotoSaveSlots(SaveSlotsScene::NEW_GAME); });
}

void Roads::showInsuranceSurvey()
{
    if (isInGame())
        layOver(FeedbackScene::INSURANCE);
    else
        show<FeedbackScene>(FeedbackScene::INSURANCE).backSignal.add(this, &Roads::gotoMainMenuFromEndGame);
}

void Roads::offerSurvey()
{
    if (FeedbackScene::isWanted(FeedbackScene::RETURN) && _survey.expired())
        layOver(FeedbackScene::RETURN);
}

// The page beneath waits, and so does the clock of a life.
void Roads::layOver(FeedbackScene::Survey survey)
{
    const auto page = std::make_shared<FeedbackScene>(survey);
    page->backSignal.add(page.get(), [page = page.get()] { PopupManager::instance().remove(*page); });
    PopupManager::instance().add(*page);
    _survey = page;
}
