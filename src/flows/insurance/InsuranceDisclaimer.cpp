/*
 * Darkens the whole stage and centres a paper on it with a heading, a text and an OK button that
 * hides the popup. Texts and button belong to the panel, so they are placed from the paper's
 * corner.
 */
#include "flows/insurance/InsuranceDisclaimer.h"

#include "base/Constants.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

InsuranceDisclaimer::InsuranceDisclaimer()
{
    constexpr double DARKNESS = 0.35, PADDING = 18, BOTTOM = 28;
    // A sibling of the panel, not its parent, so its alpha doesn't fade the paper.
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(DARKNESS);
    const auto panel = addChild(std::make_shared<Container>());
    const auto paper = panel->addChild(ScaledSprites::getSprite(ScaledSprites::POPUP_BIG));
    panel->setPosition((Stage::WIDTH - paper->width()) / 2, (Stage::HEIGHT - paper->height()) / 2);

    const double width = paper->width() - 2 * PADDING;
    const auto addText = [&](int index, double y, double height, double size, uint32_t color) {
        const std::string text = MiscText::getIndexedText(MiscText::INSURANCE_DISCLAIMER, index);
        panel->addChild(makeText(text, width, height, size, color))->setPosition(PADDING, y);
    };
    addText(0, 16, 28, 24, 0);
    addText(1, 48, 104, 17, Constants::SUBTITLE_FONT_COLOR);
    const auto button = panel->addChild(makeButton(Textures::BTN_OK, this, &InsuranceDisclaimer::hide));
    // Measured up from the paper's lower edge: a button 40 high on a paper 200 high sits at 132.
    button->setPosition((paper->width() - button->width()) / 2, paper->height() - BOTTOM - button->height());
}
