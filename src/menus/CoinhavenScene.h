#pragma once
#include "app/Scene.h"

class RoundedQuad;

// Leads on to the tools for one's own money, which are on the web.
class CoinhavenScene : public Scene {
public:
    CoinhavenScene();

    Signal<> backSignal;

private:
    void addWords(const RoundedQuad& panel);
};
