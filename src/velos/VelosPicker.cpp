#include "velos/VelosPicker.h"

#include "stage/Stage.h"
#include "velos/DropdownDevice.h"
#include "velos/DropdownDeviceList.h"
#include "velos/DropdownEvent.h"

VelosPicker::VelosPicker(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box)
    : Picker(fontName, fontSize, std::move(box))
    , _device(std::make_shared<DropdownDevice>(fontName))
{
}

void VelosPicker::init()
{
    if (!dataProvider().empty()) {
        _wheel = std::make_shared<DropdownDeviceList>(int(Stage::WIDTH), dataProvider(), fontName());
        _wheel->setSelectedIndex(selectedIndex());
        _device->setLists({_wheel});
    }
    _device->addEventListener(Event::CHANGE, this, &VelosPicker::onChange);
    _device->addEventListener(DropdownEvent::PICKER_DONE, this, &VelosPicker::onDone);
    _device->addEventListener(DropdownEvent::PICKER_CANCEL, this, &VelosPicker::onCancel);
    Picker::init();
}

void VelosPicker::deinit()
{
    _device->removeEventListener(Event::CHANGE, this, &VelosPicker::onChange);
    _device->removeEventListener(DropdownEvent::PICKER_DONE, this, &VelosPicker::onDone);
    _device->removeEventListener(DropdownEvent::PICKER_CANCEL, this, &VelosPicker::onCancel);
    _device->removeFromParent(); // nobody would hear what is chosen
    Picker::deinit();
}

void VelosPicker::show()
{
    if (_wheel && !dataProvider().empty())
        _device->show();
}

void VelosPicker::hide()
{
    _device->hide();
}

void VelosPicker::setSelectedIndex(int index)
{
    if (_wheel)
        _wheel->setSelectedIndex(index);
    Picker::setSelectedIndex(index);
}

void VelosPicker::onChange()
{
    setSelectedIndex(_wheel->selectedIndex());
}

void VelosPicker::onDone()
{
    dispatchEventWith(DropdownEvent::PICKER_DONE);
}

void VelosPicker::onCancel()
{
    dispatchEventWith(DropdownEvent::PICKER_CANCEL);
}
