#include "game/DeveloperPanel.h"

#include "flows/car/CoeExpiryFlow.h"
#include "flows/reviews/LifeReviewFlow.h"
#include "flows/reviews/ReviewFlow.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/money/car/Cars.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/TouchUtils.h"

namespace {

constexpr int FORTUNE = 100000;

void earn(int salary)
{
    life().career().hackSalary(salary);
    life().career().jobUpdatedSignal.dispatch();
}

void burnMoney()
{
    Account& account = life().account();
    account.addExpense({today(), "Burned Cash", account.cash()});
    account.addExpense({today(), "Burned Savings", account.savings()});
}

void play(const char* name)
{
    Outside::Scene scene;
    scene.name = name;
    Outside::instance().playScene(scene);
}

template <class Page, class... Values>
void show(const Values&... values)
{
    const auto page = std::make_shared<Page>(values...);
    page->closedSignal().addOnce(page.get(), [flow = page.get()] { flow->hide(); });
    page->show();
}

// What needs the stage for itself closes the panel.
struct Shortcut {
    const char* title;
    void (*take)(Popup& panel);
};

const Shortcut SHORTCUTS[]{
    {"Set Income to 3000", [](Popup&) { earn(3000); }},
    {"Set Income to 30,000", [](Popup&) { earn(30000); }},
    {"Set to Married", [](Popup&) { life().player().setIsMarried(true); }},
    {"Set to Single", [](Popup&) { life().player().setIsMarried(false); }},
    {"Add Kid", [](Popup&) { life().kids().giveBirth(); }},
    {"Add to cash 100,000",
        [](Popup&) {
            life().account().addIncome({today(), "Cash Hack", FORTUNE, Income::TYPE_HACK});
        }},
    {"Add to savings 100,000", [](Popup&) { life().account().initSavings(life().account().savings() + FORTUNE); }},
    {"Burn all cash and\nsavings in the sun.", [](Popup&) { burnMoney(); }},
    {"Add to CPF 100,000", [](Popup&) { life().account().setCpfOA(life().account().cpfOA() + FORTUNE); }},
    {"Career Crisis",
        [](Popup& panel) {
            panel.hide();
            life().gameTimeline().addGameEventToday(CommonEvents::ID_CAREER_CRISIS);
        }},
    {"Overspend", [](Popup&) { play("OverspendCutScene"); }},
    {"End Game / Fail",
        [](Popup& panel) {
            panel.hide();
            if (life().mode() == GameManager::MODE_CHALLENGE)
                play("ChallengeFailCutScene");
            else
                life().gameTimeline().addGameEventToday(CommonEvents::ID_ACT_1_ENDED);
        }},
    {"Complete Challenge", [](Popup&) { play("ChallengeSuccessCutScene"); }},
    {"Death",
        [](Popup& panel) {
            panel.hide();
            play("DeathCutScene");
        }},
    {"Episode Review",
        [](Popup& panel) {
            panel.hide();
            show<ReviewFlow>(Story::Review{10000, 5000, {1, 1, 1, 1}, false});
        }},
    {"Life Review",
        [](Popup& panel) {
            panel.hide();
            show<LifeReviewFlow>();
        }},
    {"COE Expire",
        [](Popup& panel) {
            if (life().cars().numCarsOwn() == 0)
                return;
            panel.hide();
            show<CoeExpiryFlow>();
        }},
    {"Test", [](Popup& panel) { panel.hide(); }},
};

}

DeveloperPanel::DeveloperPanel()
{
    constexpr double GAP = 5, LETTERS = 17;
    const auto beside = addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT));
    beside->setAlpha(0);
    TouchUtils::whenTapped(*beside, this, [this] { hide(); });
    double x = GAP, y = GAP;
    for (const Shortcut& shortcut : SHORTCUTS) {
        const auto button = addChild(std::make_shared<ButtonGreen>(shortcut.title));
        button->title().setFontSize(LETTERS);
        if (y + button->height() > Stage::HEIGHT) {
            x += button->width() + GAP;
            y = GAP;
        }
        button->setPosition(x, y);
        y += button->height() + GAP;
        button->addEventListener(Event::TRIGGERED, this, [this, shortcut] { shortcut.take(*this); });
    }
}
