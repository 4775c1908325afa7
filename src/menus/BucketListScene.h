#pragma once
#include "app/Scene.h"

class StageNativeText;
class VeloButton;

// Three dreams to write down. Each then tells when it shall come true, and for how
// much. They are remembered until the game is closed.
class BucketListScene : public Scene {
public:
    BucketListScene();

    void deinit() override; // keeps what was typed

    Signal<> okSignal, backSignal;

private:
    struct Field {
        std::shared_ptr<StageNativeText> title;
        std::shared_ptr<VeloButton> button;
    };

    void addField(std::size_t dream);
    void open(std::size_t dream);
    void showButton(std::size_t dream); // to add it, or to change it

    std::vector<Field> _fields;
};
