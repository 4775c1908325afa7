#include "online/Facebook.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "life/save/ReadTree.h"
#include "online/Fenlow.h"
#include "stage/DeviceServices.h"

namespace {

constexpr const char* TO_KNOW = "public_profile,email";
constexpr const char* TO_POST = "public_profile,email,publish_actions";

SocialNetwork* network()
{
    static const SocialNetwork* known = nullptr;
    SocialNetwork* network = Constants::FACEBOOK_APP_ID().empty() ? nullptr : DeviceServices::instance().social.get();
    if (network && network != std::exchange(known, network))
        network->init(Constants::FACEBOOK_APP_ID());
    return network && network->isAvailable() ? network : nullptr;
}

bool isAllowed(const SocialNetwork& network, const std::string& permissions)
{
    const std::vector<std::string> needed = split(permissions, ",");
    return std::all_of(needed.begin(), needed.end(), [&](const auto& one) { return network.hasPermission(one); });
}

// From the first question that Facebook has to the player, to the answer.
struct Request : Listener {
    Request(SocialNetwork& network, const char* permissions, Facebook::Handler onAnswer)
        : network(network)
        , permissions(permissions)
        , onAnswer(std::move(onAnswer))
    {
        network.loggedInSignal.add(this, &Request::goOn);
        network.permissionsGrantedSignal.add(this, [this] { send(); });
        network.loginCancelledSignal.add(this, &Request::refuse);
        network.permissionsFailedSignal.add(this, &Request::refuse);
        network.loginFailedSignal.add(this, [this](bool isToBeShown, const std::string& message) {
            answer({.isRefused = true, .error = isToBeShown ? message : ""});
        });
    }
    virtual ~Request() = default;

    void goOn()
    {
        if (!network.isLoggedIn())
            network.login(TO_KNOW);
        else if (!isAllowed(network, permissions))
            network.requestPermissions(permissions);
        else
            send();
    }
    virtual void send() = 0;
    void refuse() { answer({.isRefused = true}); }
    void answer(const Facebook::Answer& answer);

    SocialNetwork& network;
    const char* permissions;
    Facebook::Handler onAnswer;
};

std::unique_ptr<Request> underWay;

// The request is over, and hears nothing more, before the next one may begin.
void Request::answer(const Facebook::Answer& answer)
{
    const Facebook::Handler call = std::move(onAnswer);
    underWay.reset();
    call(answer);
}

struct Login : Request {
    Login(SocialNetwork& network, Facebook::Handler onAnswer)
        : Request(network, TO_KNOW, std::move(onAnswer))
    {
    }

    // A reply may come without the profile: it is asked for once more.
    void send() override
    {
        network.requestGraph("me", "GET", {}, "", whileAlive(this, [this](const std::optional<std::string>& reply) {
            const Tree profile = readTree(reply.value_or(""));
            if (profile.is_object())
                answer({.isGood = true, .profile = profile});
            else if (reply && !std::exchange(isSecondTry, true))
                send();
            else
                answer({});
        }));
    }

    bool isSecondTry = false;
};

struct Post : Request {
    Post(SocialNetwork& network, std::vector<std::pair<std::string, std::string>> fields, Facebook::Handler onAnswer)
        : Request(network, TO_POST, std::move(onAnswer))
        , fields(std::move(fields))
    {
    }

    void send() override
    {
        const auto post = std::move(fields); // the answer may come at once
        network.requestGraph("me/feed", "POST", post, "publish_actions",
            whileAlive(this, [this](const auto& reply) { answer({.isGood = reply.has_value()}); }));
    }

    std::vector<std::pair<std::string, std::string>> fields;
};

template <class What, class... Values>
void ask(Facebook::Handler onAnswer, const Values&... values)
{
    if (SocialNetwork* social = network()) {
        underWay = std::make_unique<What>(*social, values..., std::move(onAnswer));
        underWay->goOn();
    } else {
        onAnswer({});
    }
}

}

bool Facebook::isSupported()
{
    return network() != nullptr;
}

void Facebook::login(Handler onAnswer)
{
    ask<Login>(std::move(onAnswer));
}

bool Facebook::isLoggedIn()
{
    return network() && network()->isLoggedIn() && isAllowed(*network(), TO_KNOW);
}

void Facebook::logout()
{
    if (SocialNetwork* social = network())
        social->logout();
}

void Facebook::post(const std::vector<std::pair<std::string, std::string>>& fields, Handler onAnswer)
{
    ask<Post>(std::move(onAnswer), fields);
}

bool Facebook::sharePicture(
    const std::string& message, const Bitmap& picture, std::function<void(bool isPosted)> whenClosed)
{
    SocialNetwork* social = network();
    if (social && social->hasComposer())
        social->openComposer(message, picture, std::move(whenClosed));
    else if (social && social->hasShareSheet())
        social->openShareSheet(message, message, picture, [whenClosed = std::move(whenClosed)] { whenClosed(false); });
    else
        return false;
    return true;
}

std::string Facebook::getAccessToken()
{
    return network() ? network()->accessToken() : "";
}

double Facebook::getAccessExpiry()
{
    return network() ? network()->accessTokenExpiry() : 0;
}

void Facebook::sendAdvertisingId()
{
    if (SocialNetwork* social = network())
        social->requestAdvertisingId([](const std::string& id) {
            if (!id.empty())
                Fenlow::sendFacebookCustomAudienceId(id);
        });
}

void Facebook::logActivatedApp()
{
    if (SocialNetwork* social = network())
        social->logActivatedApp();
}
