/*
 * Shows an input for each detail that is missing and sends the answers as one record. A null
 * pointer means that the detail wasn't asked for, and both openPicker() and send() go by that.
 */
#include "menus/MissingInputsForm.h"

#include "base/Utils.h"
#include "velos/Picker.h"
#include "velos/StageNativeText.h"

// Each bool counts as 0 or 1: with two details missing the height is 92 + 2 * ROW.
MissingInputsForm::MissingInputsForm(const Missing& missing)
    : AccountForm("ALMOST THERE...", 320, 92 + ROW * (missing.email + missing.location + missing.birthYear))
{
    if (missing.email) {
        _email = addEmailField();
        _email->setOnReturnKey([this] { openPicker(); });
    }
    if (missing.location)
        _country = addCountryPicker("Which country do you live in?");
    if (missing.birthYear)
        _birthYear = addBirthYearPicker();
    addSendButton("Continue", &MissingInputsForm::send);
}

void MissingInputsForm::openPicker()
{
    if (const auto next = _country ? _country : _birthYear)
        next->show();
}

void MissingInputsForm::send()
{
    Tree fields = Tree::object();
    if (_email && !Utils::isEmail(_email->typed()))
        return warn("Error: Please enter a valid email.");
    if (_country && _country->selectedItem().empty())
        return warn("Error: Please select your location");
    if (_email)
        fields["email"] = _email->typed();
    if (_country)
        fields["location"] = _country->selectedItem();
    // The birth year is optional: without a choice its key is absent from the record.
    if (_birthYear && !_birthYear->selectedItem().empty())
        fields["birthYear"] = _birthYear->selectedItem();
    answeredSignal.dispatch(fields);
}
