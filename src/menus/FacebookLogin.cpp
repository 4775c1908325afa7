#include "menus/FacebookLogin.h"

#include "app/LoadScreen2.h"
#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "online/DateUtil.h"
#include "online/Facebook.h"
#include "online/ParseAnalytics.h"

void FacebookLogin::start()
{
    Facebook::login(whileSpinning(whileAlive(this, [this](const Facebook::Answer& answer) {
        _profile = answer.profile;
        if (_profile.is_object())
            onProfile();
        else if (answer.error.empty())
            Root::confirmPopup().tell("Facebook Login failed. Please try again later.");
        else
            Root::confirmPopup().tell("Facebook Login Error: " + answer.error + " Please try again later.");
    })));
}

void FacebookLogin::onProfile()
{
    const std::string firstName = textOf(_profile, "first_name");
    const double expiry = Facebook::getAccessExpiry() > 0 ? Facebook::getAccessExpiry()
                                                          : DateUtil::now() + DateUtil::MILLISECONDS_PER_DAY;
    Parse::facebookLogin(firstName.empty() ? textOf(_profile, "name") : firstName, textOf(_profile, "id"),
        Facebook::getAccessToken(), DateUtil::toW3CDTF(expiry, true),
        whileSpinning(whileAlive(this, [this](const Parse::Answer& answer) {
            if (answer.isGood)
                onAccount(answer.record);
            else
                Root::confirmPopup().tell(Utils::formatSentence(answer.error));
        })));
}

void FacebookLogin::onAccount(const Tree& record)
{
    if (!textOf(record, "email").empty() && !textOf(record, "location").empty())
        return finish();
    const MissingInputsForm::Missing missing{textOf(_profile, "email").empty(),
        textOf(branch(_profile, "location"), "name").empty(), textOf(_profile, "birthday").empty()};
    if (!missing.email && !missing.location && !missing.birthYear)
        return complete(Tree::object());
    _form = std::make_shared<MissingInputsForm>(missing);
    _form->answeredSignal.add(this, &FacebookLogin::complete);
    _form->show();
}

void FacebookLogin::complete(const Tree& answers)
{
    Tree fields{{"email", nullptr}, {"name", nullptr}, {"gender", nullptr}, {"location", nullptr}};
    for (const char* key : {"email", "name", "gender", "birthday"}) {
        if (const std::string text = textOf(_profile, key); !text.empty())
            fields[key] = text;
    }
    if (const std::string location = textOf(branch(_profile, "location"), "name"); !location.empty())
        fields["location"] = location;
    // A birthday may come without its year.
    if (const auto parts = split(textOf(_profile, "birthday"), "/"); parts.size() == 3)
        fields["birthYear"] = parts.back();
    fields.update(answers);
    Parse::updateUser(fields);
    if (const auto form = std::exchange(_form, nullptr))
        form->hide();
    finish();
}

void FacebookLogin::finish()
{
    ParseAnalytics::startup();
    loggedInSignal.dispatch();
}
