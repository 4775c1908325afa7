/*
 * Makes pages of the story that can be shown from the wallet, either straight by name or by way of
 * a monthly expense. The expense's id is first translated into a name and a number, and
 * makeExpenseEditor() then hands both to makeStoryPage(), so the choice between dialog and flow is
 * made in one place.
 */
#include "wallet/StoryPages.h"

#include "life/money/RecurringExpense.h"
#include "life/money/car/Car.h"
#include "life/questions/DialogParser.h"
#include "life/story/EventViewData.h"

#include <cstdlib>
#include <map>

namespace {

// The keys are base ids, without the number that tells one child or pet from another.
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

std::shared_ptr<const EventViewData> makeStoryPage(const std::string& name, int data)
{
    const auto page = std::make_shared<EventViewData>(0, 0, data);
    // A name with a row in the dialog data is shown by the dialog of that row's type: a type
    // "Choice" would give "ChoiceDialog". Otherwise a name that ends in "Flow" is added as a flow,
    // and the rest as dialogs of their own.
    if (const DialogData* row = DialogParser::getDialogData(name))
        page->addDialogPage(row->type() + "Dialog", row, data);
    else if (name.ends_with("Flow"))
        page->addFlow(name, data);
    else
        page->addDialog(name, data);
    return page;
}

std::shared_ptr<const EventViewData> makeExpenseEditor(const std::string& expenseId)
{
    const std::string baseId = RecurringExpense::getBaseId(expenseId);
    const auto editor = EDITORS.find(baseId);
    // Null tells the caller that this expense has no page to open.
    if (editor == EDITORS.end())
        return nullptr;
    // The digits behind the base: "2" gives 2, and none at all give 0, not the -1 that
    // makeStoryPage() takes by default.
    const int index = std::atoi(expenseId.c_str() + baseId.size()); // of the child, pet, hobby or car
    return makeStoryPage(editor->second, index);
}
