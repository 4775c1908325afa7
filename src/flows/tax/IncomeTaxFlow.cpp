#include "flows/tax/IncomeTaxFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/CostColumn.h"
#include "life/GameManager.h"
#include "life/money/tax/IncomeTax.h"
#include "life/money/tax/IncomeTaxText.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/AssetManager.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

using Line = IncomeTaxLine;

constexpr double MARGIN = 10; // on a plate
constexpr double MEANING_SIZE = 14;

}

IncomeTaxFlow::IncomeTaxFlow()
{
    update(SUMMARY);
}

void IncomeTaxFlow::buildPage(int page)
{
    switch (page) {
    case SUMMARY: return showSummary();
    case INCOME: return showIncome();
    case RELIEFS: return showReliefs();
    case PAYMENT: return showPayment();
    }
}

void IncomeTaxFlow::onNext()
{
    if (state() == SUMMARY)
        goOn(PAYMENT);
    else
        hide();
}

// --- The sum

void IncomeTaxFlow::showSummary()
{
    IncomeTax& tax = life().incomeTax();
    const int year = _bill.year();
    addFlowBg(FlowText::getText(FlowText::INCOME_TAX_SUMMARY_TITLE, year));
    addSum({{FlowText::INCOME_TAX_TOTAL_INCOME, FlowText::INCOME_TAX_INCOME_MEANING, tax.getTotalIncome(year), INCOME},
        {FlowText::INCOME_TAX_TOTAL_RELIEFS, FlowText::INCOME_TAX_RELIEFS_MEANING, -tax.getTotalReliefs(year), RELIEFS},
        {FlowText::INCOME_TAX_TOTAL_CHARGEABLE, FlowText::INCOME_TAX_CHARGEABLE_MEANING,
            tax.getTotalChargeable(year)}});
    addOkButton();
}

void IncomeTaxFlow::showPayment()
{
    IncomeTax& tax = life().incomeTax();
    const int year = _bill.year();
    const bool isFree = _bill.amount() == 0;
    addFlowBg(FlowText::getText(FlowText::INCOME_TAX_PAYMENT_TITLE));
    addSum({{FlowText::INCOME_TAX_CHARGEABLE_AMOUNT, FlowText::INCOME_TAX_CHARGEABLE_MEANING,
                tax.getTotalChargeable(year)},
        {FlowText::INCOME_TAX_PAYABLE, FlowText::INCOME_TAX_PAYABLE_MEANING, tax.getTaxPayable(year)},
        {FlowText::INCOME_TAX_REBATES, FlowText::INCOME_TAX_REBATES_MEANING, -tax.getRebates(year)},
        {FlowText::INCOME_TAX_NET_PAYABLE,
            isFree ? FlowText::INCOME_TAX_NOTHING_PAYABLE_MEANING : FlowText::INCOME_TAX_NET_PAYABLE_MEANING,
            _bill.amount()}});
    if (isFree)
        addOkBackButtons();
    else
        addWaysToPay();
}

void IncomeTaxFlow::addSum(const std::vector<Step>& steps)
{
    constexpr double ROOM = 188, HIGHEST = 56, MEANING = LEFT + 160, AMOUNT_SIZE = 24;
    const double height = std::min(ROOM / double(steps.size()), HIGHEST), right = RIGHT - MARGIN;
    double y = TOP;
    for (const Step& step : steps) {
        const bool isResult = &step == &steps.back();
        if (isResult)
            place(makePlate(WIDTH, height), LEFT, y);
        const auto name = makeName(step);
        place(name, LEFT + MARGIN, y + (height - name->height()) / 2);
        const auto meaning = makeText(
            FlowText::getText(step.meaning), right - MEANING, height, MEANING_SIZE, Constants::SUBTITLE_FONT_COLOR);
        meaning->setHAlign(TextField::LEFT);
        place(meaning, MEANING, y);
        addAmount(dollars(step.amount), right, y + (height - AMOUNT_SIZE) / 2 - 1, AMOUNT_SIZE,
            isResult ? Constants::UI_FONT_COLOR : 0);
        y += height;
    }
}

std::shared_ptr<DisplayObject> IncomeTaxFlow::makeName(const Step& step)
{
    constexpr double LABEL_WIDTH = 140, SIZE = 16;
    if (!step.form)
        return makeLabel(FlowText::getText(step.name), LABEL_WIDTH, SIZE);
    const auto button = std::make_shared<ButtonGreen>(FlowText::getText(step.name));
    button->addEventListener(Event::TRIGGERED, this, [this, form = *step.form] { goOn(form); });
    return button;
}

