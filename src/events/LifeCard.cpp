#include "events/LifeCard.h"

#include "life/person/LifeCards.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/FilterUtils.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

LifeCard::LifeCard(const std::string& id, int count)
    : _id(id)
    , _card(addChild(std::make_shared<Container>()))
{
    constexpr double MARGIN = 10, TITLE_TOP = 8, TITLE_SIZE = 22, COUNT_SIZE = 48, COUNT_BOTTOM = 65;
    setName(id);
    const auto background = _card->addChild(ScaledSprites::getSprite(ScaledSprites::LIFECARD_BG));
    _card->addChild(makePicture(LifeCards::getIconTextureName(id)))->setTouchable(false);
    const double width = background->width() - 2 * MARGIN;
    _title = _card->addChild(makeText(LifeCards::getTitle(id), width, TITLE_SIZE + 2, TITLE_SIZE, 0xFFFFFF));
    _title->setPosition(MARGIN, TITLE_TOP);
    if (count > 1) {
        const auto badge = _card->addChild(makeText(std::to_string(count), width, COUNT_SIZE + 2, COUNT_SIZE));
        badge->setHAlign(TextField::RIGHT);
        badge->setPosition(MARGIN, background->height() - COUNT_BOTTOM);
    }
    _card->setPivot(background->width() / 2, background->height() / 2);
    _card->setPosition(_card->pivotX(), _card->pivotY());
    addEventListener(TouchEvent::TOUCH, this, &LifeCard::onTouch);
}

void LifeCard::setEnabled(bool enabled)
{
    setTouchable(enabled);
    setFilter(enabled ? nullptr : FilterUtils::grayScale());
}

void LifeCard::hideTitle()
{
    _title->setVisible(false);
}

void LifeCard::onTouch(TouchEvent& event)
{
    constexpr double PRESSED = 0.9;
    const Touch& touch = event.touch();
    if (touch.phase == Touch::BEGAN)
        _card->setScale(PRESSED);
    if (touch.phase != Touch::ENDED)
        return;
    _card->setScale(1);
    if (!touch.isNoTap)
        dispatchEventWith(Event::TRIGGERED, true, _id);
}
