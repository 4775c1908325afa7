#pragma once
#include "life/ILoadable.h"

#include <functional>

// A saved life on its way to the makers of the game, who look for a fault in it.
// They have to ask for it: it takes a password.
class SaveUpload {
public:
    SaveUpload() = delete;

    static bool isPossible();
    // Calls once the player has given the password, and shows what came of it
    // later, wherever the player is by then.
    static void send(const Tree& save, std::function<void()> whenLeaving);
};
