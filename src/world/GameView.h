#pragma once
#include "stage/Container.h"

class Avatar;
class Background;
class FamilyIcons;
class Npc;
class SplitScreen;

// The player's life as a picture: a place that drifts by, the player, a visitor,
// and the family's portraits.
class GameView : public Container {
public:
    GameView();

    void init();
    void deinit();
    void update(double seconds); // time passes in the world
    void stepAside(bool isAside, double seconds); // the player, so that no question hides a face

    void changeBackground(int id);
    void goHome(); // from where nobody spends weeks
    void addNpc(int npc, int index, bool isSad = false); // walks in
    void updateFamily();
    void unloadEpisode(); // the figures, before those of the next chapter are loaded

    void splitScreen(int id);
    void clearSplitScreen();

    Avatar& playerAvatar() const { return *_avatar; }
    Npc& npc() const { return *_npc; }

private:
    std::shared_ptr<Background> _background;
    std::shared_ptr<Npc> _npc;
    std::shared_ptr<Avatar> _avatar;
    std::shared_ptr<FamilyIcons> _family;
    std::shared_ptr<SplitScreen> _splitScreen;
};
