#include "events/pages/SpeechBubble.h"

#include "base/Constants.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

SpeechBubble::SpeechBubble()
{
    constexpr double PADDING = 20, TOP = 10, TAIL = 46, FONT_SIZE = 17;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0);
    _bubble = addChild(ScaledSprites::getSprite(ScaledSprites::SPEECH_BUBBLE));
    _bubble->setPivotX(_bubble->width() / 2);
    _bubble->setPosition(Stage::WIDTH / 2, TOP);
    _text = addChild(makeText("", _bubble->width() - 2 * PADDING, _bubble->height() - TAIL, FONT_SIZE));
    _text->setPosition((Stage::WIDTH - _text->width()) / 2, 2 * TOP);
}

void SpeechBubble::init(const std::string& text, int direction)
{
    _text->setText(text);
    _bubble->setScaleX(direction == Constants::LEFT ? 1 : -1);
}
