#pragma once
#include "app/Scene.h"
#include "menus/FacebookLogin.h"

class TextField;

// Where every run begins. Only players with an account get to play: the others
// sign up or log in first.
class MainMenuScene : public Scene {
public:
    MainMenuScene();

    Signal<> playSignal, moneyToolsSignal, optionsSignal;

private:
    void addCorners();
    void addGreeting();
    void addWaysIn();
    void greet();

    void signUp();
    void login();
    void recoverPassword();
    void loginWithFacebook();
    void open(const std::shared_ptr<AccountForm>& form, void (MainMenuScene::*afterwards)());
    void readPrivacyPolicy();

    std::shared_ptr<Container> _home, _waysIn; // with an account, and without
    std::shared_ptr<TextField> _greeting;
    std::weak_ptr<AccountForm> _form; // that is open
    FacebookLogin _facebookLogin;
};
