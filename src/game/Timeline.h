#pragma once
#include "base/Date.h"
#include "stage/Container.h"
#include "velos/MultiTapHandler.h"

class Image;
class TextField;

// The day, the player's age, and how much of the episode has passed. A mark shows
// where the next surprise waits, and where the others were.
class Timeline : public Container {
public:
    Timeline();

    void setDate(const Date& date);
    void setAge(int age);
    void fold(bool isFolded); // to the date alone, while words lie over the rest
    void setFillPercent(double fraction);
    void drawMarker(double fraction); // outside of 0 to 1 there is none
    void clearMarkers();

private:
    std::shared_ptr<DisplayObject> _frame, _empty;
    std::shared_ptr<Container> _full, _marks, _badge;
    std::shared_ptr<Image> _walker;
    std::shared_ptr<TextField> _month, _day, _age;
    std::vector<std::shared_ptr<DisplayObject>> _markers;
    double _width, _lastMarker = -1;
    MultiTapHandler _shortcuts; // to the developer's panel, behind the age
};
