#pragma once
#include "velos/Chart.h"

// One line over the middles of the bars of a bar chart. Its y is the zero line.
class LineChart : public Chart {
public:
    explicit LineChart(std::vector<double> data, uint32_t color = 0, double range = 300, double height = 100);

    // What is left over: a missing entry counts as 0.
    static std::vector<double> getDataDifference(const std::vector<double>& a, const std::vector<double>& b);

protected:
    void plot(Drawing& drawing) const override;
    void onDrawComplete() override;

private:
    std::vector<double> _data;
    uint32_t _color;
    double _range, _chartHeight;
};
