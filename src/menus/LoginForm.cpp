/*
 * Takes an email address and a password and logs the player in with Parse. The Login button and
 * the return key of the password field both end in send(), which stops at the first wrong input
 * with a warning. send() closes the form only once whenGood() lets the answer through.
 */
#include "menus/LoginForm.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "menus/TextLink.h"
#include "online/ParseAnalytics.h"
#include "velos/StageNativeText.h"

LoginForm::LoginForm()
    : AccountForm("LOGIN", 320, 204)
    , _email(addEmailField())
    , _password(addPasswordField("Password"))
{
    const auto link = _paper->addChild(std::make_shared<TextLink>("Forgot Password?", 14, Constants::SCENE_FONT_COLOR));
    link->setPosition(MARGIN + 4, TOP + 2 * ROW + 2);
    link->addEventListener(Event::TRIGGERED, this, [this] { forgottenSignal.dispatch(); });
    addSendButton("Login", &LoginForm::send);
    addBackButton();
    _password->setReturnKeyLabel("done");
    _password->setOnReturnKey([this] { send(); });
}

void LoginForm::send()
{
    const std::string email = _email->typed(), password = _password->typed();
    if (email.empty())
        return warn("Please enter your email address.");
    if (!Utils::isEmail(email))
        return warn("Email address is not valid.");
    if (password.empty())
        return warn("Please enter your password.");
    // Analytics start before hide(), so they are running before anyone who waits for the form to
    // close.
    Parse::login(email, password, whenGood([this] {
        ParseAnalytics::startup();
        hide();
    }));
}
