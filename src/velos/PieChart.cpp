#include "velos/PieChart.h"

#include "stage/Drawing.h"
#include "velos/WalletConstants.h"

#include <numbers>

namespace {

constexpr double TURN = 2 * std::numbers::pi;

}

PieChart::PieChart(std::vector<Slice> data, double radius, int outlineColor)
    : Chart(2 * radius, 2 * radius)
    , _data(std::move(data))
    , _radius(radius)
    , _outlineColor(outlineColor)
{
}

double PieChart::dataTotal() const
{
    double total = 0;
    for (const Slice& slice : _data)
        total += slice.value;
    return total;
}

uint32_t PieChart::colorOf(std::size_t index) const
{
    const auto& usual = WalletConstants::PIE_CHART_COLORS;
    return _data[index].color >= 0 ? uint32_t(_data[index].color)
        : index < _colors.size()   ? _colors[index]
                                   : usual[index % usual.size()];
}

void PieChart::plot(Drawing& drawing) const
{
    constexpr double MARGIN = 0.5;
    constexpr uint32_t EMPTY_COLOR = 0x999999;
    const Point centre{_radius, _radius};
    const auto addWedge = [&](double from, double to, uint32_t color) {
        drawing.wedge(centre, _radius - MARGIN, from, to, color);
        if (_outlineColor >= 0)
            drawing.wedgeOutline(centre, _radius - MARGIN, from, to, 0, uint32_t(_outlineColor));
    };
    const double total = dataTotal();
    double from = -TURN / 4;
    if (total == 0 && !_data.empty())
        addWedge(from, from + TURN, EMPTY_COLOR);
    for (std::size_t i = 0; total != 0 && i < _data.size(); ++i) {
        const double to = from + TURN * _data[i].value / total;
        if (to != from)
            addWedge(from, to, colorOf(i));
        from = to;
    }
}

int PieChart::getDataAtAngle(double angle) const
{
    double share = -angle / TURN;
    if (share < 0)
        share += 1;
    if (share == 1) // a hair of an angle, rounded to a whole turn
        share = 0;
    const double target = share * dataTotal();
    double sum = 0;
    for (std::size_t i = 0; i < _data.size(); ++i) {
        sum += _data[i].value;
        if (sum > target)
            return int(i);
    }
    return -1;
}
