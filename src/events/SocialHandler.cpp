#include "events/SocialHandler.h"

#include "events/dialogs/WarningDialog.h"
#include "life/words/MiscText.h"

void SocialHandler::shareEvent(const std::string& /*event*/, std::function<void()> /*whenShared*/)
{
    WarningDialog::warn(MiscText::getText(MiscText::SHARE_UNAVAILABLE_MESSAGE));
}
