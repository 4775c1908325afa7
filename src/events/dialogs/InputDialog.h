#pragma once
#include "events/dialogs/QuestionDialog.h"

class StageNativeText;

// What shall it be called? The player types it.
class InputDialog : public QuestionDialog {
public:
    explicit InputDialog(std::shared_ptr<Question> question);

private:
    std::shared_ptr<StageNativeText> _input;
};
