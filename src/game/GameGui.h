#pragma once
#include "life/person/Attributes.h"
#include "stage/Container.h"
#include "velos/FlashEffect.h"

#include <string>

class AngelEffect;
class CashFloats;
class CentreDisplay;
class ProfileInfo;
class TextField;
class Timeline;
class VeloButton;

// What lies over the world: the day, the meters, the cash, and the two large
// buttons to the wallet and the life cards. It is told what to show.
class GameGui : public Container {
public:
    GameGui();
    ~GameGui() override;

    Signal<> btnWalletSignal, btnLifeCardSignal, btnChallengeProgressSignal;

    void init(); // shows the life, and listens to it
    void deinit();

    void update(); // from the clock, once a frame while it runs
    void clearTimelineMarkers();
    void flashTimeline();
    void setAge(int age);
    void foldTimeline(bool isFolded);
    void makeRoomForAdvice(bool isAdvised); // which moves the question down
    void updateProfile();

    void setCash(int cash, bool animate = true);
    void usedSavings(int amount);

    void showAttributes();
    void hideAttributes();
    void setAttribute(Attributes::Id id, double fraction, bool hasFeedback = true);
    void refAttribute(Attributes::Id id);
    void feedbackCareerAffected(const std::string& what); // "+ reputation"

    void enableButtons(bool enabled = true);

private:
    std::shared_ptr<VeloButton> addLargeButton(const char* picture, const char* name, Signal<>& signal);

    void addChallengeButton();

    std::shared_ptr<ProfileInfo> _profile;
    std::shared_ptr<VeloButton> _btnWallet, _btnLifeCards;
    std::shared_ptr<CentreDisplay> _centre;
    std::shared_ptr<Timeline> _timeline;
    std::shared_ptr<TextField> _cashText;
    int _cash = 0;
    std::unique_ptr<CashFloats> _floats;
    std::unique_ptr<AngelEffect> _careerFloat;
    FlashEffect _flash;
};
