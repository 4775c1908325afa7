#include "velos/OverlayPopup.h"

#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/ScaledSprites.h"

OverlayPopup::OverlayPopup(bool isBig)
    : _overlay(addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0)))
    , _panel(addChild(ScaledSprites::getSprite(isBig ? ScaledSprites::POPUP_BIG : ScaledSprites::POPUP)))
{
    _overlay->setAlpha(0.2);
    _panel->setPosition((Stage::WIDTH - _panel->width()) / 2, (Stage::HEIGHT - _panel->height()) / 2);
}

void OverlayPopup::init()
{
    addEventListener(TouchEvent::TOUCH, this, &OverlayPopup::onTouch);
}

void OverlayPopup::deinit()
{
    removeEventListener(TouchEvent::TOUCH, this, &OverlayPopup::onTouch);
}

void OverlayPopup::onTouch(TouchEvent& event)
{
    if (!event.getTouch(*_overlay, Touch::ENDED))
        return;
    deinit();
    hide();
}
