#pragma once
#include "velos/Chart.h"

// Bars on one base line, which is where the chart's y lies.
class BarChart : public Chart {
public:
    explicit BarChart(std::vector<double> data, uint32_t color = 0x999999, int maximum = 300, double height = 100);

    const std::vector<double>& data() const { return _data; }
    bool isNegative() const { return scaleY() < 0; }
    void setIsNegative(bool isNegative) { setScaleY(isNegative ? -1 : 1); } // the bars hang down

protected:
    void plot(Drawing& drawing) const override;

private:
    std::vector<double> _data;
    uint32_t _color;
    double _maximum, _chartHeight;
};
