#include "flows/insurance/PolicyFlow.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "events/dialogs/WarningDialog.h"
#include "life/GameManager.h"
#include "life/money/insurance/Insurance.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "stage/TextField.h"
#include "velos/FigureSlider.h"
#include "velos/Parts.h"

PolicyFlow::PolicyFlow(const Policy& policy, bool isMoneyTools)
    : InsuranceFlow(isMoneyTools)
    , _policy(policy)
    , _plans(policy.kinds.size())
{
    addCloseButton();
    update(0);
}

void PolicyFlow::buildPage(int page)
{
    switch (page) {
    case Policy::KINDS: return showKinds();
    case Policy::PLAN: return showPlan();
    case Policy::PREMIUM: return showPremium(premium());
    default: return showTalk(_policy.talks.at(page));
    }
}

void PolicyFlow::showTalk(const Policy::Talk& talk)
{
    const std::string title = FlowText::getText(talk.title, FlowText::getText(kind().name));
    std::vector<Answer> asides;
    for (const Policy::Aside& aside : talk.asides)
        asides.push_back({aside.name, [this, page = aside.talk] { goOn(page); }});
    if (asides.empty())
        tell(title, FlowText::getText(talk.words));
    else
        ask(title, FlowText::getText(talk.words), asides);
    if (talk.next == Policy::BACK)
        addBackButton();
    else
        addOkBackButtons();
    if (talk.isAdvised)
        addAdvice(_policy.advice);
}

void PolicyFlow::showKinds()
{
    std::vector<Answer> kinds;
    for (std::size_t i = 0; i < _policy.kinds.size(); ++i) {
        kinds.push_back({_policy.kinds[i].name, [this, i] {
                             _kind = i;
                             goOn(kind().talk);
                         }});
    }
    ask(FlowText::getText(_policy.title), FlowText::getText(_policy.question), kinds);
    addBackButton();
    addAdvice(_policy.advice);
}

// --- How much, and for how long

void PolicyFlow::showPlan()
{
    constexpr double MARGIN = 28, NAME = 8, NAME_SIZE = 18, COVERAGE = 34, TERM = 84;
    addDialogBubble();
    const double right = _container->childAt(0)->width() - MARGIN;
    const TextField& name = addLine(FlowText::getText(kind().name), MARGIN, NAME, right - MARGIN, NAME_SIZE);
    _premium = makeFigure(name, right, NAME_SIZE, Constants::UI_FONT_COLOR);
    _premium->setHAlign(TextField::RIGHT);
    _container->addChild(_premium);

    Plan& plan = _plans[_kind];
    if (!plan.coverage)
        plan = makePlan(right - MARGIN);
    place(plan.coverage, MARGIN, COVERAGE);
    place(plan.term, MARGIN, TERM);
    writePremium();
    addOkBackButtons();
    addAdvice(_policy.advice);
}

PolicyFlow::Plan PolicyFlow::makePlan(double width)
{
    const std::vector<int> coverages = _policy.coverages();
    const int terms = int(kind().terms.size());
    const auto add = [&](const char* question, const FigureSlider::Scale& scale, FigureSlider::Writing writing) {
        const auto slider
            = std::make_shared<FigureSlider>(FlowText::getText(question), width, scale, std::move(writing));
        slider->changedSignal.add(this, [this](int) { writePremium(); });
        return slider;
    };
    const Plan plan{
        add(FlowText::COMMON_COVERAGE_AMOUNT, {coverages.front(), coverages.back(), 10000, coverages.front()},
            [](int amount) { return dollars(amount); }),
        add(FlowText::COMMON_TERM_PERIOD, {0, terms - 1, 1, 0}, [this, &terms = kind().terms](int i) {
            return FlowText::getText(_policy.terms[std::size_t(terms[std::size_t(i)])]);
        })};
    plan.coverage->setLimit(coverages);
    return plan;
}

void PolicyFlow::writePremium()
{
    _premium->setText(premium() > 0 ? FlowText::getText(FlowText::AMOUNT_YEARLY, dollars(premium())) : std::string{});
}

int PolicyFlow::coverage() const
{
    return _plans[_kind].coverage->value();
}

int PolicyFlow::term() const
{
    return kind().terms[std::size_t(_plans[_kind].term->value())];
}

int PolicyFlow::premium() const
{
    return _policy.premium(int(_kind), coverage(), term(), age());
}

void PolicyFlow::onNext()
{
    if (const auto talk = _policy.talks.find(state()); talk != _policy.talks.end())
        return goOn(talk->second.next);
    if (state() == Policy::PLAN) {
        if (premium() > 0)
            goOn(Policy::PREMIUM);
        else
            WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_PAST_ENTRY_AGE));
        return;
    }
    if (isMoneyTools())
        return update(STATE_MONEY_TOOLS_LAST_PAGE);
    (life().insurance().*_policy.buy)(int(_kind), coverage(), term());
    hide();
}
