/*
 * Turns the id of a monthly expense into a story page that asks about it again. The id is split
 * into a base, which picks the name of a dialog or flow from a table, and a number behind it; both
 * go into a new EventViewData.
 */
#include "wallet/ExpenseEditor.h"

#include "life/money/Car.h"
#include "life/money/RecurringExpense.h"
#include "life/questions/DialogParser.h"
#include "life/story/EventViewData.h"

#include <cstdlib>
#include <map>

namespace {

const std::map<std::string, std::string> EDITORS{
    {RecurringExpense::ID_FOOD, "SetFoodDialog"},
    {RecurringExpense::ID_TRANSPORT, "SetTransportDialog"},
    {RecurringExpense::ID_SHOPPING, "SetShoppingDialog"},
    {RecurringExpense::ID_ENTERTAINMENT, "SetEntertainmentDialog"},
    {RecurringExpense::ID_PARENTS_ALLOWANCE, "SetParentsAllowanceDialog"},
    {RecurringExpense::ID_SPORTS, "SetSportsDialog"},
    {RecurringExpense::ID_HOBBY, "SetHobbiesAmountDialog"},
    {RecurringExpense::ID_PET_FOOD, "PetFoodDialog"},
    {RecurringExpense::ID_KID_NECESSITIES, "KidNecessitiesFlow"},
    {RecurringExpense::ID_KID_PRESCHOOL, "KidPreschoolFlow"},
    {RecurringExpense::ID_KID_ENRICHMENT, "KidEnrichmentActivitiesFlow"},
    {Car::PETROL, "SetPetrolDialog"},
};

}

std::shared_ptr<const EventViewData> getExpenseEditor(const std::string& expenseId)
{
    const std::string baseId = RecurringExpense::getBaseId(expenseId);
    const auto editor = EDITORS.find(baseId);
    // An expense without an entry in the table gives null, so callers have to check before they
    // open the page.
    if (editor == EDITORS.end())
        return nullptr;
    const std::string& name = editor->second;
    // The base must be the beginning of the id: with a base of 5 letters, an id of 6 that ends in
    // 2 gives 2. If nothing follows the base, atoi gives 0.
    const int index = std::atoi(expenseId.c_str() + baseId.size()); // of the child, pet, hobby or car
    const auto page = std::make_shared<EventViewData>(0, 0, index);
    // The dialog data is asked first; the ending of the name decides only when it has no row.
    if (const DialogData* row = DialogParser::getDialogData(name))
        page->addDialogPage(row->type() + "Dialog", row, index);
    else if (name.ends_with("Flow"))
        page->addFlow(name, index);
    else
        page->addDialog(name, index);
    return page;
}
