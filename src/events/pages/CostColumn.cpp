#include "events/pages/CostColumn.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/Blurb.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/TouchUtils.h"

namespace {

constexpr double HEADER_SIZE = 17, HEADER_HEIGHT = 23, LINE_SIZE = 13, LINE_HEIGHT = 17, SPACING = 5;
constexpr double ROOM = 120; // above the buttons
constexpr double BULB = 5, BEHIND_BULB = 21, MARGIN = 5;

}

CostColumn::CostColumn(
    const std::string& header, int sum, const std::vector<Line>& lines, double width, std::size_t mostLines)
    : _width(width)
    , _lineHeight(std::min(LINE_HEIGHT, std::floor(ROOM / double(std::max(lines.size(), mostLines)))))
    , _indent(
          std::ranges::any_of(lines, [](const Line& line) { return !line.explanation.empty(); }) ? BEHIND_BULB : MARGIN)
    , _rows(addChild(std::make_shared<Container>()))
    , _blurb(std::make_shared<Blurb>())
{
    addSum(header, sum, 0);
    addChild(std::make_shared<Quad>(width, 1, Constants::PAPER_SHADE_COLOR))->setY(HEADER_HEIGHT - 3);
    int index = 0;
    for (const Line& line : lines)
        addLine(line, index++);
    addChild(_blurb);
}

void CostColumn::addSum(const std::string& title, int amount, double y)
{
    const auto figure = addChild(makeLabel(dollars(amount), _width, HEADER_SIZE, Constants::UI_FONT_COLOR));
    figure->setHAlign(TextField::RIGHT);
    figure->setY(y);
    addChild(makeLabel(title, _width - figure->textBounds().width - SPACING, HEADER_SIZE))->setY(y);
}

void CostColumn::addResult(const std::string& title, int amount)
{
    const double y = HEADER_HEIGHT + _rows->numChildren() * _lineHeight + 2;
    addChild(std::make_shared<Quad>(_width, 1, Constants::SUBTITLE_FONT_COLOR))->setY(y);
    addSum(title, amount, y + 4);
}

void CostColumn::addLine(const Line& line, int index)
{
    constexpr double ROUNDING = 8, PALE = 0.5;
    const double y = HEADER_HEIGHT + index * _lineHeight, words = y + (_lineHeight - LINE_SIZE - 2) / 2;
    // Every second line lies on sand; the others are as easily tapped.
    const auto row
        = _rows->addChild(std::make_shared<RoundedQuad>(_width, _lineHeight, ROUNDING, Constants::SAND_COLOR));
    row->setAlpha(index % 2 ? 0 : 1);
    row->setY(y);
    const auto amount
        = addChild(makeLabel(dollars(line.amount), _width - MARGIN, LINE_SIZE, line.amount < 0 ? Constants::GREEN : 0));
    amount->setHAlign(TextField::RIGHT);
    amount->setY(words);
    const double room = _width - _indent - MARGIN - amount->textBounds().width - SPACING;
    const auto title = addChild(makeLabel(line.title, room, LINE_SIZE));
    title->setPosition(_indent, words);
    for (const auto& written : {title, amount})
        written->setAlpha(line.amount == 0 ? PALE : 1); // what costs something stands out
    if (line.explanation.empty())
        return;
    const auto bulb = addChild(makePicture(Textures::ICON_BLURB));
    bulb->setTouchable(false);
    bulb->setPosition(BULB, words);
    TouchUtils::whenTapped(*row, this, [this, row = row.get(), text = line.explanation] {
        parent()->addChild(shared_from_this()); // the explanation lies over the other column
        _blurb->explainBeside(*row, text);
    });
}
