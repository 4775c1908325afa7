#include "velos/PopupPersist.h"

#include "stage/Stage.h"
#include "velos/PopupManager.h"

void PopupPersist::show()
{
    PopupManager::instance().add(*this);
}

void PopupPersist::hide()
{
    if (_isHiding)
        return;
    // Whoever hears it may let go of the popup, which is still in its own call.
    Stage::keepUntilFrameEnds(shared_from_this());
    _isHiding = true;
    PopupManager::instance().remove(*this);
    _closedSignal.dispatch();
    _isHiding = false;
}

void PopupPersist::deinit()
{
    _addToThoughtSignal.removeAll();
    _closedSignal.removeAll();
    _miscSignal.removeAll();
}
