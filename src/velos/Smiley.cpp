#include "velos/Smiley.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"

void Smiley::update(int value)
{
    const char* face = value < 20 ? Textures::ATTRIBUTE_DEPRESSED
        : value < 40              ? Textures::ATTRIBUTE_SAD
        : value < 60              ? Textures::ATTRIBUTE_NEUTRAL
        : value < 80              ? Textures::ATTRIBUTE_HAPPY
                                  : Textures::ATTRIBUTE_SUNSHINE;
    if (face == _face)
        return;
    _face = face;
    const Texture texture = AssetManager::instance().getTexture(face);
    if (!_image)
        _image = addChild(std::make_shared<Image>(texture));
    _image->setTexture(texture);
    _image->readjustSize();
}
