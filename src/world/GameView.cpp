#include "world/GameView.h"

#include "life/GameManager.h"
#include "life/person/Career.h"
#include "life/story/BackgroundId.h"
#include "world/Avatar.h"
#include "world/Background.h"
#include "world/FamilyIcons.h"
#include "world/Npc.h"
#include "world/SplitScreen.h"

#include <algorithm>

GameView::GameView()
    : _background(addChild(std::make_shared<Background>()))
    , _npc(addChild(std::make_shared<Npc>()))
    , _avatar(addChild(std::make_shared<Avatar>()))
    , _family(addChild(std::make_shared<FamilyIcons>()))
    , _splitScreen(addChild(std::make_shared<SplitScreen>()))
{
}

void GameView::init()
{
    _avatar->init();
    _family->init();
}

void GameView::deinit()
{
    _avatar->deinit();
    _family->deinit();
}

void GameView::update(double seconds)
{
    constexpr double SCROLLING_SPEED = 100; // points a second
    _background->update(SCROLLING_SPEED * seconds);
    _npc->update(2 * SCROLLING_SPEED * seconds);
}

void GameView::stepAside(bool isAside, double seconds)
{
    constexpr double SPEED = 140;
    const double way = (isAside ? -Npc::ROOM : 0) - _avatar->x(), step = SPEED * seconds;
    _avatar->setX(_avatar->x() + std::clamp(way, -step, step));
    _family->setPivotX(-4 * _avatar->x()); // their portraits leave the picture, and lie on no face
}

void GameView::changeBackground(int id)
{
    _background->changeBg(id);
}

void GameView::goHome()
{
    const int place = _background->id();
    if (place == BackgroundId::ID_HOSPITAL || place == BackgroundId::ID_BANK || place == BackgroundId::ID_NIGHT
        || (place == BackgroundId::ID_OFFICE && !life().career().isWorking()))
        changeBackground(BackgroundId::ID_HDB);
}

void GameView::addNpc(int npc, int index, bool isSad)
{
    _npc->setCharacter(npc, index, isSad);
    _npc->enter();
}

void GameView::updateFamily()
{
    _family->update();
}

void GameView::unloadEpisode()
{
    _npc->unload();
    _avatar->unload();
}

void GameView::splitScreen(int id)
{
    _splitScreen->change(id);
}

void GameView::clearSplitScreen()
{
    _splitScreen->clear();
}
