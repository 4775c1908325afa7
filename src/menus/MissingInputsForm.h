#pragma once
#include "menus/AccountForm.h"

// Asks for what the player's page on another network doesn't tell. It can't be
// left without an answer.
class MissingInputsForm : public AccountForm {
public:
    struct Missing {
        bool email, location, birthYear;
    };

    explicit MissingInputsForm(const Missing& missing);

    Signal<Tree /*fields of the player's record*/> answeredSignal;

private:
    void send();
    void openPicker();

    std::shared_ptr<StageNativeText> _email;
    std::shared_ptr<Picker> _country, _birthYear; // those that are missing
};
