#include "life/story/Vacation.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/insurance/TravelInsurance.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/words/Texts.h"

std::shared_ptr<const EventViewData> Vacation::fallSick() const
{
    constexpr int CHANCE = 20;
    if (isCarefree)
        return nullptr;
    // One of a life's first three trips goes wrong for certain.
    Player& player = life().player();
    const bool isCursed = player.travelCount() == player.travelCurse();
    player.setTravelCount(player.travelCount() + 1);
    if (!isCursed && Utils::getRandomInt(1, 100) > CHANCE)
        return nullptr;

    const int cost = TravelInsurance::getTreatmentCost(tier);
    TravelInsurance::setTreatmentCost(cost);
    const int medical = TravelInsurance::TYPE_MEDICAL;
    auto event = std::make_shared<EventViewData>(BackgroundId::ID_NON, NpcId::ID_NON);
    event->addChatData(Texts::getChat(Texts::CHAT_TRAVEL_FALL_SICK_1), Constants::LEFT);
    event->addDialog("TravelFallSickDialog", isInsured ? 1 : 0);
    event->addFunction(showInsurer);
    event->addChatData(Texts::getChat(Texts::CHAT_TRAVEL_FALL_SICK_2, 0, TravelInsurance::getDescription(medical),
                           dollars(TravelInsurance::getCover(medical))),
        Constants::RIGHT);
    event->addFunction(hideInsurer);
    event->addChatData(
        Texts::getChat(Texts::CHAT_TRAVEL_FALL_SICK_3, 0, Utils::getNumberWithCommas(cost)), Constants::LEFT);
    return event;
}
