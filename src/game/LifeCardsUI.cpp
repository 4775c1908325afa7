#include "game/LifeCardsUI.h"

#include "events/LifeCard.h"
#include "events/TutorialTap.h"
#include "game/TutorialSwipe.h"
#include "life/GameManager.h"
#include "life/person/LifeCards.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/SoundManager.h"
#include "velos/VeloEvent.h"

#include <utility>

namespace {

constexpr double SPACING = 20, TOP = 75;

}

LifeCardsUI::LifeCardsUI()
{
    constexpr double MARGIN = 5;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.6);
    addChild(ScaledSprites::getSprite(ScaledSprites::LIFECARDS_DECK));
    _row = addChild(std::make_shared<Container>());
    _row->addEventListener(Event::TRIGGERED, this, &LifeCardsUI::onTriggered);
    const auto close = addChild(makeButton(Textures::BTN_CLOSE, this, &LifeCardsUI::onClose));
    close->setPosition(Stage::WIDTH - MARGIN - close->width(), MARGIN);
}

void LifeCardsUI::show()
{
    if (_swipeHint)
        _swipeHint->start();
    _row->removeChildren();
    double x = 0;
    for (const std::string& id : life().lifecards().getActiveLifeCards()) {
        const auto card = _row->addChild(std::make_shared<LifeCard>(id));
        card->setPosition(x, TOP);
        card->setClicks(false); // what it leads to is heard instead
        card->setEnabled(!life().isTutorial() || (_swipeHint && id == LifeCards::ID_GET_A_JOB));
        x += card->width() + SPACING;
    }
    _row->setX(SPACING);
    _scrolling.init(ScrollHandler::HORIZONTAL, Stage::WIDTH, SPACING, *this, *_row, ScrollHandler::START);
    _scrolling.setEndModifier(-2 * SPACING);
    PopupPersist::show();
    SoundManager::playSound(Sounds::SFX_LIFE_CARDS);
}

void LifeCardsUI::onTriggered(Event& event)
{
    constexpr double LONGEST_TAP = 10;
    const std::string* id = event.data<std::string>();
    // While the player learns, only the card under the hand answers.
    if (!id || _scrolling.dragDistance() > LONGEST_TAP || (life().isTutorial() && !_tapHint))
        return;
    const std::string played = *id;
    endTutorial();
    playedSignal.dispatch(played);
}

void LifeCardsUI::onClose()
{
    if (!_swipeHint && !_tapHint)
        hide();
}

void LifeCardsUI::startTutorial()
{
    constexpr double X = 265, Y = 100;
    if (_swipeHint)
        return;
    _swipeHint = addChild(std::make_shared<TutorialSwipe>());
    _swipeHint->setPosition(X, Y);
    _row->addEventListener(VeloEvent::SCROLL, this, &LifeCardsUI::onSwiped);
    _row->addEventListener(VeloEvent::STOP_DRAG, this, &LifeCardsUI::onSwiped); // what was thrown has come to rest
}

void LifeCardsUI::onSwiped()
{
    DisplayObject* card = _row->childByName(LifeCards::ID_GET_A_JOB);
    if (card && _row->x() + card->x() + card->width() / 2 > Stage::WIDTH)
        return; // a thumb that slipped: the card is still out of sight
    endTutorial();
    if (card) {
        _tapHint = _row->addChild(std::make_shared<TutorialTap>());
        _tapHint->setPosition(
            card->x() + (card->width() - _tapHint->width()) / 2, card->y() + (card->height() - _tapHint->height()) / 2);
    }
}

void LifeCardsUI::endTutorial()
{
    _row->removeEventListener(VeloEvent::SCROLL, this, &LifeCardsUI::onSwiped);
    _row->removeEventListener(VeloEvent::STOP_DRAG, this, &LifeCardsUI::onSwiped);
    if (const auto hint = std::exchange(_swipeHint, nullptr))
        hint->removeFromParent();
    if (const auto hint = std::exchange(_tapHint, nullptr))
        hint->removeFromParent();
}
