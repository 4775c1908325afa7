#pragma once
#include <functional>
#include <string>
#include <vector>

class Character;
class Diary;
class Wedding;

// What somebody of simple character begins unasked: a family, a home, a car, a
// portfolio.
class Plans {
public:
    Plans(Character& character, Diary& diary, std::function<void(const std::string& eventId)> play);

    bool begin(const std::string& lifeCard); // true when something came of it

    static constexpr const char* SHARES = "shares"; // are traded in the wallet, without a life card

    // Does on the screen what has been decided; false where it has to be done here.
    std::function<bool(const std::string& lifeCard, const std::vector<int>& choices)> playOnScreen
        = [](const auto&, const auto&) { return false; };

    void lookIntoWallet(); // and spend less when it is nearly empty
    void tightenBelt();
    void trade();
    bool applyForBestCard();

private:
    bool marry();
    void tellOfWedding(Wedding& wedding);
    bool buyHome();
    bool sellHome();
    bool buyCar();
    bool sellCar();
    void order(int type, int shares);

    Character& _character;
    Diary& _diary;
    bool _knowsProfile = false; // how much risk they can bear
    std::function<void(const std::string& eventId)> _play;
};
