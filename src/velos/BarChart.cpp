#include "velos/BarChart.h"

#include "stage/Drawing.h"

BarChart::BarChart(std::vector<double> data, uint32_t color, int maximum, double height)
    : Chart((BAR_WIDTH + BAR_SPACING) * double(data.size()), height)
    , _data(std::move(data))
    , _color(color)
    , _maximum(maximum)
    , _chartHeight(height)
{
    setPivotY(height);
}

void BarChart::plot(Drawing& drawing) const
{
    constexpr double BORDER = 1;
    if (_data.empty() || _maximum <= 0)
        return;
    const double width = BAR_WIDTH - BORDER / double(_data.size());
    double x = BORDER;
    for (const double value : _data) {
        const double height = value / _maximum * (_chartHeight - BORDER);
        if (height > 0)
            drawing.rectangle({x, _chartHeight - height, width, height}, _color);
        x += width + BAR_SPACING;
    }
}
