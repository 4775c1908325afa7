#pragma once
#include "menus/AccountForm.h"

// Asks for a mail with a new password.
class ForgotPasswordForm : public AccountForm {
public:
    ForgotPasswordForm();

private:
    void send();

    std::shared_ptr<StageNativeText> _email;
};
