#include "app/Root.h"

#include "app/MenuConfirmPopup.h"
#include "app/NewsTicker.h"
#include "stage/Stage.h"

namespace {

struct Shared {
    std::shared_ptr<MenuConfirmPopup> confirmPopup = std::make_shared<MenuConfirmPopup>(MenuConfirmPopup::TYPE_OK_BACK);
    std::shared_ptr<MenuConfirmPopup> yesNoPopup = std::make_shared<MenuConfirmPopup>(MenuConfirmPopup::TYPE_YES_NO);
    std::shared_ptr<NewsTicker> newsTicker = std::make_shared<NewsTicker>();
};

std::unique_ptr<Shared>& shared()
{
    static std::unique_ptr<Shared> shared;
    return shared;
}

}

void Root::build()
{
    shared() = std::make_unique<Shared>();
    newsTicker().setY(Stage::HEIGHT - newsTicker().height());
}

void Root::close()
{
    shared().reset();
}

bool Root::isBuilt()
{
    return shared() != nullptr;
}

MenuConfirmPopup& Root::confirmPopup()
{
    return *shared()->confirmPopup;
}

MenuConfirmPopup& Root::yesNoPopup()
{
    return *shared()->yesNoPopup;
}

NewsTicker& Root::newsTicker()
{
    return *shared()->newsTicker;
}
