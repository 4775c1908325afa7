#pragma once
#include <string>

class Roads;

// Plays the game as a text says, without a window and faster than by hand. One
// step a line:
//
//     see MainMenuScene    waits until it can be seen; named by name, picture or caption
//     tap Play
//     type Nadia           into the field that was tapped
//     back                 the back key
//     wait 2.5             seconds of the game
//     open CoinhavenScene  a page that no button leads to
class Script {
public:
    Script(std::string file, Roads& roads)
        : _file(std::move(file))
        , _roads(roads)
    {
    }

    bool play(); // false, with a sentence, where the game does something else

private:
    std::string _file;
    Roads& _roads;
};
