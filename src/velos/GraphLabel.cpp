#include "velos/GraphLabel.h"

#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "velos/RoundedQuad.h"
#include "velos/WalletConstants.h"

GraphLabel::GraphLabel()
{
    setTouchable(false);
    addChild(std::make_shared<RoundedQuad>(60, 16, 8, WalletConstants::DEFAULT_BG_COLOR))->setAlpha(0.6);
    _text = addChild(std::make_shared<TextField>(50, 16, "", Fonts::POETSEN, 14, Constants::CHART_FONT_COLOR));
    _text->setX(5);
    _text->setAutoScale(true);
}

void GraphLabel::setText(const std::string& text)
{
    _text->setText(text);
}
