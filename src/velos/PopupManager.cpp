#include "velos/PopupManager.h"

#include "stage/Stage.h"
#include "velos/PopupPersist.h"

PopupManager& PopupManager::instance()
{
    static PopupManager manager;
    return manager;
}

void PopupManager::forget(const DisplayObject* object)
{
    std::erase_if(_popups, [&](const auto& popup) { return popup.expired() || popup.lock().get() == object; });
}

void PopupManager::add(DisplayObject& object)
{
    forget(&object);
    _popups.push_back(object.weak_from_this());
    Stage::instance().addChild(object.shared_from_this());
}

void PopupManager::remove(DisplayObject& object)
{
    forget(&object);
    object.removeFromParent();
}

void PopupManager::removeAll()
{
    for (const auto& popup : std::vector(_popups)) {
        if (const auto object = popup.lock())
            object->removeFromParent();
    }
    _popups.clear();
}

std::shared_ptr<DisplayObject> PopupManager::top() const
{
    for (auto popup = _popups.rbegin(); popup != _popups.rend(); ++popup) {
        if (auto object = popup->lock())
            return object;
    }
    return nullptr;
}

bool PopupManager::has(bool (PopupPersist::*trait)() const) const
{
    return std::any_of(_popups.begin(), _popups.end(), [trait](const auto& one) {
        const auto popup = std::dynamic_pointer_cast<PopupPersist>(one.lock());
        return popup && popup->visible() && (popup.get()->*trait)();
    });
}

bool PopupManager::hasFlow() const
{
    return has(&PopupPersist::isFlow);
}

bool PopupManager::hasPanel() const
{
    return has(&PopupPersist::coversTopTray);
}

bool PopupManager::hasVisitor() const
{
    return has(&PopupPersist::hasVisitor);
}