void IncomeTaxFlow::addWaysToPay()
{
    constexpr double SPACING = 8, BOTTOM = 20, SIZE = 17;
    double x = RIGHT;
    const auto addWay = [&](const std::string& words, auto whenTapped) {
        const auto button
            = std::make_shared<ButtonCustom>(AssetManager::instance().getTexture(Textures::BTN_CANDY), words);
        button->title().setFontSize(SIZE);
        button->title().setAutoScale(true);
        button->addEventListener(Event::TRIGGERED, this, whenTapped);
        x -= button->width();
        place(button, x, Stage::HEIGHT - BOTTOM - button->height());
        x -= SPACING;
    };
    addWay(FlowText::getText(FlowText::INCOME_TAX_PAY_INSTALLMENT, dollars(_bill.installment())), [this] {
        _bill.payInInstallments();
        hide();
    });
    addWay(FlowText::getText(FlowText::INCOME_TAX_PAY_CASH), [this] {
        const std::string warning = _bill.pay();
        if (warning.empty())
            hide();
        else
            WarningDialog::warn(warning);
    });
    const auto back = makeButton(Textures::BTN_BACK, this, &IncomeTaxFlow::onBack);
    place(back, LEFT, Stage::HEIGHT - BOTTOM - back->height());
}

// --- The forms

void IncomeTaxFlow::showIncome()
{
    constexpr double LEFT_WIDTH = 220, SECOND = 255, RIGHT_WIDTH = RIGHT - SECOND, LOWER = 172;
    addFlowBg(FlowText::getText(FlowText::INCOME_TAX_INCOME_TITLE));
    addSection(FlowText::INCOME_TAX_INCOME_EMPLOYMENT,
        {Line::EMPLOYMENT_INCOME_SALARY, Line::EMPLOYMENT_INCOME_BONUS, Line::EMPLOYMENT_INCOME_DIRECTOR_FEE,
            Line::EMPLOYMENT_INCOME_COMMISION, Line::EMPLOYMENT_INCOME_OTHERS},
        LEFT, TOP, LEFT_WIDTH);
    addSection(
        FlowText::INCOME_TAX_INCOME_TRADE, {Line::BIZ_PARTNERSHIP, Line::BIZ_SELF_EMPLOYED}, LEFT, LOWER, LEFT_WIDTH);
    addSection(FlowText::INCOME_TAX_INCOME_OTHER,
        {Line::OTHER_INCOME_DIVIDENDS, Line::OTHER_INCOME_INTEREST, Line::OTHER_INCOME_RENT, Line::OTHER_INCOME_ROYALTY,
            Line::OTHER_INCOME_OTHER},
        SECOND, TOP, RIGHT_WIDTH);

    constexpr double TEXT = SECOND + MARGIN, TEXT_WIDTH = RIGHT_WIDTH - 2 * MARGIN;
    const int total = life().incomeTax().getTotalIncome(_bill.year());
    place(makePlate(RIGHT_WIDTH, 57), SECOND, LOWER);
    addLine(FlowText::getText(FlowText::INCOME_TAX_TOTAL_INCOME), TEXT, LOWER + 6, TEXT_WIDTH, 16);
    addLine(dollars(total), TEXT, LOWER + 24, TEXT_WIDTH, 24, Constants::UI_FONT_COLOR);
    addBackButton();
}

void IncomeTaxFlow::showReliefs()
{
    constexpr double LEFT_WIDTH = 250, SECOND = 290, RIGHT_WIDTH = RIGHT - SECOND, MEANING = 105, MEANING_HEIGHT = 60;
    addFlowBg(FlowText::getText(FlowText::INCOME_TAX_RELIEFS_TITLE));
    addSection(FlowText::INCOME_TAX_RELIEFS_PERSONAL,
        {Line::RELIEF_EARNED_INCOME, Line::RELIEF_SPOUSE_RELIEF, Line::RELIEF_CHILD_RELIEF, Line::RELIEF_WORKING_MOTHER,
            Line::RELIEF_PARENT_RELIEF, Line::RELIEF_CPF_RELIEF, Line::RELIEF_DONATION},
        LEFT, TOP, LEFT_WIDTH);
    addSection(FlowText::INCOME_TAX_RELIEFS_DONATIONS, {Line::DONATION_CHARITY}, SECOND, TOP, RIGHT_WIDTH);
    place(makeText(FlowText::getText(FlowText::INCOME_TAX_DONATIONS_MEANING), RIGHT_WIDTH, MEANING_HEIGHT, MEANING_SIZE,
              Constants::SUBTITLE_FONT_COLOR),
        SECOND, MEANING);
    addBackButton();
}

void IncomeTaxFlow::addSection(
    const char* title, const std::vector<const char*>& lines, double x, double y, double width)
{
    int sum = 0;
    std::vector<CostColumn::Line> rows;
    for (const char* line : lines) {
        const IncomeTaxItem item = life().incomeTax().getItem(line, _bill.year());
        rows.push_back({item.title, item.amount});
        if (IncomeTax::hasBlurbMessage(item.title))
            rows.back().explanation = IncomeTaxText::getBlurbMessage(item.title);
        sum += item.amount;
    }
    place(std::make_shared<CostColumn>(FlowText::getText(title), sum, rows, width), x, y);
}
