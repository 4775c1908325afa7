/*
 * Holds the wording of the tax form in two fixed tables. The first leads from a line's id to its
 * title, the second from that title to a longer explanation, so the two are used one after the
 * other. Both answer with an empty string when they have no entry.
 */
#include "life/money/tax/IncomeTaxText.h"

#include "life/money/tax/IncomeTaxRecord.h"

std::string IncomeTaxText::getText(const std::string& line)
{
    using Line = IncomeTaxLine;
    // Built once, on the first call, and shared by later ones. The keys are strings, so an id is
    // found by its text and not by its address.
    static const std::map<std::string, std::string> TITLES{
        {Line::EMPLOYMENT_INCOME_SALARY, "Salary"},
        {Line::EMPLOYMENT_INCOME_BONUS, "Bonus"},
        {Line::EMPLOYMENT_INCOME_DIRECTOR_FEE, "Director's Fee"},
        {Line::EMPLOYMENT_INCOME_COMMISION, "Commission"},
        {Line::EMPLOYMENT_INCOME_OTHERS, "Others (Allowances)"},
        {Line::OTHER_INCOME_DIVIDENDS, "Dividends"},
        {Line::OTHER_INCOME_INTEREST, "Interest"},
        {Line::OTHER_INCOME_RENT, "Rent From Property"},
        {Line::OTHER_INCOME_ROYALTY, "Royalty"},
        {Line::OTHER_INCOME_OTHER, "Other Gains/Profits"},
        {Line::BIZ_PARTNERSHIP, "Partnership"},
        {Line::BIZ_SELF_EMPLOYED, "Self-Employed"},
        {Line::RELIEF_EARNED_INCOME, "Earned Income Relief"},
        {Line::RELIEF_SPOUSE_RELIEF, "Spouse Relief"},
        {Line::RELIEF_CHILD_RELIEF, "Child Relief"},
        {Line::RELIEF_WORKING_MOTHER, "Working Mother's Child Relief"},
        {Line::RELIEF_PARENT_RELIEF, "Parent Relief"},
        {Line::RELIEF_CPF_RELIEF, "CPF Relief"},
        {Line::RELIEF_DONATION, "Donation Relief"},
        {Line::DONATION_CHARITY, "Charities"},
    };
    // An id without an entry, such as INCOME_NON_TAXABLE, gives an empty title.
    const auto title = TITLES.find(line);
    return title != TITLES.end() ? title->second : "";
}

// Looks up by title, not by id: "Interest" is found, "other_income_interest" is not. A title
// changed in the table above must be changed here in the same spelling, or its explanation is no
// longer found.
std::string IncomeTaxText::getBlurbMessage(const std::string& title)
{
    // Salary, Bonus, Others (Allowances), Rent From Property, Other Gains/Profits and Charities
    // have a title but no entry here.
    static const std::map<std::string, std::string> BLURBS{
        {"Director's Fee", "As a director of the company, your income voted for and approved by the shareholders"},
        {"Commission", "Income received for services provided"},
        {"Dividends", "Dividends from your share of your company's profits"},
        {"Interest",
            "Interest received from deposits outside of approved banks or licensed finance companies in Singapore"},
        {"Royalty",
            "Income received for the right to use copyrights, patents, trademarks and other intellectual property"},
        {"Partnership", "Share of partnership profits/losses"},
        {"Self-Employed", "Income from your own business"},
        {"Earned Income Relief",
            "For individuals who are gainfully employed or carrying on a trade, business, profession or vocation"},
        {"Spouse Relief", "For taxpayers supporting their spouses"},
        {"Child Relief", "For families' efforts in supporting and maintaining their children"},
        {"Working Mother's Child Relief", "For married women who remain in the workforce after having children"},
        {"Parent Relief", "For individuals who support their parents"},
        {"CPF Relief", "To encourage individuals to save for their retirement"},
        {"Donation Relief",
            "For individuals who make cash donations to charities and institutions of public character"},
    };
    const auto blurb = BLURBS.find(title);
    // IncomeTax::hasBlurbMessage() takes an empty text to mean that there is nothing to explain.
    return blurb != BLURBS.end() ? blurb->second : "";
}
