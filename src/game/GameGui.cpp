#include "game/GameGui.h"

#include "base/Utils.h"
#include "game/CashFloats.h"
#include "game/CentreDisplay.h"
#include "game/ProfileInfo.h"
#include "game/Timeline.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/AngelEffect.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"

#include <utility>

namespace {

constexpr double EDGE = 5;

}

GameGui::GameGui()
{
    constexpr double CASH_SIZE = 18, CASH_MARGIN = 10, CASH_BOTTOM = 3;
    _profile = addChild(std::make_shared<ProfileInfo>());
    _btnWallet = addLargeButton(Textures::BTN_WALLET, "btnWallet", btnWalletSignal);
    _btnWallet->setX(-EDGE);
    _btnLifeCards = addLargeButton(Textures::BTN_LIFE_CARDS, "btnLifeCards", btnLifeCardSignal);
    _btnLifeCards->setX(Stage::WIDTH - _btnLifeCards->width() + EDGE);
    _profile->setPosition(_btnWallet->width() - EDGE, Stage::HEIGHT - EDGE);

    _centre = addChild(std::make_shared<CentreDisplay>());
    _centre->setPosition((Stage::WIDTH - _centre->width()) / 2, Stage::HEIGHT - _centre->height());
    _timeline = addChild(std::make_shared<Timeline>());
    _timeline->setPosition(EDGE, EDGE);
    const double width = _centre->incomeBar().width() - 2 * CASH_MARGIN;
    _cashText = addChild(makeText("", width, CASH_SIZE + 2, CASH_SIZE, 0x9BDE00));
    _cashText->setFontName(Fonts::SHAG);
    _cashText->setHAlign(TextField::RIGHT);
    _cashText->setPosition((Stage::WIDTH - width) / 2, Stage::HEIGHT - CASH_BOTTOM - _cashText->height());
    _floats = std::make_unique<CashFloats>(_centre->x() + _centre->width() + 3, Stage::HEIGHT - CASH_BOTTOM);
    addEventListener(Event::ENTER_FRAME, this, [this] { _floats->update(); });
    setCash(life().account().cash(), false);
    if (life().mode() == GameManager::MODE_CHALLENGE)
        addChallengeButton();
}

GameGui::~GameGui() = default;

std::shared_ptr<VeloButton> GameGui::addLargeButton(const char* picture, const char* name, Signal<>& signal)
{
    const auto button = addChild(makeButton(picture, this, [&signal] { signal.dispatch(); }));
    button->setName(name);
    button->setClicks(false); // what it opens has a sound of its own
    button->setScaleWhenDown(1);
    button->setY(Stage::HEIGHT - EDGE - button->height());
    return button;
}

void GameGui::addChallengeButton()
{
    constexpr double SPACING = 20;
    const auto button = addChild(std::make_shared<ButtonCustom>(
        AssetManager::instance().getTexture(Textures::BTN_CHALLENGE_PROGRESS), "Challenge Progress"));
    button->addEventListener(Event::TRIGGERED, this, [this] { btnChallengeProgressSignal.dispatch(); });
    button->setPosition(_timeline->x() + _timeline->width() + SPACING, EDGE);
}

void GameGui::init()
{
    Account& account = life().account();
    account.cashUpdatedSignal.add(this, [this](int cash) { setCash(cash); });
    account.usedSavingsSignal.add(this, &GameGui::usedSavings);
    Attributes& attributes = life().attributes();
    attributes.updatedSignal.add(this, &GameGui::setAttribute);
    attributes.referenceSignal.add(this, &GameGui::refAttribute);
    Career& career = life().career();
    career.jobUpdatedSignal.add(this, &GameGui::updateProfile);
    career.affectedSignal.add(this, &GameGui::feedbackCareerAffected);
    life().player().onAgeChangedSignal.add(this, &GameGui::setAge);
    setAge(life().player().age());
    update();
}

void GameGui::deinit()
{
    life().account().cashUpdatedSignal.removeAll(this);
    life().account().usedSavingsSignal.removeAll(this);
    life().attributes().updatedSignal.removeAll(this);
    life().attributes().referenceSignal.removeAll(this);
    life().career().jobUpdatedSignal.removeAll(this);
    life().career().affectedSignal.removeAll(this);
    life().player().onAgeChangedSignal.removeAll(this);
}

void GameGui::update()
{
    const GameTimeline& clock = life().gameTimeline();
    _timeline->setDate(clock.currentDate());
    _timeline->setFillPercent(clock.getEpisodeProgress());
    _timeline->drawMarker(clock.getNextRandomEventProgress());
}

void GameGui::clearTimelineMarkers()
{
    _timeline->clearMarkers();
}

void GameGui::flashTimeline()
{
    constexpr int FRAMES = 6, TIMES = 4;
    _flash.init(*_timeline, FRAMES, 0.3, TIMES);
    _flash.play();
}

void GameGui::setAge(int age)
{
    _timeline->setAge(age);
}

void GameGui::foldTimeline(bool isFolded)
{
    _timeline->fold(isFolded);
}

void GameGui::makeRoomForAdvice(bool isAdvised)
{
    for (DisplayObject* display : {static_cast<DisplayObject*>(_profile.get()), &_centre->meters()})
        display->setAlpha(isAdvised ? 0 : 1);
}

void GameGui::updateProfile()
{
    _profile->update();
}

void GameGui::setCash(int cash, bool animate)
{
    const int before = std::exchange(_cash, cash);
    _cashText->setText(Utils::getNumberWithCommas(cash));
    if (animate)
        _floats->change(cash - before);
}

void GameGui::usedSavings(int amount)
{
    _floats->usedSavings(amount);
}

void GameGui::showAttributes()
{
    _centre->showAttributes();
}

void GameGui::hideAttributes()
{
    _centre->hideAttributes();
}

void GameGui::setAttribute(Attributes::Id id, double fraction, bool hasFeedback)
{
    _centre->setAttributePercent(id, fraction, hasFeedback);
}

void GameGui::refAttribute(Attributes::Id id)
{
    _centre->flashAttribute(id);
}

void GameGui::feedbackCareerAffected(const std::string& what)
{
    if (what == Career::PROMOTION_CHANCE && !life().career().isWorking())
        return;
    constexpr double WIDTH = 160, X = 115, Y = 195, SECONDS = 1.5; // above the career's meter, beside the player
    _careerFloat = std::make_unique<AngelEffect>("+ " + what, Fonts::POETSEN, 17, 0x9BDE00, TextField::LEFT);
    _careerFloat->feedback()->setGlow(0, 0.9, 2);
    _careerFloat->feedback()->setWidth(WIDTH);
    _careerFloat->init(*this, X, Y, SECONDS);
}

void GameGui::enableButtons(bool enabled)
{
    if (_btnLifeCards->enabled() == enabled)
        return;
    _btnLifeCards->setEnabled(enabled);
    _btnWallet->setEnabled(enabled);
}
