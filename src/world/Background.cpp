#include "world/Background.h"

#include "life/story/BackgroundId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"
#include "velos/TweenUtils.h"

#include <utility>

namespace {

struct Place {
    const char *picture, *sound;
};

constexpr Place PLACES[]{
    {Textures::GAME_BACKGROUND_HDB, Sounds::AMBIENT_HDB},
    {Textures::GAME_BACKGROUND_CBD, Sounds::AMBIENT_CITY},
    {Textures::GAME_BACKGROUND_NIGHT, Sounds::AMBIENT_CLARKE_QUAY},
    {Textures::GAME_BACKGROUND_OFFICE, Sounds::AMBIENT_WORK},
    {Textures::GAME_BACKGROUND_BANK, Sounds::AMBIENT_BANK},
    {Textures::GAME_BACKGROUND_MARINA, Sounds::AMBIENT_CITY},
    {Textures::GAME_BACKGROUND_BEACH, Sounds::AMBIENT_BEACH},
    {Textures::GAME_BACKGROUND_HOME, ""},
    {Textures::GAME_BACKGROUND_ROM, ""},
    {Textures::GAME_BACKGROUND_HOSPITAL, Sounds::AMBIENT_HOSPITAL},
};

const Place* placeOf(int id)
{
    return id >= 0 && id < int(std::size(PLACES)) ? &PLACES[id] : nullptr;
}

}

Background::Background(bool playAmbient)
{
    setTouchable(false);
    changeBg(BackgroundId::ID_HDB, playAmbient);
}

std::string Background::getBackgroundTexture(int id)
{
    const Place* place = placeOf(id);
    return place ? place->picture : "";
}

std::string Background::getBackgroundAmbientName(int id)
{
    const Place* place = placeOf(id);
    return place ? place->sound : "";
}

void Background::changeBg(int id, bool playAmbient)
{
    constexpr double SECONDS = 0.5;
    if (id == _id || !placeOf(id))
        return;
    _id = id;
    if (_oldPlace)
        _oldPlace->removeFromParent();
    _oldPlace = std::exchange(_place, addChildAt(std::make_shared<Container>(), 0));
    for (double x : {0, 1}) {
        const auto picture = _place->addChild(makePicture(getBackgroundTexture(id)));
        picture->setX(x * picture->width());
        _width = int(picture->width());
    }
    if (_oldPlace)
        _fade = TweenUtils::addAlphaTween(_fade, *_oldPlace, 0, SECONDS);
    if (playAmbient)
        SoundManager::playAmbient(getBackgroundAmbientName(id));
}

// In whole points, so that no picture is ever seen between two pixels.
void Background::update(double distance)
{
    double x = this->x() - distance;
    if (x <= -_width)
        x += _width;
    setX(std::floor(x));
}
