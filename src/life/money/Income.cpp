#include "life/money/Income.h"

#include "life/money/tax/IncomeTaxRecord.h"

#include <set>

Income::Income(const Date& date, std::string title, int amount, std::string type)
    : _date(date)
    , _title(std::move(title))
    , _amount(amount)
    , _type(std::move(type))
{
}

std::string Income::getIncomeTaxType(const std::string& type)
{
    static const std::set<std::string> NOT_TAXED{TYPE_BIRTHDAY, TYPE_WEDDING_REIMBURSEMENT, TYPE_SELL_HOUSE,
        TYPE_SELL_CAR, TYPE_KID_GIVES_MONEY, TYPE_SPOUSE_HOUSING_CONTRIBUTION, TYPE_SPOUSE_CAR_CONTRIBUTION,
        TYPE_NON_TAXABLE, TYPE_HACK, TYPE_RETRENCHMENT};

    if (type == TYPE_SALARY)
        return IncomeTaxLine::EMPLOYMENT_INCOME_SALARY;
    if (type == TYPE_END_YEAR_BONUS)
        return IncomeTaxLine::EMPLOYMENT_INCOME_BONUS;
    if (NOT_TAXED.count(type))
        return IncomeTaxLine::INCOME_NON_TAXABLE;
    return IncomeTaxLine::EMPLOYMENT_INCOME_OTHERS;
}
