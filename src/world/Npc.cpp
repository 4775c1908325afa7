#include "world/Npc.h"

#include "base/Constants.h"
#include "base/Random.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/Parts.h"

Npc::Npc()
{
    setTouchable(false);
}

// Those who are broad stand partly outside.
double Npc::getSpacing(int npc)
{
    switch (npc) {
    case NpcId::ID_AUNT:
    case NpcId::ID_UNCLE:
    case NpcId::ID_DOCTOR: return -5;
    case NpcId::ID_BOSS:
    case NpcId::ID_PAPA: return 5;
    case NpcId::ID_MAMA:
    case NpcId::ID_LOAN_OFFICER: return 25;
    case NpcId::ID_FRIEND_ZAINAL: return -15;
    default: return 15;
    }
}

// Out of the way of a question, but not out of sight: small ones needn't move.
double Npc::besideWords(double x, double width)
{
    constexpr double LEAST_SPACING = 5, END_OF_QUESTION = 387;
    const double near = std::min(x, Stage::WIDTH - width - LEAST_SPACING);
    return std::min(near + ROOM, std::max(near, END_OF_QUESTION));
}

int Npc::getRandomFriend()
{
    return Random::looks().between(0, 1) ? NpcId::ID_FRIEND_MICHELLE : NpcId::ID_FRIEND_ZAINAL;
}

void Npc::setCharacter(int npc, int index, bool isSad)
{
    constexpr double LOWEST_HEAD = 160; // small ones stand further back, clear of the life cards
    _id = npc == NpcId::ID_RANDOM_FRIEND ? getRandomFriend() : npc;
    unload();
    const bool isCheerful = !isSad || _id == NpcId::ID_DOCTOR; // who has seen worse
    const std::string name = isCheerful ? Textures::npcIdle(_id, index) : Textures::npcSad(_id, index);
    if (name.empty())
        return;
    _picture = addChild(makePicture(name));
    if (_id == NpcId::ID_PARTNER) { // faces the player
        _picture->setX(_picture->width());
        _picture->setScaleX(-1);
    }
    _picture->setY(std::min(Constants::AVATAR_GROUND - _picture->height(), LOWEST_HEAD));
}

void Npc::enter()
{
    _state = _picture ? IN : IDLE;
    setX(Stage::WIDTH);
    if (!_picture)
        enteredSignal.dispatch();
}

void Npc::exit()
{
    _state = _picture ? OUT : NONE;
    if (!_picture)
        exitedSignal.dispatch();
}

void Npc::update(double distance)
{
    if (!_picture)
        return;
    if (_state == IN) {
        const double width = _picture->width();
        const double place = besideWords(Stage::WIDTH - width - getSpacing(_id), width);
        setX(std::max(place, x() - distance));
        if (x() > place)
            return;
        _state = IDLE;
        enteredSignal.dispatch();
    } else if (_state == OUT) {
        setX(x() - 2 * distance);
        if (x() > -_picture->width())
            return;
        _state = NONE;
        unload();
        exitedSignal.dispatch(); // who hears it may bring in the next one
    }
}

void Npc::unload()
{
    if (_picture)
        _picture->removeFromParent();
    _picture.reset();
}
