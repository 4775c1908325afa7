#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

class Tab;

// A row of tabs of which one is always selected and lies on top of the others.
// "change" (int) tells which, also when it is tapped again.
class TabBar : public Container {
public:
    // Where tabs overlap, each lies above the one before it, or below.
    static constexpr int STACK_HIGHER = 0;
    static constexpr int STACK_LOWER = 1;

    TabBar(const Texture& defaultSkin, const Texture& selectedSkin, const std::string& fontName = {},
        double fontSize = 12, uint32_t fontColor = 0);

    // The first tab is selected, and "change" sent, while it is still alone:
    // listen before, or select one after.
    void addTabs(int count); // without titles
    void addTabs(const std::vector<std::string>& titles);

    Tab& getTabAt(int index) const { return *_tabs.at(std::size_t(index)); }
    int length() const { return _length; }
    int selectedIndex() const { return _selectedIndex; }
    void selectTab(int index); // a disabled one stays as it is

    double tabSpacing() const { return _tabSpacing; }
    void setTabSpacing(double spacing) { _tabSpacing = spacing; } // for the tabs to come
    void setStackType(int type); // until the next choice the selected tab lies in this order too
    void setDefaultSkin(const Texture& skin);
    void setSelectedSkin(const Texture& skin);
    void setFontName(const std::string& name);
    void setFontSize(double size);
    void setFontColor(uint32_t color);

    // What the tabs to come are; made with (skin, selected skin, title, font
    // name, font size, font colour).
    template <class AnyTab>
    void setTabClass()
    {
        _makeTab = [this](const std::string& title) { return makeTab<AnyTab>(_defaultSkin, _selectedSkin, title); };
    }
    // Or who makes them, and who changes each before it gets its place.
    using TabFactory = std::function<std::shared_ptr<Tab>(const std::string& title)>;
    void setTabFactory(TabFactory make) { _makeTab = std::move(make); }
    void setModifyFactory(std::function<void(Tab&)> modify) { _modifyTab = std::move(modify); }

protected:
    virtual std::shared_ptr<Tab> defaultTabFactory(const std::string& title) { return _makeTab(title); }
    template <class AnyTab>
    std::shared_ptr<Tab> makeTab(const Texture& skin, const Texture& selectedSkin, const std::string& title)
    {
        return std::make_shared<AnyTab>(skin, selectedSkin, title, _fontName, _fontSize, _fontColor);
    }
    int numTabs() const { return int(_tabs.size()); } // made so far

private:
    void addTab(const std::string& title);
    int stackingPlace(const Tab& tab) const;
    void bringToTop(Tab& tab);

    Texture _defaultSkin, _selectedSkin;
    std::string _fontName;
    double _fontSize;
    uint32_t _fontColor;
    double _tabSpacing = 0;
    int _stackType = STACK_HIGHER;
    int _length = 0;
    int _selectedIndex = -1;
    TabFactory _makeTab;
    std::function<void(Tab&)> _modifyTab;
    std::vector<std::shared_ptr<Tab>> _tabs;
};
