#include "velos/ButtonSoundHandler.h"

#include "life/story/Sounds.h"
#include "stage/Stage.h"
#include "velos/SoundManager.h"

ButtonSoundHandler& ButtonSoundHandler::instance()
{
    static auto& handler = *new ButtonSoundHandler;
    return handler;
}

ButtonSoundHandler::ButtonSoundHandler()
{
    Stage::instance().addEventListener(Event::TRIGGERED, this, &ButtonSoundHandler::onTriggered);
}

void ButtonSoundHandler::onTriggered(Event& event)
{
    if (event.target() && event.target()->clicks())
        SoundManager::playSound(Sounds::SFX_BUTTON);
}
