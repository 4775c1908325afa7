#pragma once
#include "events/pages/Flow.h"

#include <functional>

class GameScene;

// The lessons of the first months, given on the game itself: the screen darkens
// but for the one place to tap. Events name them as pages, by their type.
class TutorialFlow : public Flow {
public:
    enum Type { LIFE_CARDS, WALLET_SAVINGS, WALLET_EXPENSES, CREDIT_CARD, THOUGHTS, ATTRIBUTES, INVESTMENT };

    TutorialFlow(GameScene& game, int type);

private:
    enum Step {
        FIND_LIFE_CARDS,
        LIFE_CARD_INFO,
        PLAY_LIFE_CARD,
        FIND_SAVINGS,
        SEE_SAVINGS,
        FIND_EXPENSES,
        OPEN_EXPENSES,
        EDIT_EXPENSES,
        CHANGE_FOOD,
        CREDIT_CARD_INFO,
        FIND_CARD_EXPENSES,
        OPEN_CARD_EXPENSES,
        CHOOSE_CARD_OR_CASH,
        CREDIT_CARD_CONCLUDE_1,
        CREDIT_CARD_CONCLUDE_2,
        CLOSE_WALLET,
        THOUGHTS_INTRO,
        SEE_ATTRIBUTES,
        FIND_INVESTMENTS,
        SEE_INVESTMENTS,
    };
    using Next = std::function<void()>;

    void buildPage(int step) override;
    void playSound() override {}
    void onNext() override {} // each step says itself what follows

    Next to(int step);
    Next done();
    void say(const char* text, Next next); // with OK
    void findCorner(int corner, Next next);
    void findWallet(int next); // and opens it below the lesson
    void tapThere(const Rectangle& hole, Next next); // the lesson does what lies there
    void tapAnywhere(const Rectangle& hole, Next next);
    void tapThrough(const Rectangle& hole, Next next); // the player does it
    void useEditor(const Rectangle& hole, Next next); // behind the hole, until it is closed again
    void addNote(const char* text, const Rectangle& place, uint32_t paper, double opacity);
    void comeToTop();

    GameScene& _game;
};
