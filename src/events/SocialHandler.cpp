#include "events/SocialHandler.h"

#include "events/dialogs/WarningDialog.h"
#include "life/words/MiscText.h"

namespace {

SocialHandler::Network& network()
{
    static SocialHandler::Network network;
    return network;
}

std::string& lastShared()
{
    static std::string event;
    return event;
}

}

void SocialHandler::use(Network friends)
{
    network() = std::move(friends);
}

void SocialHandler::shareEvent(const std::string& event, std::function<void()> whenShared)
{
    if (network())
        network()(event, [event, whenShared = std::move(whenShared)] {
            lastShared() = event;
            whenShared();
        });
    else
        WarningDialog::warn(MiscText::getText(MiscText::SHARE_UNAVAILABLE_MESSAGE));
}

bool SocialHandler::isLastShared(const std::string& event)
{
    return lastShared() == event;
}

void SocialHandler::forgetShare()
{
    lastShared().clear();
}
