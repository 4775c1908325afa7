#pragma once
#include "life/person/Attributes.h"
#include "stage/Container.h"
#include "velos/FlashEffect.h"

class AngelEffect;
class Smiley;
class TextField;

// One of the player's four meters, and how they feel about it.
class AttributeDisplay : public Container {
public:
    explicit AttributeDisplay(Attributes::Id id);
    ~AttributeDisplay() override;

    static uint32_t getColor(Attributes::Id id);

    // With feedback, what was won or lost rises from it and is heard.
    void setPercent(double fraction, bool hasFeedback = true);
    void flash(); // "this is about me"

private:
    void showFeedback(int points);

    const Attributes::Id _id;
    double _fraction = 0;
    std::shared_ptr<Container> _bar;
    std::shared_ptr<TextField> _caption;
    std::shared_ptr<Smiley> _mood;
    std::unique_ptr<AngelEffect> _feedback;
    FlashEffect _flash;
};
