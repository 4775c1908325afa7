#include "menus/ForgotPasswordForm.h"

#include "base/Utils.h"
#include "velos/StageNativeText.h"

ForgotPasswordForm::ForgotPasswordForm()
    : AccountForm("FORGOT PASSWORD", 320, 134)
    , _email(addEmailField())
{
    addSendButton("Reset Password", &ForgotPasswordForm::send);
    addBackButton();
    _email->setReturnKeyLabel("done");
    _email->setOnReturnKey([this] { send(); });
}

void ForgotPasswordForm::send()
{
    if (!Utils::isEmail(_email->typed()))
        return warn("Please enter a valid email.");
    Parse::requestPasswordReset(
        _email->typed(), whenGood([this] { warn("Your request to reset your password has been sent."); }));
}
