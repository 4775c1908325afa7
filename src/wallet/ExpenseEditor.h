#pragma once
#include <memory>
#include <string>

class EventViewData;

// The page of the story on which the player decided about a monthly expense, to be
// asked once more. None for what nobody can change: an installment, a premium.
std::shared_ptr<const EventViewData> getExpenseEditor(const std::string& expenseId);
