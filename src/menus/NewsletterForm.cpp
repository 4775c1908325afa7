/*
 * Asks for an email address and sends it off, with the send button as the mark of a request under
 * way: it is disabled from send() until onAnswer(). An error leaves the form open for another try,
 * while success is noted in SaveManager and closes the form after the thanks.
 */
#include "menus/NewsletterForm.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Constants.h"
#include "base/Utils.h"
#include "life/save/SaveManager.h"
#include "online/Fenlow.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/StageNativeText.h"
#include "velos/VeloButton.h"

namespace {

constexpr double WIDTH = 360;

}

NewsletterForm::NewsletterForm()
    : AccountForm("Join the Fernwick Community", WIDTH, 196)
{
    addLine("Join the Fernwick community to get the latest money tips and exclusive invites to our events!", 38, 30);
    // The line above ends at 38 + 30 = 68, so the column of fields starts below it, at 74.
    startColumn(MARGIN, WIDTH - 2 * MARGIN, 74);
    _email = addEmailField("Enter your email address");
    _email->setReturnKeyLabel("done");
    _email->setOnReturnKey([this] { send(); });
    addLine("We guarantee 100% privacy. Your information will not be shared.", 113, 16);
    _btnSend = addSendButton("I'm in!", &NewsletterForm::send);
    _btnLater = addBackButton("Maybe Later");
}

void NewsletterForm::addLine(const std::string& text, double y, double height)
{
    const auto line = _paper->addChild(makeText(text, WIDTH - 2 * MARGIN, height, 13, Constants::SUBTITLE_FONT_COLOR));
    line->setHAlign(TextField::LEFT);
    line->setPosition(MARGIN, y);
}

void NewsletterForm::send()
{
    if (!_btnSend->enabled())
        return; // the return key again: it is on its way
    if (!Utils::isEmail(_email->typed()))
        return warn("Please enter a valid email address.");
    _btnLater->setText("Close");
    // Disabled before the request goes out: the other way round, an answer that came at once would
    // leave the button disabled.
    _btnSend->setEnabled(false);
    Fenlow::sendEmail(_email->typed(), whileAlive(this, [this](const std::string& error) { onAnswer(error); }));
}

void NewsletterForm::onAnswer(const std::string& error)
{
    _btnSend->setEnabled(true);
    // An empty text means that it went well.
    if (!error.empty())
        return warn(error);
    SaveManager::setEmailCollected(_email->typed());
    Root::confirmPopup().tell("Thank you!", whileAlive(this, [this] { hide(); }));
}
