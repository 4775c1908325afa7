#pragma once
#include "events/dialogs/QuestionDialog.h"

class Picker;

// Which of these many? The player turns a wheel.
class DropdownDialog : public QuestionDialog {
public:
    explicit DropdownDialog(std::shared_ptr<Question> question);

private:
    std::shared_ptr<Picker> _picker;
};
