#include "events/pages/Blurb.h"

#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

#include <numbers>

namespace {

constexpr double PADDING = 7, FONT_SIZE = 12, HIGHEST = 300, TIP = 10;

}

Blurb::Blurb(uint32_t color, double maxWidth)
    : _maxWidth(maxWidth)
    , _tip(addChild(std::make_shared<Quad>(TIP, TIP, color)))
    , _panel(addChild(std::make_shared<RoundedQuad>(maxWidth, PADDING, 16, color)))
    , _text(addChild(makeText("", maxWidth, HIGHEST, FONT_SIZE, 0xFFFFFF)))
{
    _tip->setPivot(TIP / 2, TIP / 2);
    _tip->setRotation(std::numbers::pi / 4);
    _text->setHAlign(TextField::LEFT);
    _text->setVAlign(TextField::TOP);
    Stage::instance().addEventListener(TouchEvent::TOUCH, this, [this](Event& event) {
        if (visible() && static_cast<TouchEvent&>(event).touch().phase == Touch::BEGAN)
            setText({});
    });
    setVisible(false);
}

void Blurb::setText(const std::string& text)
{
    write(text, _maxWidth);
}

void Blurb::write(const std::string& text, double maxWidth)
{
    _timer.stop();
    setVisible(!text.empty());
    _tip->setVisible(false);
    _text->setWidth(maxWidth);
    _text->setHeight(HIGHEST);
    _text->setPosition(PADDING, PADDING);
    _text->setText(text);
    if (text.empty())
        return;
    const Rectangle letters = _text->textBounds();
    _text->setWidth(std::ceil(letters.width) + 2);
    _text->setHeight(std::ceil(letters.height) + 2);
    _panel->redraw(_text->width() + 2 * PADDING, _text->height() + 2 * PADDING);
}

void Blurb::explain(const DisplayObject& thing, const std::string& text, double seconds)
{
    constexpr double MARGIN = 5;
    setText(text);
    const Rectangle place = thing.bounds(Stage::instance());
    const double right = Stage::WIDTH - MARGIN - _panel->width(), above = place.y - _panel->height();
    open({std::clamp(place.x, MARGIN, right), above < MARGIN ? place.bottom() : above}, seconds);
}

void Blurb::explainBeside(const DisplayObject& row, const std::string& text, double seconds)
{
    constexpr double LEFT = 25, RIGHT = 455, BOTTOM = 258, GAP = 8; // of a page, above its buttons
    const Rectangle place = row.bounds(Stage::instance());
    const bool isOnTheRight = RIGHT - place.right() > place.x - LEFT;
    const double width = (isOnTheRight ? RIGHT - place.right() : place.x - LEFT) - GAP;
    write(text, width - 2 * PADDING);
    const double height = std::ceil(_panel->height() / place.height) * place.height;
    widen(width, height);
    const double tooLow = std::max(0.0, std::ceil((place.y + height - BOTTOM) / place.height));
    const double y = place.y - tooLow * place.height;
    open({isOnTheRight ? place.right() + GAP : LEFT, y}, seconds);
    _tip->setPosition(isOnTheRight ? 0 : width, place.y + place.height / 2 - y);
    _tip->setVisible(true);
}

void Blurb::replace(const DisplayObject& thing, const std::string& text, double seconds)
{
    const Rectangle place = thing.bounds(Stage::instance());
    write(text, place.width - 2 * PADDING);
    widen(place.width, std::max(place.height, _panel->height()));
    open({place.x, place.y}, seconds);
}

void Blurb::widen(double width, double height)
{
    _panel->redraw(width, height);
    _text->setY((height - _text->height()) / 2);
}

void Blurb::open(Point corner, double seconds)
{
    parent()->addChild(shared_from_this()); // over all that has come since
    const Point place = parent()->globalToLocal(corner);
    setPosition(place.x, place.y);
    if (seconds > 0) {
        _timer.reset(seconds);
        _timer.setOnComplete([this] { setText({}); });
        _timer.start();
    }
}
