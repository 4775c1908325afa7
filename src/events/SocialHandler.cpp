#include "events/SocialHandler.h"

#include "events/dialogs/WarningDialog.h"
#include "life/words/MiscText.h"

namespace {

SocialHandler::Network& network()
{
    static SocialHandler::Network network;
    return network;
}

}

void SocialHandler::use(Network friends)
{
    network() = std::move(friends);
}

void SocialHandler::shareEvent(const std::string& event, std::function<void()> whenShared)
{
    if (network())
        network()(event, std::move(whenShared));
    else
        WarningDialog::warn(MiscText::getText(MiscText::SHARE_UNAVAILABLE_MESSAGE));
}
