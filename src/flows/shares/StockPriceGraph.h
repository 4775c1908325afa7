#pragma once
#include "stage/Container.h"

class TextField;

// What a share has cost: up to ten points of the last days, months or years. It
// tells the newest price, and that of any point that is tapped.
class StockPriceGraph : public Container {
public:
    StockPriceGraph();

private:
    void plot(int range); // of StockGraphHistory
    void drawScale(double lowest, double highest);
    void drawLine(Point from, Point to);
    void onTouch(class TouchEvent& event);
    void showPrice(int index);

    struct Dot {
        Point place;
        double price;
    };
    std::vector<Dot> _dots;
    std::shared_ptr<Container> _plot;
    std::shared_ptr<TextField> _price;
};
