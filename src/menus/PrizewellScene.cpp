/*
 * Opens a web page in init() and dispatches backSignal from openPage()'s callback.
 */
#include "menus/PrizewellScene.h"

#include "life/words/MiscText.h"

PrizewellScene::PrizewellScene()
    : Scene("PrizewellScene")
{
}

void PrizewellScene::init()
{
    openPage(MiscText::getText(MiscText::URL_PRIZEWELL), [this](const auto&) { backSignal.dispatch(); });
}
