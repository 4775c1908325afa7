#pragma once
#include "stage/Container.h"

class Image;

// Somebody who comes by: walks in from the right, stays while there is something
// to say, and walks off to the left. Who it may be stands in NpcId.
class Npc : public Container {
public:
    Npc();

    Signal<> enteredSignal, exitedSignal;

    static double getSpacing(int npc); // from the right edge, where they stand in a picture
    static constexpr double ROOM = 28; // so much further out, when words stand between them and the player
    static double besideWords(double x, double width); // where somebody goes who stands at x
    static int getRandomFriend();

    void setCharacter(int npc, int index, bool isSad); // the index says which child or pet
    void enter(); // nobody to be seen has arrived at once, and leaves at once
    void exit();
    void update(double distance); // the way in, for this frame; the way out is faster

    bool isExitting() const { return _state == OUT; }
    bool isEmpty() const { return _state == NONE; }
    void unload(); // its picture, which is about to be given back

private:
    enum State { NONE, IN, IDLE, OUT };

    State _state = NONE;
    int _id = 0;
    std::shared_ptr<Image> _picture;
};
