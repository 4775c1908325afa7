#include "velos/PieChart.h"

#include "stage/Drawing.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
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

// Each label stands at the middle of its slice, and grows away from the circle.
void PieChart::onDrawComplete()
{
    constexpr double GAP = 5, WIDEST = 150, SIZE = 12;
    const double total = dataTotal();
    if (total == 0)
        return;
    double before = 0;
    for (const Slice& slice : _data) {
        const double angle = TURN * (before + slice.value / 2) / total;
        before += slice.value;
        if (slice.label.empty())
            continue;
        const auto label = addChild(makeText(slice.label, WIDEST, SIZE + 2, SIZE, Constants::CHART_FONT_COLOR));
        label->setWidth(std::ceil(label->textBounds().width) + 1);
        const double right = std::sin(angle), down = -std::cos(angle);
        label->setPivot(label->width() * (1 - right) / 2, label->height() * (1 - down) / 2);
        label->setPosition(_radius + right * (_radius + GAP), _radius + down * (_radius + GAP));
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
