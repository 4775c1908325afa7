#include "flows/insurance/Policy.h"

#include "events/pages/FinLitAdvice.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/words/FlowText.h"

using Text = FlowText;

const Policy& Policy::lifeInsurance()
{
    enum { INFO, WHOLE, WHOLE_PRICE, PAYING, PAYING_FOR_LIFE, PAYING_FOR_YEARS, ONLY_YEARS, TERM, TERM_END };
    static const std::vector<int> TERMS{
        LifeInsurance::TERM_10_YEARS, LifeInsurance::TERM_20_YEARS, LifeInsurance::TERM_UNTIL_65};
    static const Policy POLICY{
        Text::LIFE_INSURANCE_TITLE,
        Text::LIFE_INSURANCE_OPTIONS,
        FinLitAdvice::LIFE_INSURANCE,
        {{Text::LIFE_INSURANCE_WHOLE_TITLE, WHOLE, TERMS}, {Text::LIFE_INSURANCE_TERM_TITLE, TERM, TERMS}},
        {Text::LIFE_INSURANCE_10_YEAR_TERM, Text::LIFE_INSURANCE_20_YEAR_TERM, Text::LIFE_INSURANCE_UNTIL_65},
        {
            {INFO, {Text::LIFE_INSURANCE_TITLE, Text::LIFE_INSURANCE_INFO, KINDS}},
            {WHOLE, {Text::LIFE_INSURANCE_WHOLE_TITLE, Text::LIFE_INSURANCE_WHOLE_INFO, WHOLE_PRICE}},
            {WHOLE_PRICE, {Text::LIFE_INSURANCE_WHOLE_TITLE, Text::LIFE_INSURANCE_WHOLE_INFO_2, PAYING}},
            {PAYING,
                {Text::LIFE_INSURANCE_WHOLE_TITLE, Text::LIFE_INSURANCE_PAYMENT_OPTIONS, ONLY_YEARS,
                    {{Text::LIFE_INSURANCE_PAY_WHOLE_LIFE_TITLE, PAYING_FOR_LIFE},
                        {Text::LIFE_INSURANCE_LIMITED_PAY_TITLE, PAYING_FOR_YEARS}}}},
            {PAYING_FOR_LIFE,
                {Text::LIFE_INSURANCE_PAY_WHOLE_LIFE_TITLE, Text::LIFE_INSURANCE_PAY_WHOLE_LIFE_INFO, BACK}},
            {PAYING_FOR_YEARS, {Text::LIFE_INSURANCE_LIMITED_PAY_TITLE, Text::LIFE_INSURANCE_LIMITED_PAY_INFO, BACK}},
            {ONLY_YEARS, {Text::LIFE_INSURANCE_WHOLE_TITLE, Text::LIFE_INSURANCE_SCHEME_NOT_OFFERED, PLAN}},
            {TERM, {Text::LIFE_INSURANCE_TERM_TITLE, Text::LIFE_INSURANCE_TERM_INFO, TERM_END}},
            {TERM_END, {Text::LIFE_INSURANCE_TERM_TITLE, Text::LIFE_INSURANCE_TERM_INFO_2, PLAN}},
        },
        &LifeInsurance::getAllCoverages,
        &LifeInsurance::getPremiumCost,
        &Insurance::buyLifeInsurance,
    };
    return POLICY;
}

const Policy& Policy::criticalIllness()
{
    static constexpr const char* INFOS[]{Text::CRITICAL_ILLNESS_INFO, Text::CRITICAL_ILLNESS_INFO_2,
        Text::CRITICAL_ILLNESS_INFO_3, Text::CRITICAL_ILLNESS_INFO_4, Text::CRITICAL_ILLNESS_INFO_5,
        Text::CRITICAL_ILLNESS_INFO_6, Text::CRITICAL_ILLNESS_INFO_7, Text::CRITICAL_ILLNESS_INFO_8};
    enum { PREMIUMS = std::size(INFOS), RENEWABLE, LEVEL };
    static const Policy POLICY = [&] {
        Policy policy{
            Text::CRITICAL_ILLNESS_TITLE,
            Text::CRITICAL_ILLNESS_OPTIONS,
            FinLitAdvice::CRITICAL_ILLNESS,
            {{Text::CRITICAL_ILLNESS_EARLY_STAGE_TITLE, PREMIUMS,
                 CriticalIllness::getTerms(CriticalIllness::TYPE_EARLY)},
                {Text::CRITICAL_ILLNESS_LATE_STAGE_TITLE, PREMIUMS,
                    CriticalIllness::getTerms(CriticalIllness::TYPE_LATE)}},
            {Text::CRITICAL_ILLNESS_10_YEAR_TERM, Text::CRITICAL_ILLNESS_15_YEAR_TERM,
                Text::CRITICAL_ILLNESS_20_YEAR_TERM, Text::CRITICAL_ILLNESS_UNTIL_75, Text::CRITICAL_ILLNESS_UNTIL_99},
            {
                {PREMIUMS,
                    {Text::CRITICAL_ILLNESS_STAGE_TITLE, Text::CRITICAL_ILLNESS_TERM_OPTIONS, PLAN,
                        {{Text::CRITICAL_ILLNESS_RENEWABLE_TERM_TITLE, RENEWABLE},
                            {Text::CRITICAL_ILLNESS_LEVEL_TERM_TITLE, LEVEL}}}},
                {RENEWABLE,
                    {Text::CRITICAL_ILLNESS_RENEWABLE_TERM_TITLE, Text::CRITICAL_ILLNESS_RENEWABLE_TERM_INFO, BACK}},
                {LEVEL, {Text::CRITICAL_ILLNESS_LEVEL_TERM_TITLE, Text::CRITICAL_ILLNESS_LEVEL_TERM_INFO, BACK}},
            },
            &CriticalIllness::getAllCoverages,
            &CriticalIllness::getPremiumCost,
            &Insurance::buyCriticalIllness,
        };
        for (int page = 0; page < PREMIUMS; ++page) {
            const int next = page + 1 < PREMIUMS ? page + 1 : KINDS;
            policy.talks[page] = {Text::CRITICAL_ILLNESS_TITLE, INFOS[page], next, {}, false};
        }
        return policy;
    }();
    return POLICY;
}
