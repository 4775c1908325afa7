#pragma once
#include "menus/AccountForm.h"

// For a player who has an account.
class LoginForm : public AccountForm {
public:
    LoginForm();

    Signal<> forgottenSignal; // the password

private:
    void send();

    std::shared_ptr<StageNativeText> _email, _password;
};
