#pragma once
#include "base/Timer.h"
#include "online/News.h"
#include "stage/Container.h"

class NewsText;
class TouchEvent;
class Tween;

// News that scroll past at the bottom of the menus. They come from the maker's
// server; without one, and without a community site to tell about, there is no
// strip at all.
class NewsTicker : public Container {
public:
    static constexpr int SCROLL_SPEED = 50; // points a second

    NewsTicker();
    ~NewsTicker() override;

    void show();
    void hide(); // the news wait where they are

private:
    void load();
    void onReply(const std::string& reply);
    void showBuiltInItem();
    void setItems(const std::vector<News::Item>& items);
    void scroll(bool isFirstRun);
    void onTouch(TouchEvent& event);

    std::unique_ptr<News> _news;
    std::shared_ptr<Container> _row;
    std::vector<std::shared_ptr<NewsText>> _items; // the leftmost first
    std::shared_ptr<Tween> _scroll;
    Timer _offlineWait;
    bool _hasNothingToTell = false;
};
