/*
 * Lists the tools as rows and runs the chosen one as a Flow in front of a bank hall. TOOLS ties
 * the name of each flow to its words, icon and analytics key, and addList() makes rows only for
 * flows that PageRegistry has. open() shows the hall, makes the flow and listens to it; when the
 * flow closes, the hall is hidden and the flow dropped. So _tool is set only while a tool is open,
 * and deinit() relies on that to close one that was left open.
 */
#include "menus/MoneyToolsScene.h"

#include "base/Constants.h"
#include "base/Settings.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/Flow.h"
#include "events/pages/PageRegistry.h"
#include "flows/Flows.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "menus/MoneyToolsRow.h"
#include "online/ParseAnalytics.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/BackgroundUI.h"
#include "velos/Parts.h"
#include "velos/ScrollBar.h"
#include "world/Background.h"
#include "world/Npc.h"

#include <utility>

// The flow's name is the key for both hasTool() and makeTool(), so a name that isn't registered
// there merely costs its row.
struct MoneyToolsScene::Tool {
    const char* flow;
    const char* words; // its title, and the question that it answers
    const char* icon;
    const char* counted;
};

// The order here is the order on the screen. The rows keep references to these entries, which
// works because the table is static.
const MoneyToolsScene::Tool MoneyToolsScene::TOOLS[] = {
    {"TuitionFeeLoanFlow", MiscText::TITLE_MONEY_TOOLS_COLLEGE_LOAN, Textures::LIFECARD_GRADUATION,
        ParseAnalytics::FLOW_TUITION_FEE},
    {"DaylineCreditCardApplicationFlow", MiscText::TITLE_MONEY_TOOLS_CREDIT_CARD, Textures::ICON_ACCOUNTS_CREDIT_CARD,
        ParseAnalytics::FLOW_CREDIT_CARD},
    {"MarriageFlow", MiscText::TITLE_MONEY_TOOLS_MARRIAGE, Textures::LIFECARD_MARRIAGE, ParseAnalytics::FLOW_MARRIAGE},
    {"HousingFlow", MiscText::TITLE_MONEY_TOOLS_HOUSING, Textures::LIFECARD_HOUSE, ParseAnalytics::FLOW_HOUSE},
    {"CarFlow", MiscText::TITLE_MONEY_TOOLS_CAR, Textures::LIFECARD_CAR, ParseAnalytics::FLOW_CAR},
    {"IntegratedShieldFlow", MiscText::TITLE_MONEY_TOOLS_SHIELD, Textures::ICON_ACCOUNTS_INSURANCE,
        ParseAnalytics::FLOW_INTEGRATED_SHIELD},
    {"CriticalIllnessFlow", MiscText::TITLE_MONEY_TOOLS_CRITICAL_ILLNESS, Textures::ICON_ACCOUNTS_INSURANCE,
        ParseAnalytics::FLOW_CRITICAL_ILLNESS},
    {"LifeInsuranceFlow", MiscText::TITLE_MONEY_TOOLS_LIFE_INSURANCE, Textures::ICON_ACCOUNTS_INSURANCE,
        ParseAnalytics::FLOW_LIFE_INSURANCE},
    {"InsuranceProductsFlow", MiscText::TITLE_MONEY_TOOLS_INSURANCE_PRODUCTS, Textures::ICON_ACCOUNTS_INSURANCE,
        ParseAnalytics::FLOW_OTHER_INSURANCE},
    {"BuySellStocksFlow", MiscText::TITLE_MONEY_TOOLS_BUY_SELL_STOCKS, Textures::ICON_INVEST_PRICE_CHART,
        ParseAnalytics::FLOW_BUY_SELL_STOCKS},
    {"InvestProductsFlow", MiscText::TITLE_MONEY_TOOLS_INVEST_PRODUCTS, Textures::ICON_INVEST_PRODUCTS,
        ParseAnalytics::FLOW_INVESTMENT_PRODUCTS},
};

