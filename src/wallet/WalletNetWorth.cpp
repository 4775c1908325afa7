#include "wallet/WalletNetWorth.h"

#include "base/Utils.h"
#include "life/money/NetWorth.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/WalletConstants.h"
#include "wallet/NetWorthPie.h"

void WalletNetWorth::update()
{
    constexpr double TOP = 4, WIDTH = 80, HEIGHT = 40, SIZE = 16;
    removeChildren();
    const auto assets = NetWorth::assets();
    addChild(std::make_shared<NetWorthPie>(MiscText::getText(MiscText::WALLET_ASSETS),
                 std::vector<NetWorthPie::Slice>{
                     {MiscText::WALLET_NETWORTH_HOUSE, Textures::ICON_NETWORTH_HOUSE, assets[NetWorth::HOUSE]},
                     {MiscText::WALLET_NETWORTH_CASH, Textures::ICON_NETWORTH_CASH, assets[NetWorth::CASH]},
                     {MiscText::WALLET_NETWORTH_CAR, Textures::ICON_NETWORTH_CAR, assets[NetWorth::CAR]},
                     {MiscText::WALLET_NETWORTH_INVESTMENTS, Textures::ICON_NETWORTH_INVESTMENTS,
                         assets[NetWorth::INVESTMENTS]}}))
        ->setPosition(Constants::WALLET_PADDING, TOP);

    const auto debts = NetWorth::liabilities();
    addChild(std::make_shared<NetWorthPie>(MiscText::getText(MiscText::WALLET_LIABILITIES),
                 std::vector<NetWorthPie::Slice>{{MiscText::WALLET_NETWORTH_HOUSING_LOAN, Textures::ICON_NETWORTH_HOUSE,
                                                     debts[NetWorth::HOUSING_LOAN]},
                     {MiscText::WALLET_NETWORTH_COLLEGE_LOAN, Textures::ICON_NETWORTH_COLLEGELOAN,
                         debts[NetWorth::COLLEGE_LOAN]},
                     {MiscText::WALLET_NETWORTH_CAR_LOAN, Textures::ICON_NETWORTH_CAR, debts[NetWorth::CAR_LOAN]}}))
        ->setPosition(Stage::WIDTH - Constants::WALLET_PADDING - 2 * NetWorthPie::RADIUS, TOP);

    const auto sum = addChild(makeText(MiscText::getText(MiscText::WALLET_NETWORTH, dollars(NetWorth::getNetWorth())),
        WIDTH, HEIGHT, SIZE, WalletConstants::DEFAULT_FONT_COLOR));
    sum->setPosition((Stage::WIDTH - WIDTH) / 2, TOP + 8);
}
