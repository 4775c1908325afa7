#pragma once
#include "life/person/Attributes.h"
#include "stage/Container.h"

class AttributeDisplay;

// The four meters, and below them the bar that the cash stands on.
class CentreDisplay : public Container {
public:
    CentreDisplay();

    void showAttributes() { setMetersVisible(true); }
    void hideAttributes() { setMetersVisible(false); } // before the player has heard of them
    void setAttributePercent(Attributes::Id id, double fraction, bool hasFeedback = true);
    void flashAttribute(Attributes::Id id);
    DisplayObject& meters() { return *_rows; }
    const DisplayObject& incomeBar() const { return *_incomeBar; }

private:
    void setMetersVisible(bool visible);

    std::shared_ptr<Container> _rows;
    std::vector<std::shared_ptr<AttributeDisplay>> _meters;
    std::shared_ptr<DisplayObject> _incomeBar;
};
