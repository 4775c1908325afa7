#include "events/SocialHandler.h"

#include "app/CutScene.h"
#include "app/LoadScreen2.h"
#include "events/dialogs/WarningDialog.h"
#include "life/words/MiscText.h"
#include "online/Facebook.h"
#include "online/GoogleAnalytics.h"
#include "online/ParseAnalytics.h"
#include "stage/Stage.h"

namespace {

struct Step {
    const char *text, *statistic, *counter;
};

const std::map<std::string, Step> STEPS{
    {SocialHandler::EVENT_HOUSE,
        {MiscText::SHARE_EVENT_HOUSE, GoogleAnalytics::EVENT_SHARE_HOUSE, ParseAnalytics::FB_HOUSE}},
    {SocialHandler::EVENT_CAR, {MiscText::SHARE_EVENT_CAR, GoogleAnalytics::EVENT_SHARE_CAR, ParseAnalytics::FB_CAR}},
    {SocialHandler::EVENT_MARRIAGE,
        {MiscText::SHARE_EVENT_MARRIAGE, GoogleAnalytics::EVENT_SHARE_MARRIAGE, ParseAnalytics::FB_MARRIAGE}},
    {SocialHandler::EVENT_PREGNANT,
        {MiscText::SHARE_EVENT_PREGNANCY, GoogleAnalytics::EVENT_SHARE_PREGNANCY, ParseAnalytics::FB_PREGNANT}},
    {SocialHandler::EVENT_CHILD,
        {MiscText::SHARE_EVENT_CHILD, GoogleAnalytics::EVENT_SHARE_BIRTH, ParseAnalytics::FB_CHILD_BIRTH}},
    {SocialHandler::EVENT_FIND_NEW_JOB,
        {MiscText::SHARE_EVENT_FIND_NEW_JOB, GoogleAnalytics::EVENT_SHARE_FIND_JOB, ParseAnalytics::FB_FIND_NEW_JOB}},
};

std::string lastShared;
bool isBusy = false;

// A popup or the spinner stops the clock; a scene of the story goes by its own.
void setBusy(bool busy)
{
    isBusy = busy;
    for (int i = 0; i < Stage::instance().numChildren(); ++i) {
        if (auto* scene = dynamic_cast<CutScene*>(Stage::instance().childAt(i).get()))
            busy ? scene->pauseScene() : scene->resumeScene();
    }
}

void finish(
    const std::string& message, const std::function<void()>& whenRead = [] {})
{
    LoadScreen2::instance().hideSpinner();
    setBusy(true);
    WarningDialog::warn(message).closedSignal().addForever([whenRead] {
        setBusy(false);
        whenRead();
    });
}

void fail(const Facebook::Answer& answer)
{
    if (!answer.isRefused)
        finish(MiscText::getText(MiscText::SHARE_EVENT_FAILED) + " "
            + MiscText::getText(MiscText::SHARE_CHECK_CONNECTION_MESSAGE));
    else if (answer.error.empty())
        finish(MiscText::getText(MiscText::SHARE_AUTHENTICATION_FAILED));
    else
        finish(answer.error);
}

void whenLoggedIn(const std::function<void()>& share)
{
    if (!SocialHandler::isSupported())
        return finish(MiscText::getText(MiscText::SHARE_UNAVAILABLE_MESSAGE));
    setBusy(true);
    LoadScreen2::instance().showSpinner();
    if (Facebook::isLoggedIn())
        share();
    else
        Facebook::login([share](const Facebook::Answer& answer) { answer.isGood ? share() : fail(answer); });
}

std::vector<std::pair<std::string, std::string>> postOf(const char* text, const std::vector<std::string>& details)
{
    const Tree download{{"name", MiscText::getText(MiscText::SHARE_EVENT_ACTIONS_NAME)},
        {"link", MiscText::getText(MiscText::SHARE_EVENT_ACTIONS_LINK)}};
    return {{"name", fillParameters(MiscText::getIndexedText(text, 0), details)},
        {"description", fillParameters(MiscText::getIndexedText(text, 1), details)},
        {"picture", MiscText::getIndexedText(text, 2)}, {"caption", MiscText::getText(MiscText::SHARE_EVENT_CAPTION)},
        {"link", MiscText::getText(MiscText::SHARE_EVENT_LINK)}, {"actions", Tree::array({download}).dump()}};
}

}

bool SocialHandler::isSupported()
{
    return Facebook::isSupported();
}

void SocialHandler::shareEvent(
    const std::string& event, const std::vector<std::string>& details, std::function<void()> whenShared)
{
    forgetShare();
    const auto post = [=] {
        Facebook::post(postOf(STEPS.at(event).text, details), [=](const Facebook::Answer& answer) {
            if (!answer.isGood)
                return fail(answer);
            finish(MiscText::getText(MiscText::SHARE_EVENT_SUCCESS), [=] {
                lastShared = event;
                GoogleAnalytics::trackEventId(STEPS.at(event).statistic, true, 1);
                ParseAnalytics::count(ParseAnalytics::FACEBOOK_SHARE, STEPS.at(event).counter);
                whenShared();
            });
        });
    };
    whenLoggedIn(post);
}

void SocialHandler::rejectShare(const std::string& event)
{
    forgetShare();
    if (isSupported())
        GoogleAnalytics::trackEventId(STEPS.at(event).statistic, true, -1);
}

bool SocialHandler::isLastShared(const std::string& event)
{
    return lastShared == event;
}

void SocialHandler::forgetShare()
{
    lastShared.clear();
}

void SocialHandler::shareScreenshot()
{
    whenLoggedIn([] {
        LoadScreen2::instance().hideSpinner(); // it is no part of the picture
        const Bitmap picture = Stage::instance().snapshot();
        LoadScreen2::instance().showSpinner();
        const auto goOn = [](bool isPosted) {
            LoadScreen2::instance().hideSpinner();
            setBusy(false);
            if (!isPosted)
                return;
            GoogleAnalytics::trackEventId(GoogleAnalytics::EVENT_SHARE_SCREENSHOT);
            ParseAnalytics::count(ParseAnalytics::FACEBOOK_SHARE, ParseAnalytics::FB_SCREENSHOT);
        };
        if (!Facebook::sharePicture(MiscText::getText(MiscText::SHARE_SCREENSHOT_MESSAGE), picture, goOn))
            finish(MiscText::getText(MiscText::SHARE_UNAVAILABLE_MESSAGE));
    });
}

bool SocialHandler::isProcessing()
{
    return isBusy;
}
