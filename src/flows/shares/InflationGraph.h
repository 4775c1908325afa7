#pragma once
#include "stage/Container.h"

#include <array>

class Circle;
class TextField;

// What became of three amounts from 1980 to 2015, a dot for each year: the price
// of a home, that of a degree, and savings at a rate that the player tries out.
class InflationGraph : public Container {
public:
    explicit InflationGraph(double savingsRate); // a year: 0.05 for 5%

    void setSavingsRate(double rate);

private:
    static constexpr int YEARS = 35;

    struct Curve {
        int principal = 0;
        double rate = 0;
        std::shared_ptr<Container> picture;
        std::array<std::shared_ptr<Circle>, YEARS + 1> dots;
        std::shared_ptr<TextField> start, end;

        double amountAfter(int years) const;
    };

    void addCurve(int principal, double rate);
    void addLegend();
    void plot(Curve& curve);
    void arrangeLabels(); // so that none lies on another

    std::vector<Curve> _curves;
};
