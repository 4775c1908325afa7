#include "life/tables/SystemData.h"

#include "base/Log.h"
#include "life/Outside.h"
#include "life/money/Items.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/AccidentInsurance.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/questions/DialogParser.h"
#include "life/story/GameEventParser.h"
#include "life/words/BillText.h"
#include "life/words/Countries.h"
#include "life/words/Credits.h"
#include "life/words/DialogText.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/FinLitData.h"
#include "life/words/FlowText.h"
#include "life/words/IncomeTitle.h"
#include "life/words/InsuranceProductsData.h"
#include "life/words/InvestData.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"
#include "life/words/Warnings.h"

namespace {

struct Reader {
    const char* table;
    void (*read)(const std::string& table, const std::string& text);
};

constexpr Reader READERS[] = {
    {"Countries", Countries::parseLoadedData},
    {SystemData::CREDIT_CARDS, SystemData::parseTypedTable},
    {SystemData::CAREER_LADDERS, SystemData::parseTypedTable},
    {"FinLitAdvice", FinLitData::parseLoadedData},
    {"Credits", Credits::parseLoadedData},
    {"RecurringExpenses", RecurringExpense::parseLoadedData},
    {"AccidentInsurance", AccidentInsurance::parseLoadedData},
    {SystemData::ACTIVITIES, SystemData::parseTypedTable},
    {SystemData::OCCUPATIONS, SystemData::parseTypedTable},
    {"InsuranceProducts", InsuranceProductsData::parseLoadedData},
    {"InsuranceIntegratedShieldPremiums", IntegratedShield::parseLoadedData},
    {"CIEarlyPremiums15Years", CriticalIllness::parseLoadedData},
    {"CIEarlyPremiums20Years", CriticalIllness::parseLoadedData},
    {"CIEarlyPremiumsUntil75", CriticalIllness::parseLoadedData},
    {"CILatePremiums10Years", CriticalIllness::parseLoadedData},
    {"CILatePremiums20Years", CriticalIllness::parseLoadedData},
    {"CILatePremiumsUntil99", CriticalIllness::parseLoadedData},
    {"InsuranceWholeLifePremiums10Years", LifeInsurance::parseLoadedData},
    {"InsuranceWholeLifePremiums20Years", LifeInsurance::parseLoadedData},
    {"InsuranceWholeLifePremiumsUntil65", LifeInsurance::parseLoadedData},
    {"InsuranceTermLifePremiums10Years", LifeInsurance::parseLoadedData},
    {"InsuranceTermLifePremiums20Years", LifeInsurance::parseLoadedData},
    {"InsuranceTermLifePremiumsUntil65", LifeInsurance::parseLoadedData},
    {"InvestProducts", InvestData::parseLoadedData},
    {"InvestmentProfileQuestions", InvestData::parseLoadedData},
    {"InvestmentProfileResults", InvestData::parseLoadedData},
    {"ItemsPersonal", Items::parseLoadedData},
    {"ItemsHousehold", Items::parseLoadedData},
    {"Fixed", GameEventParser::parseFixedEvents},
    {"Random", GameEventParser::parseRandomEvents},
    {"Recurring", GameEventParser::parseRecurringEvents},
    {"Kid", GameEventParser::parseKidEvents},
    {"EventDetails", GameEventParser::parseEventDetails},
    {"Functions", GameEventParser::parseFunctions},
    {"Ok", DialogParser::parseDialogs},
    {"Scrubber", DialogParser::parseDialogs},
    {"ScrubberCustom", DialogParser::parseDialogs},
    {"YesNo", DialogParser::parseDialogs},
    {"YesNoSpeech", DialogParser::parseDialogs},
    {"Mcq", DialogParser::parseDialogs},
    {"Empty", DialogParser::parseDialogs},
    {"FlowText", FlowText::parseLoadedData},
    {"DialogText", DialogText::parseLoadedData},
    {"ChatText", Texts::parseLoadedData},
    {"MiscText", MiscText::parseLoadedData},
    {"BillText", BillText::parseLoadedData},
    {"Warnings", Warnings::parseLoadedData},
    {"IncomeTitle", IncomeTitle::parseLoadedData},
    {"ExpenseTitle", ExpenseTitle::parseLoadedData},
};

std::map<std::string, Table1K>& typedTables()
{
    static std::map<std::string, Table1K> tables;
    return tables;
}

const Table1K& typedTable(const std::string& name)
{
    static const Table1K NONE;
    const auto table = typedTables().find(name);
    return table == typedTables().end() ? NONE : table->second;
}

}

void SystemData::init()
{
    for (const Reader& reader : READERS) {
        const std::string text = Outside::instance().readTable(reader.table);
        if (text.empty())
            logWarning(std::string{"There is no table "} + reader.table);
        else
            reader.read(reader.table, text);
    }
}

std::vector<std::string> SystemData::tableNames()
{
    std::vector<std::string> names;
    for (const Reader& reader : READERS)
        names.emplace_back(reader.table);
    return names;
}

void SystemData::parseTypedTable(const std::string& table, const std::string& text)
{
    typedTables()[table] = Table1K::parse(text);
}

Cell SystemData::getPropertyById(const std::string& table, int row, const std::string& column)
{
    return typedTable(table).getPropertyById(row, column);
}

Cell SystemData::getPropertyByName(const std::string& table, const std::string& name, const std::string& column)
{
    return typedTable(table).getPropertyByName(name, column);
}

const Record* SystemData::getObject(const std::string& table, const std::vector<Key>& keys)
{
    return typedTable(table).getObject(keys);
}

Cell SystemData::getProperty(const std::string& table, const std::vector<Key>& keys, const std::string& column)
{
    return typedTable(table).getProperty(keys, column);
}

std::vector<Cell> SystemData::getAllProperty(const std::string& table, const std::string& column)
{
    return typedTable(table).getAllProperty(column);
}
