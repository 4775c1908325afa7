#include "velos/Popup.h"

void Popup::hide()
{
    PopupPersist::hide();
    PopupPersist::deinit();
}
