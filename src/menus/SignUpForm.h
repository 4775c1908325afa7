#pragma once
#include "menus/AccountForm.h"

class TickFormOption;

// For a new player.
class SignUpForm : public AccountForm {
public:
    SignUpForm();

    Signal<> privacySignal; // the player wants to read the policy

private:
    void send();
    void onSignedUp();

    std::shared_ptr<StageNativeText> _email, _password, _name;
    std::shared_ptr<Picker> _gender, _country, _birthYear;
    std::shared_ptr<TickFormOption> _newsletter;
};
