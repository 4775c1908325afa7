#pragma once
#include "app/CutScene.h"

// "Chapter 2, Chasing Aspirations": the player stands in the dark, and then in the
// street again, where the chapter begins.
class ChapterCard : public CutScene {
public:
    ChapterCard(bool opensGame, bool isSad); // the player, before and after

    void show() override;
    // Nobody sees now what is done to the game. A new chapter waits in the dark until
    // it is told to begin.
    Signal<> darkSignal;
    void begin();

private:
    void showTitle();

    const bool _opensGame, _isSad;
};
