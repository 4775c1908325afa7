#pragma once
#include "velos/BaseScroller.h"

class Container;

// A carousel: whatever is nearest to the middle comes to rest there, larger
// than the others. The children stand in their order, the first one at 0.
class CenterScrollHandler : public BaseScroller {
public:
    // The start point is the middle line, in the space that holds the container.
    void init(const std::string& direction, double startPoint, DisplayObject& touchObject, Container& container,
        double smallestScale = 1, double largestScale = 1);

protected:
    double endPoint() const override;
    void onTouchStarted() override;
    void onTouchMoved(double distance) override;
    void onScroll() override;
    void clearTween() override;

private:
    std::shared_ptr<Container> container() const;
    int numChildren() const;
    double childPosition(int index) const;
    void onFrame();
    int nearestChild() const;
    void trackNearestChild();
    void scaleChildren();

    double _smallestScale = 1, _largestScale = 1;
    double _dragDelta = 0; // where the finger would put the container, were there no ends
    int _nearestChildIndex = 0;
};
