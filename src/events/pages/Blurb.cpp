#include "events/pages/Blurb.h"

#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double PADDING = 7, FONT_SIZE = 12, HIGHEST = 300;

}

Blurb::Blurb(uint32_t color, double maxWidth)
    : _maxWidth(maxWidth)
    , _panel(addChild(std::make_shared<RoundedQuad>(maxWidth, PADDING, 16, color)))
    , _text(addChild(makeText("", maxWidth, HIGHEST, FONT_SIZE, 0xFFFFFF)))
{
    _text->setHAlign(TextField::LEFT);
    _text->setVAlign(TextField::TOP);
    _text->setPosition(PADDING, PADDING);
    Stage::instance().addEventListener(TouchEvent::TOUCH, this, [this](Event& event) {
        if (visible() && static_cast<TouchEvent&>(event).touch().phase == Touch::BEGAN)
            setText({});
    });
    setVisible(false);
}

void Blurb::setText(const std::string& text)
{
    _timer.stop();
    setVisible(!text.empty());
    _text->setWidth(_maxWidth);
    _text->setHeight(HIGHEST);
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
    parent()->addChild(shared_from_this()); // over all that has come since
    setText(text);
    const Rectangle place = thing.bounds(Stage::instance());
    const double right = Stage::WIDTH - MARGIN - width();
    const Point corner
        = parent()->globalToLocal({std::clamp(place.x, MARGIN, right), std::max(place.y - height(), MARGIN)});
    setPosition(corner.x, corner.y);
    if (seconds > 0) {
        _timer.reset(seconds);
        _timer.setOnComplete([this] { setText({}); });
        _timer.start();
    }
}
