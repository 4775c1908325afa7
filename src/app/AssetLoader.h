#pragma once
#include <functional>

// Each kind of screen has its set of pictures. Going from one set to another
// gives back what the new one does without, and loads only what it lacks.
class AssetLoader {
public:
    AssetLoader() = delete;

    static constexpr int ID_INIT = 0; // the menus, and all fonts and sounds
    static constexpr int ID_MENU = 1;
    static constexpr int ID_CREDITS = 2;
    static constexpr int ID_MONEY_TOOLS = 3;
    static constexpr int ID_GAME = 4; // follows the chapter and the player
    static constexpr int ID_EPISODE_END = 5;

    // Behind the loading screen. Calls back once the set is in; one asked for
    // meanwhile comes after it.
    static void updateAssets(int id, std::function<void()> onComplete);
    static void prepare(int id); // unseen, while the player is busy: what is in by then needs no waiting
    static void forget(); // what is still under way
};