MoneyToolsScene::MoneyToolsScene()
    : Scene("MoneyToolsScene")
{
    constexpr int HEADER_SIZE = 32;
    constexpr double MARGIN = 5;
    // Comes before addList(), which asks PageRegistry for the tools.
    registerFlows();
    FinLitAdvice::clear(); // nobody has been heard yet
    life().player().setName("there"); // "Hi there"

    addChild(std::make_shared<BackgroundUI>("Money Tools"))->setFontSize(HEADER_SIZE);
    addList();
    const auto close = addChild(makeButton(Textures::BTN_CLOSE, this, [this] { backSignal.dispatch(); }));
    close->setPosition(Stage::WIDTH - MARGIN - close->width(), MARGIN);

    // Added last, so that the hall lies above the list and the close button when open() makes it
    // visible.
    _bank = addChild(std::make_shared<Container>());
    _bank->setVisible(false);
    const auto hall = _bank->addChild(makePicture(Background::getBackgroundTexture(BackgroundId::ID_BANK)));
    hall->setX((Stage::WIDTH - hall->width()) / 2);
    const auto player = _bank->addChild(makePicture(Textures::avatarIdle(Player::GENDER_MALE, Player::RACE_CHINESE)));
    player->setPosition(Constants::AVATAR_POS_X - Npc::ROOM, Constants::AVATAR_GROUND - player->height());
}

void MoneyToolsScene::addList()
{
    constexpr double TOP = 55, HEIGHT = Stage::HEIGHT - TOP - 18, BAR_GAP = 5;
    const auto window = addChild(std::make_shared<Container>());
    window->setPosition(Constants::WALLET_PADDING, TOP);
    window->setClipRect(Rectangle{0, 0, Stage::WIDTH - Constants::WALLET_PADDING, HEIGHT});
    window->addChild(std::make_shared<Quad>(Constants::WALLET_WIDTH, HEIGHT))->setAlpha(0); // between the rows
    _list = window->addChild(std::make_shared<Container>());
    for (const Tool& tool : TOOLS) {
        if (PageRegistry::hasTool(tool.flow))
            addRow(tool.words, tool.icon, [this, &tool] { open(tool); });
    }
    // Stands outside the table since it opens a web page and not a flow. It is the last row,
    // whatever the registry holds.
    addRow(MiscText::TITLE_MONEY_TOOLS_ADVISERS, Textures::ICON_INVEST_PROFILE, [this] { readAboutAdvisers(); });
    _scrolling.init(ScrollHandler::VERTICAL, HEIGHT, 0, *window, *_list);
    _scrolling.showScrollBar();
    _scrolling.scrollBar()->setShowPermanently(true);
    _scrolling.scrollBar()->setX(Constants::WALLET_WIDTH + BAR_GAP);
}

void MoneyToolsScene::addRow(const char* words, const char* icon, std::function<void()> open)
{
    const auto row
        = std::make_shared<MoneyToolsRow>(MiscText::getIndexedText(words, 0), MiscText::getIndexedText(words, 1), icon);
    // The number of rows so far gives the place, so y is set before addChild(): the third row
    // finds 2 children and goes to 2 * 48 = 96.
    row->setY(_list->numChildren() * MoneyToolsRow::HEIGHT);
    row->chosenSignal.add(this, std::move(open));
    _list->addChild(row);
}

void MoneyToolsScene::open(const Tool& tool)
{
    constexpr double SECONDS = 5; // who leaves sooner counts for nothing
    _lookingIn.reset(SECONDS);
    _lookingIn.start();
    _bank->setVisible(true);
    _tool = PageRegistry::makeTool(tool.flow);
    // "true" at the last page, "false" whenever it closes: the first one tells.
    _tool->miscSignal().addOnce(this, [this, &tool](const std::string& isFinished) {
        // A timer that still runs means less than 5 seconds: leaving after 3 counts nothing,
        // leaving after 20 without the last page counts as incomplete. Once the last page has sent
        // "true", the later "false" finds no listener, since addOnce() took the first message.
        if (!_lookingIn.isPlaying())
            ParseAnalytics::count(
                isFinished == "true" ? ParseAnalytics::MT_FLOW_COMPLETE : ParseAnalytics::MT_FLOW_INCOMPLETE,
                tool.counted);
    });
    // Both listeners are in place before show(), so they miss nothing that the flow sends from
    // there on.
    _tool->closedSignal().addOnce(this, [this] {
        _bank->setVisible(false);
        _tool.reset();
    });
    _tool->show();
}

void MoneyToolsScene::readAboutAdvisers()
{
    dispatchEventWith(Event::TRIGGERED, true); // clicks like a button
    const std::string host = setting("WEBSITE_HOST");
    openPage(host.empty() ? host : "https://" + host + "/financial-advisors/");
}

void MoneyToolsScene::deinit()
{
    // The member is emptied first. If hide() sets off the closing listener, that one resets a
    // pointer which is already null, while the local pointer keeps the flow alive to the end of
    // the block. Without an open tool nothing happens.
    if (const auto tool = std::exchange(_tool, nullptr)) {
        tool->deinit();
        tool->hide();
    }
}
