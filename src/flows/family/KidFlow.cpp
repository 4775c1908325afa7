#include "flows/family/KidFlow.h"

#include "base/Utils.h"
#include "events/SocialHandler.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Attributes.h"
#include "life/person/KidDecisions.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "life/words/FlowText.h"

namespace {

const char* byParent(const char* fathers, const char* mothers)
{
    return life().player().isMale() ? fathers : mothers;
}

// "Sun Jun 1 2014"
std::string fullDate(const Date& date)
{
    constexpr const char* WEEKDAYS[]{"Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"};
    return std::string{WEEKDAYS[date.weekday()]} + " " + Utils::getMonthName(date.month()).substr(0, 3) + " "
        + std::to_string(date.day()) + " " + std::to_string(date.year());
}

std::string nameOfNewest()
{
    const auto& kids = life().kids().getKids();
    return kids.empty() ? std::string{} : kids.back().name();
}

std::vector<std::string> birthNotice()
{
    const auto& kids = life().kids().getKids();
    if (kids.empty())
        return {};
    return {kids.back().isMale() ? "Boy" : "Girl", kids.back().name(), fullDate(kids.back().birthday())};
}

std::string welcome(const Kid& kid)
{
    return FlowText::getText(byParent(FlowText::KID_DELIVER_MALE, FlowText::KID_DELIVER_FEMALE))
        + FlowText::getText(
            kid.isMale() ? FlowText::KID_DELIVER_BOY : FlowText::KID_DELIVER_GIRL, fullDate(kid.birthday()));
}

}

KidFlow::KidFlow(int step)
{
    update(step);
}

void KidFlow::buildPage(int step)
{
    switch (step) {
    case ATTEMPT: life().kids().attemptToConceive(); return say(FlowText::getText(FlowText::KID_GOOD_LUCK));
    case TEST:
        return say(FlowText::getText(KidDecisions::readPregnancyTest()
                ? byParent(FlowText::KID_PREGNANT_SUCCESS_MALE, FlowText::KID_PREGNANT_SUCCESS_FEMALE)
                : byParent(FlowText::KID_PREGNANT_FAIL_MALE, FlowText::KID_PREGNANT_FAIL_FEMALE)));
    case LABOUR: return say(FlowText::getText(byParent(FlowText::KID_LABOUR_MALE, FlowText::KID_LABOUR_FEMALE)));
    case DELIVERY: life().kids().giveBirth(); return say(welcome(life().kids().getKids().back()));
    case SHARE_PREGNANCY: return askToShare(FlowText::getText(FlowText::KID_PREGNANT_SHARE_FACEBOOK));
    case SHARE_BIRTH: return askToShare(FlowText::getText(FlowText::KID_BIRTH_SHARE_FACEBOOK, nameOfNewest()));
    default: return say(""); // nothing to tell, and a way out
    }
}

void KidFlow::say(const std::string& text)
{
    addPopup();
    addText(text, 18, 84, 18);
    addOkButton();
}

void KidFlow::onNext()
{
    switch (state()) {
    case SHARE_PREGNANCY: return share(SocialHandler::EVENT_PREGNANT, {}, [this] { celebrate(); });
    case SHARE_BIRTH: return share(SocialHandler::EVENT_CHILD, birthNotice(), [this] { celebrate(); });
    default: hide();
    }
}

void KidFlow::celebrate()
{
    if (state() == SHARE_PREGNANCY)
        life().gameTimeline().addNextEvent(CommonEvents::ID_PREGNANT_FRIEND);
    else
        life().attributes().addPoint(Attributes::SOCIAL, 3);
    hide();
}

void KidFlow::onBack()
{
    keepToMyself(
        state() == SHARE_PREGNANCY ? SocialHandler::EVENT_PREGNANT : SocialHandler::EVENT_CHILD, [this] { hide(); });
}
