#pragma once
#include "stage/Container.h"

#include <string>

class TextField;

// One big decision as a card: to be played, or to be looked back on. A tap
// sends "triggered", with the card's id.
class LifeCard : public Container {
public:
    explicit LifeCard(const std::string& id, int count = 1); // how often it was played

    void setEnabled(bool enabled); // else it is grey, and no finger feels it
    void hideTitle(); // where the card is too small for it

private:
    void onTouch(class TouchEvent& event);

    const std::string _id;
    std::shared_ptr<Container> _card;
    std::shared_ptr<TextField> _title;
};
