#include "start/Main.h"

#include "app/LoadScreen2.h"
#include "app/SaveFeedback.h"
#include "base/Constants.h"
#include "base/Text.h"
#include "life/Outside.h"
#include "life/save/SaveManager.h"
#include "life/tables/SystemData.h"
#include "life/tables/TableCheck.h"
#include "online/ConnectionUtil.h"
#include "online/Facebook.h"
#include "online/Fenlow.h"
#include "online/GoogleAnalytics.h"
#include "online/Parse.h"
#include "online/ParseAnalytics.h"
#include "stage/Device.h"
#include "stage/DeviceServices.h"
#include "start/ExternalCommand.h"
#include "start/Script.h"
#include "velos/PopupManager.h"
#include "velos/SoundManager.h"

#include <iostream>

namespace {

void showSaveToast(Outside::Toast toast, const std::string& text)
{
    switch (toast) {
    case Outside::LOADED: return SaveFeedback::show(SaveFeedback::LOAD);
    case Outside::SAVED: return SaveFeedback::show(SaveFeedback::SAVE);
    case Outside::AUTO_SAVED: return SaveFeedback::show(SaveFeedback::AUTO_SAVE);
    case Outside::ERROR: return SaveFeedback::show(SaveFeedback::ERROR, text);
    }
}

// What a life asks of the world is answered by this screen and loudspeaker.
void connectLife()
{
    Outside& outside = Outside::instance();
    outside.readTablesFrom(Device::gameFile("sysdata"));
    outside.playMusic = [](const std::string& music) { SoundManager::playBgm(music); };
    outside.isAnythingOpen = [] { return PopupManager::instance().hasPopup() || LoadScreen2::instance().isUp(); };
    outside.showSaveToast = showSaveToast;
    outside.countEvent = [](const std::string& event, int value) {
        GoogleAnalytics::trackEventId(event, event == GoogleAnalytics::EVENT_COMPLETE_CHAPTER, value);
    };
    outside.countStatistic = ParseAnalytics::update;
    outside.newGameId = Fenlow::getNewGameId;
    outside.actCompleted = [](int act) {
        Main::updatePushTags();
        if (act == 1 && Parse::isLoggedIn())
            Parse::act1Complete();
    };
}

// A service without an id of this game is off.
PushNotifications* pushService()
{
    return Constants::GAMETHRIVE_APP_ID().empty() ? nullptr : DeviceServices::instance().push.get();
}

MobileAnalytics* sessionCounter()
{
    return Constants::FLURRY_KEY().empty() ? nullptr : DeviceServices::instance().mobileAnalytics.get();
}

// Why this copy of the game can't be played; empty when it can.
std::string findFault()
{
    for (const char* folder : {"sysdata", "fonts", "atlas", "textures"}) {
        if (Device::gameFile(folder).empty())
            return std::string{"Fernwick cannot start: its folder data/"} + folder + " is missing.\n";
    }
    SystemData::init();
    return TableCheck::message();
}

constexpr const char* USAGE = R"(Usage: fernwick [--script FILE]
  --script FILE  plays the game without a window, as the file says
)";

// Until the player leaves or the script ends; false when something went wrong.
bool play(const std::string& script)
{
    Main game;
    if (!game.fault().empty()) {
        Device::instance().complain(game.fault());
        return false;
    }
    if (!script.empty())
        return Script(script, game.roads()).play();
    Device::instance().run();
    return true;
}

}

int Main::run(int argc, char** argv)
{
    DeviceOptions options;
    std::string script;
    for (int i = 1; i < argc; ++i) {
        const std::string argument = argv[i];
        if (argument == "--script" && i + 1 < argc) {
            script = argv[++i];
            options.headless = true;
        } else if (contains(argument, "://")) {
            options.url = argument;
        } else {
            std::cerr << USAGE;
            return 2;
        }
    }
    Device& device = Device::instance();
    if (!device.open(options)) {
        std::cerr << device.error() << "\n";
        return 1;
    }
    const bool isGood = play(script);
    device.close(); // only now that nothing of the game is left
    return isGood ? 0 : 1;
}

Main::Main()
{
    Device& device = Device::instance();
    device.activatedSignal.add(this, &Main::onActivate);
    device.deactivatedSignal.add(this, &Main::onDeactivate);
    device.backKeySignal.add(this, &Main::onBackKey);
    device.invokedSignal.add(this, &Main::onInvoke);
    device.show(); // the tables take a moment
    connectLife();
    _fault = findFault();
    if (!_fault.empty())
        return;
    startServices();
    _roads.start();
}

void Main::startServices()
{
    if (!ConnectionUtil::isConnected())
        ConnectionUtil::startMonitor();
    Fenlow::startSession();
    Facebook::sendAdvertisingId();
    ParseAnalytics::locationSignal().add(this, [] { updatePushTags(); });
    ParseAnalytics::startup();
    GoogleAnalytics::init();
    startSession();
    if (const auto& notes = DeviceServices::instance().localNotifications)
        notes->resumedSignal.add(this, &Main::onCommand);
    PushNotifications* push = pushService();
    if (!push)
        return;
    push->receivedSignal.add(this, &Main::onCommand); // the one that opened the game may come at once
    push->init(Constants::GAMETHRIVE_APP_ID(), Constants::GCM_PROJECT_NUMBER());
    updatePushTags();
}

void Main::startSession()
{
    if (MobileAnalytics* counter = sessionCounter())
        counter->startSession(Constants::FLURRY_KEY());
    Facebook::logActivatedApp();
}

void Main::onActivate()
{
    Device::instance().startFrames();
    SoundManager::setMuteAll(false);
    if (!ConnectionUtil::isConnected())
        ConnectionUtil::startMonitor();
    startSession();
}

void Main::onDeactivate()
{
    if (_roads.activeScene() && !Device::isDebugger())
        _roads.activeScene()->onDeactivate();
    Device::instance().stopFrames();
    SoundManager::setMuteAll(true);
    ParseAnalytics::recordExit();
    if (MobileAnalytics* counter = sessionCounter())
        counter->stopSession();
}

void Main::onBackKey()
{
    _roads.askToLeave([] {
        ParseAnalytics::recordExit();
        Device::instance().exit();
    });
}

void Main::onInvoke(std::string url, std::string /*source*/)
{
    ExternalCommand::run(_roads, ExternalCommand::inLink(url));
}

void Main::onCommand(std::string command)
{
    ExternalCommand::run(_roads, command);
}

bool Main::isFromSingapore(const std::string& location)
{
    const std::string place = lowerCase(location);
    return contains(place, "singapore") || contains(place, "ang mo kio") || contains(place, "bukit batok");
}

void Main::updatePushTags()
{
    PushNotifications* push = pushService();
    if (!push)
        return;
    const auto truth = [](bool isTrue) { return std::string{isTrue ? "true" : "false"}; };
    std::vector<std::pair<std::string, std::string>> tags;
    if (const std::string location = ParseAnalytics::getLocation(); !location.empty())
        tags = {{"location", location}, {"from_singapore", truth(isFromSingapore(location))}};
    for (const int act : {1, 2})
        tags.emplace_back("completed_act_" + std::to_string(act), truth(SaveManager::isActCompleted(act)));
    push->setTags(tags);
}
