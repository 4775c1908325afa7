#include "online/Facebook.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "stage/DeviceServices.h"

namespace {

constexpr const char* PROFILE = "me";
constexpr const char* PERMISSIONS = "public_profile,email";

SocialNetwork* network()
{
    static const SocialNetwork* known = nullptr;
    SocialNetwork* network = Constants::FACEBOOK_APP_ID().empty() ? nullptr : DeviceServices::instance().social.get();
    if (network && network != std::exchange(known, network))
        network->init(Constants::FACEBOOK_APP_ID());
    return network && network->isAvailable() ? network : nullptr;
}

// One request, from the first question to the profile.
struct Login : Listener {
    Login(SocialNetwork& network, std::function<void(const Facebook::Answer&)> onAnswer)
        : network(network)
        , onAnswer(std::move(onAnswer))
    {
        network.loggedInSignal.add(this, &Login::goOn);
        network.permissionsGrantedSignal.add(this, &Login::askForProfile);
        network.graphSignal.add(this, &Login::onReply);
        network.loginCancelledSignal.add(this, &Login::fail);
        network.permissionsFailedSignal.add(this, &Login::fail);
        network.graphFailedSignal.add(this, &Login::fail);
        network.loginFailedSignal.add(this,
            [this](bool isToBeShown, const std::string& message) { answer({.error = isToBeShown ? message : ""}); });
    }

    void goOn()
    {
        const std::vector<std::string> needed = split(PERMISSIONS, ",");
        if (!network.isLoggedIn())
            network.login(PERMISSIONS);
        else if (std::all_of(needed.begin(), needed.end(), [&](const auto& one) { return network.hasPermission(one); }))
            askForProfile();
        else
            network.requestPermissions(PERMISSIONS);
    }
    void askForProfile() { network.requestGraph(PROFILE, "GET", {}, ""); }
    void onReply(std::string path, std::string reply)
    {
        constexpr bool THROWS = false;
        if (path == PROFILE)
            answer({.profile = Tree::parse(reply, nullptr, THROWS)});
    }
    void fail() { answer({}); }
    void answer(const Facebook::Answer& answer);

    SocialNetwork& network;
    std::function<void(const Facebook::Answer&)> onAnswer;
};

std::unique_ptr<Login> underWay;

void Login::answer(const Facebook::Answer& answer)
{
    const auto done = std::move(underWay); // hears nothing more
    done->onAnswer(answer.profile.is_object() ? answer : Facebook::Answer{.error = answer.error});
}

}

bool Facebook::isSupported()
{
    return network() != nullptr;
}

void Facebook::login(std::function<void(const Answer&)> onAnswer)
{
    if (SocialNetwork* social = network()) {
        underWay = std::make_unique<Login>(*social, std::move(onAnswer));
        underWay->goOn();
    } else {
        onAnswer({});
    }
}

void Facebook::logout()
{
    if (SocialNetwork* social = network())
        social->logout();
}

std::string Facebook::getAccessToken()
{
    return network() ? network()->accessToken() : "";
}

double Facebook::getAccessExpiry()
{
    return network() ? network()->accessTokenExpiry() : 0;
}
