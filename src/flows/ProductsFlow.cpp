#include "flows/ProductsFlow.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "life/words/InsuranceProductsData.h"
#include "life/words/InvestData.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonArrow.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double ARROWS = 254;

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
    constexpr double TEXT = LEFT + 74, TITLE_SIZE = 24, WORDS = TOP + 27, MARKS = 148, BESIDES = 128;
    const bool isMarked = _kind == INVESTMENTS;
    addFlowBg(FlowText::getText(isMarked ? FlowText::INVEST_PRODUCTS_TITLE : FlowText::INSURANCE_PRODUCTS_TITLE));
    const TableRow& product = _products.at(std::size_t(page));
    place(makePicture((isMarked ? Textures::PRODUCT_INVESTMENT : Textures::PRODUCT_INSURANCE) + std::to_string(page)),
        LEFT, TOP);
    addLine(product[0], TEXT, TOP, RIGHT - TEXT, TITLE_SIZE, Constants::UI_FONT_COLOR);
    // What it is stands beside the picture, what else there is to know below both.
    const std::string& description = product[1];
    const std::size_t end = std::min(description.find("\n\n"), description.size());
    addWords(description.substr(0, end), TEXT, WORDS, (isMarked ? MARKS : BESIDES) - WORDS);
    if (isMarked)
        addMarks(product, MARKS);
    else
        addWords(trim(description.substr(end)), LEFT, BESIDES, ARROWS - BESIDES);
    addArrow(page - 1, false);
    addArrow(page + 1, true);
    const auto dots = makePageDots(int(_products.size()), page);
    place(dots, (Stage::WIDTH - dots->width()) / 2, ARROWS + 18);
}

void ProductsFlow::addWords(const std::string& text, double x, double y, double height)
{
    constexpr double SIZE = 16;
    const auto words = makeText(text, RIGHT - x, height, SIZE);
    words->setHAlign(TextField::LEFT);
    words->setVAlign(TextField::TOP);
    place(words, x, y);
}

void ProductsFlow::addArrow(int product, bool isNext)
{
    const auto arrow = std::make_shared<ButtonArrow>();
    arrow->setScaleX(isNext ? -1 : 1);
    arrow->setEnabled(product >= 0 && product < int(_products.size()));
    arrow->addEventListener(Event::TRIGGERED, this, [this, product] { update(product); });
    place(arrow, isNext ? RIGHT : LEFT, ARROWS);
}

void ProductsFlow::addMarks(const TableRow& product, double y)
{
    constexpr double ROW = 30, MARGIN = 10, VALUE = LEFT + 250, SIZE = 17, SOURCE = 286, SOURCE_SIZE = 12;
    enum Column { COMPLEXITY = 2, LIQUIDITY, PERIOD };
    place(makePlate(WIDTH, 3 * ROW + 6), LEFT, y);
    y += 9;
    for (const int column : {COMPLEXITY, LIQUIDITY, PERIOD}) {
        addLine(InvestData::productsHeader()[std::size_t(column)], LEFT + MARGIN, y, VALUE - LEFT - 2 * MARGIN, SIZE);
        if (column == PERIOD)
            addLine(product[PERIOD], VALUE, y, RIGHT - MARGIN - VALUE, SIZE, Constants::UI_FONT_COLOR);
        else
            addBars(int(toNumber(product[std::size_t(column)])), VALUE, y);
        y += ROW;
    }
    const std::string source = FlowText::getText(FlowText::INVEST_PRODUCTS_SOURCE);
    place(
        makeText(source, WIDTH - 80, SOURCE_SIZE + 2, SOURCE_SIZE, Constants::SUBTITLE_FONT_COLOR), LEFT + 40, SOURCE);
}

void ProductsFlow::addBars(int mark, double x, double y)
{
    constexpr int HIGHEST = 5;
    constexpr double WIDTH = 18, HEIGHT = 18, SPACING = 4;
    for (int bar = 0; bar < HIGHEST; ++bar)
        place(std::make_shared<Quad>(WIDTH, HEIGHT, bar < mark ? Constants::GREEN : Constants::SAND_COLOR),
            x + bar * (WIDTH + SPACING), y);
}
