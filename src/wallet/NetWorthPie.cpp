/*
 * Draws a pie of amounts and lets the player turn it, with a bubble above that describes the slice
 * at the pointer. The constructor only starts the chart; build() adds the disk, icons, title and
 * bubble once the chart reports its texture. From then on each spin goes through turn(), which
 * rotates the pie, moves the icons along and has nameSlice() fill the bubble again. Slices, chart
 * data, icons and colours share one index, so none may be skipped in just one of them.
 */
#include "wallet/NetWorthPie.h"

#include "base/Utils.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/PieChart.h"
#include "velos/SpinDisk.h"
#include "velos/VeloEvent.h"
#include "velos/WalletConstants.h"

#include <numbers>
#include <numeric>

namespace {

std::shared_ptr<PieChart> drawPie(const std::vector<NetWorthPie::Slice>& slices)
{
    std::vector<PieChart::Slice> shares;
    // A negative value becomes a share of 0 instead of being left out, which keeps the indices in
    // step with the slices.
    for (const auto& slice : slices)
        shares.push_back({double(std::max(slice.value, 0))});
    return std::make_shared<PieChart>(std::move(shares), NetWorthPie::RADIUS);
}

}

NetWorthPie::NetWorthPie(std::string title, std::vector<Slice> slices)
    : _title(std::move(title))
    , _slices(std::move(slices))
    , _chart(drawPie(_slices))
{
    _chart->setOnComplete([this](Chart& chart) { build(chart.texture()); });
}

void NetWorthPie::build(const Texture& pie)
{
    constexpr double UNDER_BUBBLE = 56, TITLE_SIZE = 16, TITLE_WIDTH = 78, TITLE_HEIGHT = 42;
    _disk = addChild(std::make_shared<SpinDisk>(pie, 1, Texture{}, 0));
    _disk->setPosition(RADIUS, RADIUS + UNDER_BUBBLE);
    _disk->addEventListener(VeloEvent::SPIN, this, [this](Event& event) { turn(*event.data<double>()); });
    addIcons();
    const auto glare = _disk->addChild(makePicture(Textures::NETWORTH_SPINNER_EFFECT));
    glare->setPosition(-RADIUS, -RADIUS);
    glare->setTouchable(false);

    // The plain values are summed, negatives included: 5000, 3000 and -1000 give a title of 7000,
    // while the pie is divided as 8000.
    const int total = std::accumulate(
        _slices.begin(), _slices.end(), 0, [](int sum, const Slice& slice) { return sum + slice.value; });
    const auto title = _disk->addChild(makeText(
        _title + "\n" + dollars(total), TITLE_WIDTH, TITLE_HEIGHT, TITLE_SIZE, WalletConstants::DEFAULT_FONT_COLOR));
    title->setPosition(-TITLE_WIDTH / 2, -TITLE_HEIGHT / 2);

    _bubble = addChild(std::make_shared<Container>());
    _bubble->setTouchable(false);
    // Turns by nothing, to put the icons in place and fill the bubble for the first time; both
    // have to exist by now.
    turn(0);
}

void NetWorthPie::addIcons()
{
    constexpr double THINNEST = 0.055; // of the pie: an icon has room
    for (std::size_t i = 0; i < _slices.size(); ++i) {
        const double value = _chart->data()[i].value;
        // Of a total of 8000, a slice below 440 gets no icon. The test for 0 is needed as well: in
        // an empty pie 0 < 0 is false, and turn() would then divide by a total of 0.
        if (value == 0 || value < THINNEST * _chart->dataTotal()) {
            // A null holds the place, so that _icons[i] still belongs to slice i.
            _icons.push_back(nullptr);
            continue;
        }
        const auto icon = _icons.emplace_back(_disk->addChild(makePicture(_slices[i].icon)));
        icon->setPivot(icon->width() / 2, icon->height() / 2);
        icon->setTouchable(false);
    }
}

// The icons stay upright.
void NetWorthPie::turn(double degrees)
{
    constexpr double OUTWARDS = 0.75 * RADIUS;
    Image& pie = _disk->diskBig();
    pie.setRotation(pie.rotation() + degrees * std::numbers::pi / 180);
    double before = 0;
    for (std::size_t i = 0; i < _icons.size(); ++i) {
        const double value = _chart->data()[i].value;
        if (_icons[i]) {
            // The angle runs clockwise from the top to the middle of the slice. With slices of
            // 5000 and 3000 the first middle is at 2500 / 8000 of a turn, 112.5 degrees, and the
            // second at 6500 / 8000, 292.5 degrees; the rotation of the pie is added to both.
            const double angle = (before + value / 2) / _chart->dataTotal() * 2 * std::numbers::pi + pie.rotation();
            _icons[i]->setPosition(std::sin(angle) * OUTWARDS, -std::cos(angle) * OUTWARDS);
        }
        // Slices without an icon count too, or those behind them would be shifted.
        before += value;
    }
    nameSlice(_chart->getDataAtAngle(pie.rotation()));
}

void NetWorthPie::nameSlice(int index)
{
    constexpr double MARGIN = 8, NAME = 6, AMOUNT = 30, SIZE = 15, LINE = 19;
    constexpr uint32_t NOTHING = 0x999999, WHITE = 0xFFFFFF;
    const bool isSlice = index >= 0;
    const uint32_t color = isSlice ? WalletConstants::PIE_CHART_COLORS[std::size_t(index)] : NOTHING;

    // The bubble is built anew at each turn, since its colour, icon and words all depend on the
    // slice.
    _bubble->removeChildren();
    const auto bubble = _bubble->addChild(makePicture(Textures::NETWORTH_BUBBLE));
    bubble->setColor(color);
    const auto pointer = _bubble->addChild(makePicture(Textures::NETWORTH_POINTER));
    pointer->setColor(color);
    pointer->setPosition((bubble->width() - pointer->width()) / 2, bubble->height());
    _bubble->setX(RADIUS - bubble->width() / 2);

    double x = MARGIN;
    if (isSlice) {
        const auto icon = _bubble->addChild(makePicture(_slices[std::size_t(index)].icon));
        icon->setPosition(x, (bubble->height() - icon->height()) / 2);
        x += icon->width() + MARGIN;
    }
    const auto write = [&](const std::string& text, double y) {
        // What is left from x to the right margin, so the words get narrower when an icon stands
        // before them.
        const double width = bubble->width() - MARGIN - x;
        _bubble->addChild(makeLabel(text, width, SIZE, WHITE))->setPosition(x, y);
        const auto line = _bubble->addChild(std::make_shared<Quad>(width, 1, WHITE));
        line->setPosition(x, y + LINE);
    };
    write(isSlice ? MiscText::getText(_slices[std::size_t(index)].label) : "No " + _title, NAME);
    write(dollars(isSlice ? _slices[std::size_t(index)].value : 0), AMOUNT);
}
