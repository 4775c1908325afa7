#pragma once
#include "events/dialogs/QuestionDialog.h"

// A few ways to choose from, one below the other. A tap on one is the answer.
class McqDialog : public QuestionDialog {
public:
    explicit McqDialog(std::shared_ptr<Question> question);

protected:
    std::shared_ptr<Container> _buttons;
};
