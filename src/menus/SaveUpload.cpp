#include "menus/SaveUpload.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Settings.h"
#include "online/Fenlow.h"
#include "stage/Device.h"
#include "stage/DeviceServices.h"

#include <nlohmann/json.hpp>

namespace {

NativeDialogs* dialogs()
{
    return DeviceServices::instance().dialogs.get();
}

// For a developer's run, where no dialog can ask for it.
std::string password()
{
    return Device::isDebugger() ? setting("UPLOAD_PASSWORD") : "";
}

void showAnswer(bool isSent, const std::string& text)
{
    const std::string title = isSent ? "Data sent!" : "Error: data was not sent. Please try again later.";
    if (dialogs())
        dialogs()->showMessage(title, text, "OK");
    else if (Root::isBuilt())
        Root::confirmPopup().tell(title + " " + text);
}

}

bool SaveUpload::isPossible()
{
    return dialogs() || !password().empty();
}

void SaveUpload::send(const Tree& save, std::function<void()> whenLeaving)
{
    constexpr int OK = 0;
    const auto leave = [text = save.dump(), whenLeaving](int button, const std::string& password) {
        if (button != OK)
            return;
        whenLeaving();
        Fenlow::sendSavedGameData(password, text, showAnswer);
    };
    if (dialogs())
        dialogs()->askForPassword("Enter Password", "OK", "Cancel", leave);
    else
        leave(OK, password());
}
