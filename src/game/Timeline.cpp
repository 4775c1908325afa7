#include "game/Timeline.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "game/DeveloperPanel.h"
#include "life/story/Textures.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

#include <utility>

namespace {

std::shared_ptr<TextField> addText(
    Container& paper, double width, double height, const char* font, double size, uint32_t color)
{
    const auto text = paper.addChild(makeText("", width, height, size, color));
    text->setFontName(font);
    text->setVAlign(TextField::TOP);
    return text;
}

}

Timeline::Timeline()
{
    constexpr double BAR = 54;
    _frame = addChild(ScaledSprites::getSprite(ScaledSprites::TIMELINE));
    _width = _frame->width();
    _empty = addChild(ScaledSprites::getSprite(ScaledSprites::TIMELINE_EMPTY));
    _empty->setPosition(BAR, (_frame->height() - _empty->height()) / 2 - 1);
    _marks = addChild(std::make_shared<Container>());
    _full = addChild(std::make_shared<Container>());
    _full->addChild(makePicture(Textures::TIMELINE_FULL));
    for (const auto& layer : {_marks, _full})
        layer->setPosition(_empty->x(), _empty->y());
    _badge = addChild(std::make_shared<Container>());
    const auto badge = _badge->addChild(makePicture(Textures::TIMELINE_AGE));
    badge->setPosition(_width - 8, (_frame->height() - badge->height()) / 2);
    if constexpr (Constants::BUILD != Constants::BUILD_PRODUCTION)
        _shortcuts.init(*badge, [] { std::make_shared<DeveloperPanel>()->show(); });
    _walker = addChild(makePicture(Textures::TIMELINE_MAN));
    _walker->setPivot(_walker->width() / 2, _walker->height() / 2);
    _walker->setY(_empty->y() + _empty->height() / 2);

    _month = addText(*this, 44, 17, Fonts::SHAG, 15, 0xFFF9E6);
    _month->setPosition(0, 1);
    _day = addText(*this, 44, 36, Fonts::SHAG, 36, 0x3C5C38);
    _day->setPosition(0, 14);
    const auto age = addText(*_badge, badge->width(), 16, Fonts::POETSEN, 14, 0xFFF9E6);
    age->setText("AGE");
    age->setPosition(badge->x(), 6.5);
    _age = addText(*_badge, badge->width(), 30, Fonts::POETSEN, 22, 0);
    _age->setPosition(badge->x(), 24);
    setFillPercent(0);
}

void Timeline::setDate(const Date& date)
{
    _month->setText(Utils::getMonthAndYear(date));
    _day->setText(Utils::getIntStringWithLeadingZero(date.day(), 2));
}

void Timeline::setAge(int age)
{
    _age->setText(std::to_string(age));
}

void Timeline::fold(bool isFolded)
{
    constexpr double DATE = 56;
    if (isFolded != _empty->visible())
        return; // it is so already
    _frame->setWidth(isFolded ? DATE : _width);
    for (DisplayObject* part :
        std::initializer_list<DisplayObject*>{_empty.get(), _marks.get(), _full.get(), _badge.get(), _walker.get()})
        part->setVisible(!isFolded);
}

void Timeline::setFillPercent(double fraction)
{
    const double passed = std::clamp(fraction, 0.0, 1.0) * _empty->width();
    _full->setClipRect(Rectangle{0, 0, passed, _empty->height()});
    _walker->setX(_empty->x() + passed);
}

// Dark where time has still to come, yellow where it has passed.
void Timeline::drawMarker(double fraction)
{
    if (fraction < 0 || fraction > 1 || std::exchange(_lastMarker, fraction) == fraction)
        return;
    for (const auto& [layer, color] : {std::pair{_marks, 0x5C3730u}, std::pair{_full, 0xFFFF00u}}) {
        _markers.push_back(layer->addChild(std::make_shared<Quad>(1, _empty->height(), color)));
        _markers.back()->setX(fraction * _empty->width());
    }
}

void Timeline::clearMarkers()
{
    for (const auto& marker : _markers)
        marker->removeFromParent();
    _markers.clear();
    _lastMarker = -1;
}
