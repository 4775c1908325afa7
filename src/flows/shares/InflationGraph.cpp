#include "flows/shares/InflationGraph.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/AssetManager.h"
#include "stage/TextField.h"
#include "velos/ButtonIconTitle.h"
#include "velos/Circle.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/WalletConstants.h"

namespace {

constexpr double PLATE_WIDTH = 336, PLATE_HEIGHT = 178;
constexpr double FIRST_YEAR = 62, LAST_YEAR = 262, GROUND = 140;
constexpr double HIGHEST = 1400000, HEIGHT = 140;
constexpr double LABEL_HEIGHT = 15;
constexpr uint32_t SHADE = 0x1A1A1A; // makes letters of a curve's colour easier to read

enum { HOUSING, EDUCATION, SAVINGS };

double growthTenfold(int years)
{
    return std::pow(10, 1.0 / years) - 1;
}

}

InflationGraph::InflationGraph(double savingsRate)
{
    constexpr double CAPTION_WIDTH = 90, CAPTION_HEIGHT = 28, CAPTION_SIZE = 12;
    addChild(makePlate(PLATE_WIDTH, PLATE_HEIGHT));
    addChild(std::make_shared<Quad>(LAST_YEAR - FIRST_YEAR + 8, 1, 0))->setPosition(FIRST_YEAR - 4, GROUND + 2);
    for (const auto& [caption, x] : {std::pair{FlowText::INVEST_PROJECTIONS_PARENTS_LABEL, FIRST_YEAR},
             std::pair{FlowText::INVEST_PROJECTIONS_ME_LABEL, LAST_YEAR}})
        addChild(makeText(FlowText::getText(caption), CAPTION_WIDTH, CAPTION_HEIGHT, CAPTION_SIZE))
            ->setPosition(x - CAPTION_WIDTH / 2, GROUND + 6);
    addCurve(40000, growthTenfold(YEARS));
    addCurve(2000, growthTenfold(YEARS));
    addCurve(20000, savingsRate);
    addLegend();
}

double InflationGraph::Curve::amountAfter(int years) const
{
    return principal * std::pow(1 + rate, years);
}

void InflationGraph::setSavingsRate(double rate)
{
    _curves[SAVINGS].rate = rate;
    plot(_curves[SAVINGS]);
    arrangeLabels();
}

void InflationGraph::addCurve(int principal, double rate)
{
    constexpr double RADIUS = 2, SIZE = 13, GAP = 7, EDGE = 2;
    const uint32_t color = WalletConstants::PIE_CHART_COLORS[_curves.size()];
    Curve& curve = _curves.emplace_back();
    curve.principal = principal;
    curve.rate = rate;
    curve.picture = addChild(std::make_shared<Container>());
    for (auto& dot : curve.dots)
        dot = curve.picture->addChild(std::make_shared<Circle>(RADIUS, color));
    curve.start = curve.picture->addChild(makeLabel("", FIRST_YEAR - GAP - EDGE, SIZE, color - SHADE));
    curve.start->setHAlign(TextField::RIGHT);
    curve.start->setX(EDGE);
    curve.end = curve.picture->addChild(makeLabel("", PLATE_WIDTH - LAST_YEAR - GAP, SIZE, color - SHADE));
    curve.end->setX(LAST_YEAR + GAP);
    plot(curve);
}

void InflationGraph::addLegend()
{
    constexpr double X = PLATE_WIDTH + 8, WIDTH = 84, BUTTON_HEIGHT = 30, SPACING = 38, TOP = 30, TITLE_SIZE = 13;
    const std::pair<const char*, const char*> LINES[]{
        {Textures::ICON_NETWORTH_HOUSE, FlowText::INVEST_PROJECTIONS_HOUSING_LABEL},
        {Textures::ICON_NETWORTH_COLLEGELOAN, FlowText::INVEST_PROJECTIONS_EDUCATION_LABEL},
        {Textures::ICON_NETWORTH_CASH, FlowText::INVEST_PROJECTIONS_SAVINGS_LABEL},
    };
    for (std::size_t i = 0; i < _curves.size(); ++i) {
        const auto& [icon, title] = LINES[i];
        const auto button = addChild(std::make_shared<ButtonIconTitle>(
            WIDTH, BUTTON_HEIGHT, AssetManager::instance().getTexture(icon), FlowText::getText(title)));
        button->titleLabel()->setFontSize(TITLE_SIZE);
        button->titleLabel()->setColor(WalletConstants::PIE_CHART_COLORS[i] - SHADE);
        button->setIconColor(WalletConstants::PIE_CHART_COLORS[i]);
        button->setPosition(X, TOP + double(i) * SPACING);
        button->addEventListener(Event::TRIGGERED, this, [this, i, button = button.get()] {
            _curves[i].picture->setVisible(button->isDown());
            arrangeLabels();
        });
        button->toggle(i != EDUCATION);
    }
}

void InflationGraph::plot(Curve& curve)
{
    for (int year = 0; year <= YEARS; ++year) {
        Circle& dot = *curve.dots[std::size_t(year)];
        const double x = FIRST_YEAR + (LAST_YEAR - FIRST_YEAR) * year / YEARS;
        const double y = GROUND - curve.amountAfter(year) / HIGHEST * HEIGHT;
        dot.setPosition(x - dot.radius(), y - dot.radius());
    }
    constexpr double LOST = 1e-6; // by the root: ten times 40,000 is 400,000
    curve.start->setText(dollars(curve.principal));
    curve.end->setText(dollars(wholeDollars(curve.amountAfter(YEARS) + LOST)));
}

// Each stands beside its dot, or on top of the next smaller amount.
void InflationGraph::arrangeLabels()
{
    const auto stack = [this](int year, std::shared_ptr<TextField> Curve::*label) {
        std::vector<const Curve*> shown;
        for (const Curve& curve : _curves) {
            if (curve.picture->visible())
                shown.push_back(&curve);
        }
        std::sort(shown.begin(), shown.end(),
            [year](const Curve* a, const Curve* b) { return a->amountAfter(year) < b->amountAfter(year); });
        double bottom = GROUND + LABEL_HEIGHT / 2;
        for (const Curve* curve : shown) {
            const Circle& dot = *curve->dots[std::size_t(year)];
            const double y = std::min(dot.y() + dot.radius() - LABEL_HEIGHT / 2, bottom - LABEL_HEIGHT);
            (curve->*label)->setY(y);
            bottom = y;
        }
    };
    stack(0, &Curve::start);
    stack(YEARS, &Curve::end);
}
