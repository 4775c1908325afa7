#include "velos/SoundSwitches.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "velos/ButtonSfx.h"
#include "velos/SoundManager.h"

SoundSwitches::SoundSwitches()
{
    constexpr double SPACING = 40;
    const auto add = [this](const char* picture, bool isEnabled, void (*write)(bool)) {
        const auto button = std::make_shared<ButtonSfx>(AssetManager::instance().getTexture(picture));
        button->setX(width() > 0 ? width() + SPACING : 0);
        button->setIsEnabled(isEnabled);
        button->addEventListener(Event::CHANGE, this, [button = button.get(), write] { write(button->isEnabled()); });
        addChild(button);
    };
    add(Textures::BTN_MUSIC, SoundManager::isMusicEnabled(), &SoundManager::setIsMusicEnabled);
    add(Textures::BTN_SOUND, SoundManager::isSfxEnabled(), &SoundManager::setIsSfxEnabled);
}
