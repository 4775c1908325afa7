#pragma once
#include "app/Scene.h"
#include "life/ILoadable.h"

// A page that leads on with a saved life. Where that life has no future, it says so.
class SavedLivesScene : public Scene {
public:
    using Scene::Scene;

    Signal<> newGameSignal, backSignal;
    Signal<Tree> loadGameSignal;

protected:
    void load(const Tree& save);

private:
    void offerNewGame(const Tree& save);
};
