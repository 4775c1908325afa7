#pragma once
#include <memory>

class Container;
class Payment;

// "Cash or credit card?" over the page that costs something, until the money has
// moved or the player would rather not.
void askToPay(Container& page, const std::shared_ptr<Payment>& payment);
