/*
 * Builds three equal tiles side by side, each with an icon on the left and two lines of words
 * beside it. The profile leaves the wallet for an event, while the products and the price chart
 * open as story pages on top of it and return to it when closed.
 */
#include "wallet/InvestmentStrip.h"

#include "base/Constants.h"
#include "flows/Flows.h"
#include "life/story/CommonEvents.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/WalletConstants.h"
#include "wallet/StoryPages.h"
#include "wallet/Wallet.h"

InvestmentStrip::InvestmentStrip(Wallet& wallet)
{
    constexpr double WIDTH = 128, HEIGHT = 46, GAP = 6, ICON = 36, MARGIN = 5, FONT_SIZE = 14;
    // Painted once and shared by the three buttons.
    const Texture plate = RoundedQuad::getTextureWithShadow(WIDTH, HEIGHT, 16, 0xFFFFFF, Constants::PAPER_SHADE_COLOR);
    struct Tile {
        const char *words, *icon;
        std::function<void()> open;
    };
    double x = 0;
    for (const Tile& tile : {
             Tile{"Investment\nProfile", Textures::ICON_INVEST_PROFILE,
                 [&wallet] { wallet.leaveFor(CommonEvents::ID_INVEST_PROFILE); }},
             Tile{"Investment\nProducts", Textures::ICON_INVEST_PRODUCTS,
                 [&wallet] { wallet.open(makeStoryPage("InvestProductsFlow")); }},
             Tile{"Price\nChart", Textures::ICON_INVEST_PRICE_CHART,
                 [&wallet] { wallet.open(makeStoryPage("BuySellStocksFlow", FROM_WALLET)); }},
         }) {
        const auto button = addChild(std::make_shared<ButtonCustom>(plate, tile.words));
        button->setX(x);
        // The listener keeps its own copy of the function, as the tile is gone after the loop.
        button->addEventListener(Event::TRIGGERED, this, tile.open);
        TextField& words = button->title();
        // The words start behind the icon and its margins, at 2 * 5 + 36 = 46, and have 128 - 46 -
        // 5 = 77 left.
        words.setX(2 * MARGIN + ICON);
        words.setWidth(WIDTH - words.x() - MARGIN);
        words.setHAlign(TextField::LEFT);
        words.setFontSize(FONT_SIZE);
        words.setColor(WalletConstants::DEFAULT_FONT_COLOR);
        const auto icon = button->addChild(makePicture(tile.icon));
        // A tap on the icon has to count for the button under it.
        icon->setTouchable(false);
        // Scaled by its width to 36, whatever the size of the texture: one of 72 is halved.
        icon->setScale(ICON / icon->width());
        icon->setPosition(MARGIN, (HEIGHT - ICON) / 2 - 1);
        x += WIDTH + GAP;
    }
}
