#include "velos/TabBar.h"

#include "velos/Tab.h"
#include "velos/VeloEvent.h"

TabBar::TabBar(const Texture& defaultSkin, const Texture& selectedSkin, const std::string& fontName, double fontSize,
    uint32_t fontColor)
    : _defaultSkin(defaultSkin)
    , _selectedSkin(selectedSkin)
    , _fontName(fontName)
    , _fontSize(fontSize)
    , _fontColor(fontColor)
{
    setTabClass<Tab>();
}

void TabBar::addTabs(int count)
{
    addTabs(std::vector<std::string>(std::size_t(count)));
}

void TabBar::addTabs(const std::vector<std::string>& titles)
{
    _length = int(titles.size());
    for (const std::string& title : titles)
        addTab(title);
}

void TabBar::addTab(const std::string& title)
{
    const auto tab = defaultTabFactory(title);
    const int id = numTabs();
    tab->setId(id);
    if (_modifyTab)
        _modifyTab(*tab);
    if (id > 0)
        tab->setX(_tabs.back()->x() + _tabs.back()->width() + _tabSpacing);
    else
        tab->select(true);
    tab->addEventListener(Event::TRIGGERED, this, [this, id](Event&) { selectTab(id); });
    _tabs.push_back(tab);
    addChildAt(tab, stackingPlace(*tab));
    if (id == 0)
        selectTab(0);
}

void TabBar::selectTab(int index)
{
    Tab& tab = getTabAt(index);
    if (!tab.enabled())
        return;
    if (_selectedIndex >= 0)
        getTabAt(_selectedIndex).select(false);
    tab.select(true);
    bringToTop(tab);
    _selectedIndex = index;
    dispatchEventWith(VeloEvent::CHANGE, false, index);
}

int TabBar::stackingPlace(const Tab& tab) const
{
    return _stackType == STACK_HIGHER ? tab.id() : numTabs() - 1 - tab.id();
}

void TabBar::bringToTop(Tab& tab)
{
    auto& top = static_cast<Tab&>(*childAt(numChildren() - 1));
    setChildIndex(top, stackingPlace(top));
    setChildIndex(tab, numChildren() - 1);
}

void TabBar::setStackType(int type)
{
    _stackType = type;
    for (const auto& tab : _tabs)
        setChildIndex(*tab, stackingPlace(*tab));
}

void TabBar::setDefaultSkin(const Texture& skin)
{
    _defaultSkin = skin;
    for (const auto& tab : _tabs)
        tab->setDefaultSkin(skin);
}

void TabBar::setSelectedSkin(const Texture& skin)
{
    _selectedSkin = skin;
    for (const auto& tab : _tabs)
        tab->setSelectedSkin(skin);
}

void TabBar::setFontName(const std::string& name)
{
    _fontName = name;
    for (const auto& tab : _tabs)
        tab->setFontName(name);
}

void TabBar::setFontSize(double size)
{
    _fontSize = size;
    for (const auto& tab : _tabs)
        tab->setFontSize(size);
}

void TabBar::setFontColor(uint32_t color)
{
    _fontColor = color;
    for (const auto& tab : _tabs)
        tab->setFontColor(color);
}
