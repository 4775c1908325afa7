#include "menus/SignUpForm.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "menus/PrivacyLine.h"
#include "online/Fenlow.h"
#include "online/ParseAnalytics.h"
#include "velos/Picker.h"
#include "velos/StageNativeText.h"
#include "velos/TickFormOption.h"

namespace {

constexpr double WIDTH = 456, COLUMN = 206, SECOND = 234;

std::string explain(const std::string& error, const std::string& email)
{
    const bool isTaken = contains(error, "already taken") || contains(error, "already exists");
    return isTaken ? email + "\nhas already been taken." : Utils::formatSentence(error);
}

}

SignUpForm::SignUpForm()
    : AccountForm("SIGN UP", WIDTH, 304)
{
    startColumn(MARGIN, COLUMN);
    _email = addEmailField("Email", "Email*");
    _password = addPasswordField("Password (at least 6 characters)", "Password*");
    _name = addField("Name", "Name*");
    startColumn(SECOND, COLUMN);
    _gender = addPicker("Gender", {"Male", "Female"}, {}, "Gender*");
    _country = addCountryPicker("Location", "Location*");
    _birthYear = addBirthYearPicker("Birth Year");
    _name->setOnReturnKey([this] { _gender->show(); }); // which takes the keyboard's place

    _newsletter = _paper->addChild(std::make_shared<TickFormOption>(0, WIDTH - 2 * MARGIN, 12));
    _newsletter->setText(
        "Join the Fernwick community to get the latest money tips and exclusive invites to our events!");
    _newsletter->setPosition(MARGIN, 213);
    _newsletter->select(true);
    _newsletter->addEventListener(Event::TRIGGERED, this, [this] { _newsletter->select(!_newsletter->isSelected()); });

    const auto privacy = _paper->addChild(
        std::make_shared<PrivacyLine>("By signing up, you agree to our", Constants::SUBTITLE_FONT_COLOR));
    privacy->setPosition(WIDTH - MARGIN - 272, 243);
    privacy->addEventListener(Event::TRIGGERED, this, [this] { privacySignal.dispatch(); });
    addSendButton("Sign Up", &SignUpForm::send);
    addBackButton();
}

void SignUpForm::send()
{
    constexpr std::size_t SHORTEST_PASSWORD = 6, SHORTEST_NAME = 2;
    const std::string email = _email->typed(), password = _password->typed(), name = _name->typed();
    if (!Utils::isEmail(email))
        return warn("Error: Please enter a valid email.");
    if (toLetters(password).size() < SHORTEST_PASSWORD)
        return warn("Error: Please enter at least 6 characters for your password.");
    if (toLetters(replaceAll(name, " ", "")).size() < SHORTEST_NAME)
        return warn("Error: Please enter your name.");
    if (_gender->selectedItem().empty())
        return warn("Error: Please select your gender.");
    if (_country->selectedItem().empty())
        return warn("Error: Please select your location");
    Tree fields{{"email", lowerCase(email)}, {"name", name}, {"gender", _gender->selectedItem()},
        {"location", _country->selectedItem()}, {"birthYear", nullptr},
        {"subscribeNewsletter", _newsletter->isSelected()}};
    if (!_birthYear->selectedItem().empty())
        fields["birthYear"] = _birthYear->selectedItem();
    Parse::signUp(email, password, fields,
        whenGood([this] { onSignedUp(); }, [email](const std::string& error) { return explain(error, email); }));
}

void SignUpForm::onSignedUp()
{
    if (_newsletter->isSelected())
        Fenlow::sendEmail(_email->typed());
    ParseAnalytics::startup();
    hide();
}
