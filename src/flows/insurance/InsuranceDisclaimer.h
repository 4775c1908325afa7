#pragma once
#include "velos/Popup.h"

// What must be said before any insurance is: premiums here are examples.
class InsuranceDisclaimer : public Popup {
public:
    InsuranceDisclaimer();
};
