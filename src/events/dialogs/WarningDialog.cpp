#include "events/dialogs/WarningDialog.h"

#include "events/dialogs/Dialog.h"
#include "life/story/Textures.h"
#include "velos/ScaledSprites.h"

namespace {

struct Message : Dialog {
    Message(const std::string& text, Answer whenRead)
        : Dialog(ScaledSprites::POPUP, text, 5)
    {
        addButton(Textures::BTN_OK, std::move(whenRead));
        coverTheRest();
    }
};

}

WarningDialog::WarningDialog(const std::string& message)
{
    addChild(std::make_shared<Message>(message, [this] { hide(); }));
}

WarningDialog& WarningDialog::warn(const std::string& message)
{
    const auto warning = std::make_shared<WarningDialog>(message);
    warning->show();
    return *warning;
}
