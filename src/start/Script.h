#pragma once
#include <string>

// Plays the game as a text says, without a window and faster than by hand. One
// step a line:
//
//     see MainMenuScene    waits until it can be seen; named by name, picture or caption
//     tap Play
//     type Nadia           into the field that was tapped
//     back                 the back key
//     wait 2.5             seconds of the game
class Script {
public:
    explicit Script(std::string file)
        : _file(std::move(file))
    {
    }

    bool play(); // false, with a sentence, where the game does something else

private:
    std::string _file;
};
