#pragma once
#include "stage/Container.h"

class Image;

// Small portraits of those who share the player's life: spouse, children, pets.
class FamilyIcons : public Container {
public:
    FamilyIcons();

    void init(); // listens to the life
    void deinit();
    void update(); // whoever has come, gone or grown

private:
    using Icons = std::vector<std::shared_ptr<Image>>;

    void set(Icons& icons, const std::vector<std::string>& pictures);
    void placeKids();
    void placePets();

    Icons _spouse, _kids, _pets;
};
