#include "events/scenes/Tableau.h"

#include "base/Constants.h"
#include "base/Tween.h"
#include "life/GameManager.h"
#include "life/person/SpecialEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Stage.h"
#include "velos/Parts.h"
#include "world/Background.h"
#include "world/Npc.h"

Tableau::Tableau(int background)
{
    setTouchable(false);
    if (const std::string place = Background::getBackgroundTexture(background); !place.empty())
        addChild(makePicture(place));
}

std::shared_ptr<Image> Tableau::addPlayer(bool isSad)
{
    _player = add(isSad ? Textures::avatarSad() : Textures::avatarIdle(), Constants::AVATAR_POS_X);
    return _player;
}

void Tableau::sadden()
{
    AssetManager& assets = AssetManager::instance();
    _player->setTexture(assets.getTexture(Textures::avatarSad()));
    if (_visitor)
        _visitor->setTexture(assets.getTexture(Textures::npcSad(_npc)));
}

void Tableau::makeRoom()
{
    _player->setX(_player->x() - Npc::ROOM);
    if (_visitor)
        _visitor->setX(Npc::besideWords(_visitor->x(), _visitor->width()));
}

std::shared_ptr<Image> Tableau::addVisitor(int npc, bool isSad)
{
    if (npc == NpcId::ID_RANDOM_FRIEND)
        npc = Npc::getRandomFriend();
    const std::string picture = isSad ? Textures::npcSad(npc) : Textures::npcIdle(npc);
    if (picture.empty() || !isAlive(npc))
        return nullptr;
    const auto person = add(picture, 0);
    person->setX(Stage::WIDTH - person->width() - Npc::getSpacing(npc));
    _visitor = person;
    _npc = npc;
    if (npc == NpcId::ID_PARTNER) // is drawn like the player, and looks at them
        turnRound(*person);
    return person;
}

std::shared_ptr<Image> Tableau::add(const std::string& picture, double x)
{
    const auto person = addChild(makePicture(picture));
    person->setPosition(x, Constants::AVATAR_GROUND - person->height());
    return person;
}

void Tableau::turnRound(DisplayObject& person)
{
    const bool isAsDrawn = person.scaleX() > 0;
    person.setPivotX(isAsDrawn ? person.localBounds().width : 0);
    person.setScaleX(-person.scaleX());
}

// A little up and down again with every two steps.
std::shared_ptr<Tween> Tableau::walk(
    DisplayObject& person, double distance, double secondsAStep, std::function<void()> whenThere)
{
    constexpr double STEP = 10, RISE = 5;
    const double x = person.x(), y = person.y(), steps = 2 * std::ceil(std::abs(distance) / STEP / 2);
    const auto walk = std::make_shared<Tween>(steps * secondsAStep);
    walk->animate([] { return 0; }, steps,
        [=, person = person.shared_from_this()](double way) {
            const double height = 1 - std::abs(std::fmod(way, 2) - 1);
            person->setPosition(x + std::copysign(way * STEP, distance), y - height * RISE);
        });
    walk->onComplete = std::move(whenThere);
    AnimationClock::instance().add(walk);
    return walk;
}

bool Tableau::isAlive(int npc)
{
    const SpecialEvents& past = life().specialEvents();
    return npc == NpcId::ID_PAPA ? past.isDadAlive() : npc == NpcId::ID_MAMA ? past.isMumAlive() : true;
}
