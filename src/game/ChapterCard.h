#pragma once
#include "app/CutScene.h"

// "Chapter 2, Chasing Aspirations": the player stands in the dark, and then in the
// street again, where the chapter begins.
class ChapterCard : public CutScene {
public:
    explicit ChapterCard(bool opensGame = false);

    void show() override;
    Signal<> darkSignal; // nobody sees now what is done to the game

private:
    void showTitle();

    const bool _opensGame;
};
