#include "velos/LineChart.h"

#include "stage/Drawing.h"

LineChart::LineChart(std::vector<double> data, uint32_t color, double range, double height)
    : Chart((BAR_WIDTH + BAR_SPACING) * (double(data.size()) - 1), 2 * height)
    , _data(std::move(data))
    , _color(color)
    , _range(range)
    , _chartHeight(height)
{
    setPivotY(height);
}

std::vector<double> LineChart::getDataDifference(const std::vector<double>& a, const std::vector<double>& b)
{
    std::vector<double> difference(std::max(a.size(), b.size()));
    std::copy(a.begin(), a.end(), difference.begin());
    for (std::size_t i = 0; i < b.size(); ++i)
        difference[i] -= b[i];
    return difference;
}

void LineChart::plot(Drawing& drawing) const
{
    constexpr double THICKNESS = 1;
    const auto point = [this](std::size_t index) {
        return Point{double(index) * (BAR_WIDTH + BAR_SPACING), _chartHeight * (1 - _data[index] / _range)};
    };
    for (std::size_t i = 1; i < _data.size(); ++i)
        drawing.line(point(i - 1), point(i), THICKNESS, _color);
}

void LineChart::onDrawComplete()
{
    childAt(0)->setX(BAR_WIDTH / 2.0);
}
