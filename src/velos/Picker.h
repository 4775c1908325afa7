#pragma once
#include "stage/Container.h"

class TextField;
class TouchEvent;

// A field that shows one of a list and lets the player choose another. Sends
// "change" whenever one is chosen, also by code, and the events of
// DropdownEvent.
class Picker : public Container {
public:
    // The one that this device offers: the system's own list or our wheel. The
    // box is what shall be tapped; its right end has room for an arrow.
    static std::shared_ptr<Picker> make(
        const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box);

    void setInitialText(const std::string& text, uint32_t color = 0); // a prompt; the choice stays
    void setFirstLook(const std::string& item); // where the list opens; nothing is chosen by that

    // Reacts to taps from `init` on, until it leaves the stage. The list must
    // be complete by then.
    virtual void init();
    virtual void deinit();
    virtual void show() = 0;
    virtual void hide() {}

    std::vector<std::string>& dataProvider() { return _data; }
    void setDataProvider(std::vector<std::string> data) { _data = std::move(data); }

    int selectedIndex() const { return _selectedIndex; }
    virtual void setSelectedIndex(int index); // the nearest one there is
    const std::string& selectedItem() const { return _selectedItem; } // empty: nothing chosen yet
    void setSelectedItem(const std::string& item); // one that isn't there changes nothing

protected:
    Picker(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box);

    const std::string& fontName() const;

private:
    void onTouch(TouchEvent& event);

    std::shared_ptr<DisplayObject> _box;
    std::shared_ptr<TextField> _output;
    std::vector<std::string> _data;
    std::string _selectedItem;
    int _selectedIndex = 0;
};
