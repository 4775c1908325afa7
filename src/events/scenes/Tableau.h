#pragma once
#include "life/story/BackgroundId.h"
#include "stage/Container.h"
#include "stage/Image.h"

class Tween;

// A moment as a picture: a place, and who stands in it. Whoever has died is in
// no picture any more.
class Tableau : public Container {
public:
    explicit Tableau(int background = BackgroundId::ID_NON); // none: in the dark

    // The player on the left, a visitor on the right, as on any day. No picture
    // comes back for nobody, and none for the dead.
    std::shared_ptr<Image> addPlayer(bool isSad = false);
    std::shared_ptr<Image> addVisitor(int npc, bool isSad = false);
    std::shared_ptr<Image> add(const std::string& picture, double x);

    void sadden(); // both of them
    void makeRoom(); // for words between them, as on any day

    static void turnRound(DisplayObject& person); // on the spot: x is still the left edge
    // To the right, or by less than nothing to the left.
    static std::shared_ptr<Tween> walk(
        DisplayObject& person, double distance, double secondsAStep, std::function<void()> whenThere);
    static bool isAlive(int npc);

private:
    std::shared_ptr<Image> _player, _visitor;
    int _npc = 0; // who that is
};
