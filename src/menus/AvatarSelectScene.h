#pragma once
#include "app/Scene.h"

class Image;
class Quad;
class TouchEvent;

// Who the player will be: he or she, and the colour of their skin. The life
// knows the choice at once.
class AvatarSelectScene : public Scene {
public:
    AvatarSelectScene();

    Signal<> okSignal, backSignal;

private:
    struct Person {
        std::shared_ptr<Image> figure;
        std::shared_ptr<Container> palette;
        int race;
    };

    void addPerson(int gender);
    void onTouch(TouchEvent& event);
    void choose(int gender);
    void paint(int gender, int race);

    std::array<Person, 2> _people; // by gender; each keeps their colour
    std::shared_ptr<Quad> _shade; // over the one who is not chosen
};
