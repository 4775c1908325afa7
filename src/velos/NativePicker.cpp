#include "velos/NativePicker.h"

#include "stage/DeviceServices.h"
#include "velos/DropdownEvent.h"

NativePicker::NativePicker(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box)
    : Picker(fontName, fontSize, std::move(box))
{
}

bool NativePicker::isSupported()
{
    return DeviceServices::instance().dialogs != nullptr;
}

void NativePicker::show()
{
    if (!isSupported() || dataProvider().empty())
        return;
    DeviceServices::instance().dialogs->pick(
        dataProvider(), selectedIndex(), [this, picker = weak_from_this()](int row) {
            const auto alive = picker.lock();
            if (!alive)
                return;
            if (row >= 0)
                setSelectedIndex(row);
            dispatchEventWith(row >= 0 ? DropdownEvent::PICKER_DONE : DropdownEvent::PICKER_CANCEL);
        });
}
