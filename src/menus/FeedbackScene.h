#pragma once
#include "app/Scene.h"

// Asks the player to answer a survey on the web. The device counts how often they
// agreed, declined and came to its end.
class FeedbackScene : public Scene {
public:
    enum Survey { GAME, RETURN, INSURANCE }; // RETURN: why they stayed away so long

    explicit FeedbackScene(Survey survey);

    // Until it has been answered once or declined three times.
    static bool isWanted(Survey survey);

    Signal<> backSignal;

    void init() override;

private:
    struct Words;

    static const Words& wordsOf(Survey survey);
    void onHelp();
    void onLater();

    const Words& _words;
};
