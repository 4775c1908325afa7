#include "flows/money/ProductsFlow.h"

#include "base/Constants.h"
#include "life/words/FlowText.h"
#include "life/words/InsuranceProductsData.h"
#include "life/words/InvestData.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonArrow.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double TEXT_WIDTH = 340, TEXT = (Stage::WIDTH - TEXT_WIDTH) / 2; // between the arrows

}

ProductsFlow::ProductsFlow(Kind kind, bool isMoneyTools)
    : Flow(isMoneyTools)
    , _kind(kind)
    , _products(kind == INVESTMENTS ? InvestData::products() : InsuranceProductsData::products())
{
    addCloseButton();
    update(0);
}

void ProductsFlow::buildPage(int page)
{
    constexpr double DESCRIPTION = 92, HEIGHT = 70, HEIGHT_ALONE = 165, DOTS = 268, SOURCE = 288;
    const bool isMarked = _kind == INVESTMENTS;
    addFlowBg(isMarked ? FlowText::getText(FlowText::INVEST_PRODUCTS_TITLE) : "INSURANCE PRODUCTS");
    const TableRow& product = _products.at(std::size_t(page));
    addLine(product[0], TEXT, 60, TEXT_WIDTH, 24, Constants::UI_FONT_COLOR);
    const auto description = makeText(product[1], TEXT_WIDTH, isMarked ? HEIGHT : HEIGHT_ALONE, isMarked ? 16 : 15);
    description->setHAlign(TextField::LEFT);
    description->setVAlign(TextField::TOP);
    place(description, TEXT, DESCRIPTION);
    if (isMarked) {
        addMarks(product);
        const std::string source = FlowText::getText(FlowText::INVEST_PRODUCTS_SOURCE);
        place(makeText(source, TEXT_WIDTH, 14, 12, Constants::SUBTITLE_FONT_COLOR), TEXT, SOURCE);
    }
    addArrow(page - 1, false);
    addArrow(page + 1, true);
    const auto dots = makePageDots(int(_products.size()), page);
    place(dots, (Stage::WIDTH - dots->width()) / 2, DOTS);
}

void ProductsFlow::addArrow(int product, bool isNext)
{
    constexpr double MIDDLE = 155;
    const auto arrow = std::make_shared<ButtonArrow>();
    const double height = arrow->height();
    arrow->setScaleX(isNext ? -1 : 1);
    arrow->setEnabled(product >= 0 && product < int(_products.size()));
    arrow->addEventListener(Event::TRIGGERED, this, [this, product] { update(product); });
    place(arrow, isNext ? RIGHT : LEFT, MIDDLE - height / 2);
}

void ProductsFlow::addMarks(const TableRow& product)
{
    constexpr double PLATE = 170, ROW = 26, MARGIN = 10, VALUE = TEXT + 200, SIZE = 14;
    enum Column { COMPLEXITY = 2, LIQUIDITY, PERIOD };
    place(makePlate(TEXT_WIDTH, 3 * ROW + 10), TEXT, PLATE);
    double y = PLATE + 9;
    for (const int column : {COMPLEXITY, LIQUIDITY, PERIOD}) {
        addLine(InvestData::productsHeader()[std::size_t(column)], TEXT + MARGIN, y, VALUE - TEXT - 2 * MARGIN, SIZE);
        if (column == PERIOD)
            addLine(product[PERIOD], VALUE, y, TEXT + TEXT_WIDTH - MARGIN - VALUE, SIZE, Constants::UI_FONT_COLOR);
        else
            addBars(int(toNumber(product[std::size_t(column)])), VALUE, y);
        y += ROW;
    }
}

void ProductsFlow::addBars(int mark, double x, double y)
{
    constexpr int HIGHEST = 5;
    constexpr double WIDTH = 16, HEIGHT = 16, SPACING = 4;
    for (int bar = 0; bar < HIGHEST; ++bar)
        place(std::make_shared<Quad>(WIDTH, HEIGHT, bar < mark ? Constants::GREEN : Constants::SAND_COLOR),
            x + bar * (WIDTH + SPACING), y);
}
