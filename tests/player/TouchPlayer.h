#pragma once
#include "start/Main.h"
#include "tests/player/Finger.h"
#include "tests/player/Person.h"
#include "tests/player/TouchFlows.h"
#include "tests/robot/Friends.h"

class EventPopup;
class GameScene;
class PopupPersist;

// Lives the same life on the screen, with one finger, and looks at every page
// that it meets: from the disclaimer to the menu after the farewell.
class TouchPlayer : public Person {
public:
    TouchPlayer(Robot& robot, const std::string& character, std::uint64_t seed, std::ostream* diary = nullptr);

    void setShots(const std::string& folder) { _shots = folder; } // a picture of every event
    // Leaves for the menu without saving, and goes on with what the game has saved.
    void leaveAndComeBack();

private:
    void startGame(const Birth& birth) override;
    void enterGame();
    void passADay() override;
    void think(std::size_t thought) override;
    void closeEpisode() override;
    void endAct() override;

    struct Visit {
        std::string id;
        bool isRandom = false;
        bool isWrittenDown = false; // has a page of the diary
    };
    void expect(const Visit& visit); // somebody is on the way
    void finishVisit();
    void goOn();
    void attempt(const std::function<void()>& step); // a fault leaves the player stuck, with a picture
    bool isBusy() const;
    std::shared_ptr<PopupPersist> topmost() const;
    void answer(PopupPersist& popup);
    void answer(EventPopup& popup);
    void reply(Question& question, const Reply& reply);
    void settle(); // reads what the game says, and pays
    void pay();
    void readWarnings();
    void look(const std::string& page); // keeps a picture, and checks it
    void check(const std::string& page); // is it fit to be seen?

    Robot& _robot;
    Friends _friends; // hear of every step in life
    Main _program;
    Finger _finger;
    TouchFlows _touchFlows;
    std::shared_ptr<GameScene> _scene;
    std::string _shots;
    int _shotsTaken = 0;

    Visit _visit; // of somebody, now
    std::weak_ptr<PopupPersist> _event; // whose questions these answers are for
    std::optional<Answers> _answers;
    int _flowPage = -1; // of the event, whose flow has been answered
};
