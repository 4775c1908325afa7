#include "tests/player/TouchFlows.h"

#include "life/story/Textures.h"
#include "tests/player/Finger.h"

#include <map>

void TouchFlows::answer(const std::string& className, int data)
{
    static const std::map<std::string, Conversation> CONVERSATIONS{};
    const auto conversation = CONVERSATIONS.find(className);
    if (conversation != CONVERSATIONS.end())
        (this->*conversation->second)(data);
    else
        readOn();
}

void TouchFlows::readOn()
{
    for (const char* button : {Textures::BTN_OK, Textures::BTN_OK_BIG, Textures::BTN_YES}) {
        if (_finger.reaches(button)) {
            _finger.tap(button);
            return;
        }
    }
    if (!_finger.followHint())
        _finger.tap(Textures::BTN_CLOSE);
}
