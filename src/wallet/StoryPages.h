#pragma once
#include <memory>
#include <string>

class EventViewData;

// A question or a decision of the story, by its name, to be opened from the wallet.
std::shared_ptr<const EventViewData> makeStoryPage(const std::string& name, int data = -1);

// The one in which the player decided about a monthly expense. None for what nobody
// can change: an installment, a premium.
std::shared_ptr<const EventViewData> makeExpenseEditor(const std::string& expenseId);
