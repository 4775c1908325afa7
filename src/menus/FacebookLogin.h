#pragma once
#include "menus/MissingInputsForm.h"

// From the player's page on Facebook to an account here. What the page doesn't
// tell is asked for once.
class FacebookLogin : public Listener {
public:
    void start();

    Signal<> loggedInSignal;

private:
    void onProfile();
    void onAccount(const Tree& record);
    void complete(const Tree& answers);
    void finish();

    Tree _profile;
    std::shared_ptr<MissingInputsForm> _form;
};
