#pragma once
#include "stage/Container.h"

class Tween;

// Where the player walks: a place that drifts by without an end, and the sound
// of it. Another place takes over softly.
class Background : public Container {
public:
    explicit Background(bool playAmbient = true);

    void changeBg(int id = 0, bool playAmbient = true); // one of BackgroundId; ID_NON stays here
    void update(double distance); // the walk goes on by so many points
    int id() const { return _id; }

    static std::string getBackgroundTexture(int id); // empty for no place
    static std::string getBackgroundAmbientName(int id); // empty for a quiet one

private:
    int _id = -1;
    int _width = 0; // of the picture, which stands there twice
    std::shared_ptr<Container> _place, _oldPlace;
    std::shared_ptr<Tween> _fade;
};
