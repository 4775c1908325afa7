#pragma once
#include <string>

class Character;
class Diary;

// What somebody of simple character begins unasked: a family, a home, a car, a
// portfolio.
class Plans {
public:
    Plans(Character& character, Diary& diary);

    bool begin(const std::string& lifeCard); // true when something came of it
    void lookIntoWallet(); // and spend less when it is nearly empty
    void tightenBelt();
    void trade();

private:
    bool marry();
    bool buyHome();
    bool sellHome();
    bool buyCar();
    bool sellCar();
    void order(int type, int shares);

    Character& _character;
    Diary& _diary;
};
