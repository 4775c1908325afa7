#include "game/CentreDisplay.h"

#include "velos/ScaledSprites.h"
#include "world/AttributeDisplay.h"

CentreDisplay::CentreDisplay()
{
    constexpr double GAP = 1;
    double width = 0, height = 0;
    _rows = addChild(std::make_shared<Container>());
    for (const Attributes::Id id : Attributes::ATTRIBUTES) {
        const auto& meter = _meters.emplace_back(_rows->addChild(std::make_shared<AttributeDisplay>(id)));
        width = meter->width() + GAP;
        height = meter->height() + GAP;
        meter->setPosition(id % 2 * width, id / 2 * height);
    }
    _incomeBar = addChild(ScaledSprites::getSprite(ScaledSprites::INCOME_BAR));
    _incomeBar->setPosition((2 * width - GAP - _incomeBar->width()) / 2, 2 * height);
    setTouchable(false);
}

void CentreDisplay::setMetersVisible(bool visible)
{
    for (const auto& meter : _meters)
        meter->setVisible(visible);
}

void CentreDisplay::setAttributePercent(Attributes::Id id, double fraction, bool hasFeedback)
{
    AttributeDisplay& meter = *_meters.at(id);
    meter.setPercent(fraction, hasFeedback && meter.visible());
}

void CentreDisplay::flashAttribute(Attributes::Id id)
{
    if (_meters.at(id)->visible())
        _meters[id]->flash();
}
