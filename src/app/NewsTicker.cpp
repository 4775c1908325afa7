#include "app/NewsTicker.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Settings.h"
#include "base/Text.h"
#include "life/words/MiscText.h"
#include "online/ConnectionUtil.h"
#include "online/NewsText.h"
#include "stage/Device.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/TweenUtils.h"

namespace {

constexpr double HEIGHT = 20;
constexpr double OFFLINE_WAIT = 7; // seconds
constexpr double MAX_WIDTH = 1000; // points; phones can't draw a much longer picture

void shorten(TextField& text, double width)
{
    for (double tooWide; (tooWide = text.textBounds().width) > width;) {
        std::u32string letters = toLetters(text.text());
        letters.resize(std::size_t(double(letters.size()) * width / tooWide));
        text.setText(fromLetters(letters));
    }
}

}

NewsTicker::NewsTicker()
{
    addChild(std::make_shared<Quad>(Stage::WIDTH, HEIGHT, 0))->setAlpha(0.8);
    load();
}

NewsTicker::~NewsTicker()
{
    TweenUtils::clearTween(_scroll);
}

void NewsTicker::load()
{
    if (News::address().empty()) {
        showBuiltInItem();
    } else if (ConnectionUtil::isConnected()) {
        _offlineWait.stop();
        _news = std::make_unique<News>(
            [this](const std::string& reply) { onReply(reply); }, [this](const std::string&) { showBuiltInItem(); });
    } else {
        ConnectionUtil::connectedSignal().addOnce(this, &NewsTicker::load);
        _offlineWait.reset(OFFLINE_WAIT);
        _offlineWait.setOnComplete([this] {
            ConnectionUtil::connectedSignal().remove(this, &NewsTicker::load);
            showBuiltInItem();
        });
        _offlineWait.start();
    }
}

void NewsTicker::show()
{
    if (stage() || _hasNothingToTell)
        return;
    constexpr int ABOVE_THE_PAGE = 1; // and below every question
    Stage::instance().addChildAt(shared_from_this(), ABOVE_THE_PAGE);
    if (_scroll)
        AnimationClock::instance().add(_scroll);
}

void NewsTicker::hide()
{
    if (!stage())
        return;
    TweenUtils::clearTween(_scroll);
    removeFromParent();
}

void NewsTicker::onReply(const std::string& reply)
{
    if (const auto items = News::read(reply))
        setItems(*items);
    else
        showBuiltInItem();
}

void NewsTicker::showBuiltInItem()
{
    const std::string host = setting("COMMUNITY_HOST");
    if (!host.empty()) {
        setItems({{MiscText::getText(MiscText::NEWS_BUILT_IN, host), "http://" + host + "/"}});
        return;
    }
    _hasNothingToTell = true;
    hide();
}

void NewsTicker::setItems(const std::vector<News::Item>& items)
{
    if (items.empty())
        return;
    if (!_row)
        _row = addChild(std::make_shared<Container>());
    _row->removeChildren();
    _items.clear();
    const double gap = items.size() == 1 ? 20 : 80;
    for (const News::Item& item : items) {
        const auto text
            = _row->addChild(std::make_shared<NewsText>(MAX_WIDTH, HEIGHT, item.message, Fonts::POETSEN, 18, 0xFFFFFF));
        shorten(*text, MAX_WIDTH);
        text->setWidth(text->textBounds().width + gap);
        if (!item.link.empty()) {
            text->setLink(item.link);
            text->addEventListener(TouchEvent::TOUCH, this, &NewsTicker::onTouch);
        }
        _items.push_back(text);
    }
    scroll(true);
}

// Once the first item has left, the row begins with the second one, which
// stands where it stood: several items flow without a jump.
void NewsTicker::scroll(bool isFirstRun)
{
    double x = 0;
    for (const auto& item : _items) {
        item->setX(x);
        x += item->width();
    }
    _row->setX(isFirstRun || _items.size() == 1 ? Stage::WIDTH : 0);
    const double end = -_items.front()->width();
    TweenUtils::clearTween(_scroll);
    _scroll = TweenUtils::addTween(*_row, end, 0, (_row->x() - end) / SCROLL_SPEED, Tween::LINEAR);
    _scroll->onComplete = whileAlive(this, [this] {
        std::rotate(_items.begin(), _items.begin() + 1, _items.end());
        scroll(false);
    });
    if (!stage())
        TweenUtils::clearTween(_scroll);
}

void NewsTicker::onTouch(TouchEvent& event)
{
    for (const auto& item : _items) {
        // It moves on under the finger, and may be tapped all the same.
        const Touch* touch = event.getTouch(*item, Touch::ENDED);
        if (touch && Stage::instance().hitTest(touch->position) == item.get()) {
            Root::confirmPopup().setData(
                MiscText::getText(MiscText::POPUP_OPEN_NEWS), [link = item->link()] { Device::openAddress(link); });
        }
    }
}
