#include "life/story/Story.h"

#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/CommonEvents.h"
#include "life/words/Warnings.h"

#include <algorithm>
#include <utility>

namespace {

constexpr int RETIREMENT_AGE = 65;

GameTimeline& calendar()
{
    return life().gameTimeline();
}

}

Story::Story()
{
    Career& career = life().career();
    career.payRaiseSignal.add(this, [] { calendar().addGameEventToday(CommonEvents::ID_PAY_RAISE); });
    career.promotedSignal.add(this, &Story::onPromoted);
    career.salary80kPerAnnumSignal.add(this, &Story::onSalary80k);
    Account& account = life().account();
    account.usedSavingsSignal.add(this, &Story::onUsedSavings);
    account.cashflowWarningSignal.add(this, &Story::onCashflowWarning);
    account.notEnoughCpfWarningSignal.add(this, [this] {
        const char* id = Warnings::ID_NOT_ENOUGH_CPF_FOR_MONTHLY_MORTGAGE;
        warningSignal.dispatch(Warnings::getWarningMessage(id), false);
    });
    CreditCards& cards = life().creditCards();
    cards.warningSignal.add(this, [this](const std::string& warning) { warningSignal.dispatch(warning, false); });
    cards.tutorialSignal.add(this, &Story::onFirstCreditCard);
}

std::string Story::openingEvent()
{
    if (life().isLoadedGame())
        life().setIsTutorial(isToCome(CommonEvents::ID_SET_JOB)); // whoever left among the lessons goes on with them
    const bool isFirstDay = today() == life().GAME_START_DATE_OBJECT();
    return life().isTutorial() && isFirstDay ? CommonEvents::ID_INTRO_NEW : CommonEvents::ID_INTRO_RESUME;
}

bool Story::isToCome(const std::string& eventId)
{
    const auto& entries = calendar().schedule();
    return std::any_of(
        entries.begin(), entries.end(), [&](const auto& entry) { return entry.gameEventId() == eventId; });
}

// --- Events

std::shared_ptr<const EventViewData> Story::beginEvent(const std::string& id, bool isRandom, int data)
{
    std::shared_ptr<const EventViewData> event = life().chapter().getEventViewData(id, data);
    if (!event) {
        calendar().eventCompleted();
        return nullptr;
    }
    _eventId = id;
    _isRandom = isRandom;
    if (id == CommonEvents::ID_SET_JOB)
        life().setIsTutorial(true);
    if (id == CommonEvents::ID_THOUGHT_BUBBLE_INFO) {
        life().thoughts().setIsTurnsAllowed(true);
        life().thoughts().setTurnsLeft(1);
    }
    return event;
}

std::shared_ptr<const EventViewData> Story::beginThought(const std::string& id, bool isDefault, int data)
{
    if (!isDefault)
        life().thoughts().remove(id);
    return beginEvent(id, false, data);
}

void Story::keepAsThought()
{
    _isKept = !_isRandom;
}

void Story::endEvent()
{
    _givesTime = _isRandom && !life().player().isSick();
    if (_eventId == CommonEvents::ID_SET_JOB)
        life().setIsTutorial(false);
    calendar().eventCompleted();
}

void Story::visitorLeft()
{
    Thoughts& thoughts = life().thoughts();
    if (std::exchange(_givesTime, false)) {
        thoughts.setIsTurnsAllowed(true);
        thoughts.setTurnsLeft(life().career().getTurnsGiven() - thoughts.turnsReduced());
        thoughts.setTurnsReduced(0);
    }
    if (std::exchange(_isKept, false))
        thoughts.add(_eventId);
    _eventId.clear();
    if (!std::exchange(_isCardExplained, true))
        calendar().addNextEvent(CommonEvents::ID_TUTORIAL_CREDIT_CARD);
}

bool Story::isFirstTimeToThink()
{
    const std::vector<GameEventSchedule> events = life().chapter().getFixedEvents(today(), today());
    return life().thoughts().turnsLeft() > 0 && std::any_of(events.begin(), events.end(), [](const auto& event) {
        return event.gameEventId() == CommonEvents::ID_THOUGHT_BUBBLE_INFO;
    });
}

std::string Story::playLifeCard(const std::string& id)
{
    if (id == LifeCards::ID_FIND_A_JOB)
        calendar().addNextEvent(CommonEvents::ID_FIND_NEW_JOB);
    else if (id == LifeCards::ID_PET)
        calendar().addNextEvent(CommonEvents::ID_PET_ADOPT);
    else if (id == LifeCards::ID_RETIRE && calendar().chapterId() == GameTimeline::CHAPTER_1)
        return Warnings::getWarningMessage(Warnings::ID_CANNOT_RETIRE);
    else if (id == LifeCards::ID_RETIRE && life().player().age() < RETIREMENT_AGE)
        calendar().addNextEvent(CommonEvents::ID_RETIRE);
    return {};
}

// --- What the player has to be told

// Said once in a life.
void Story::onUsedSavings(int amount)
{
    if (!life().account().isUsedSavingsWarningShown())
        warningSignal.dispatch(Warnings::getWarningMessage(Warnings::ID_USED_SAVINGS, amount), false);
}

void Story::onCashflowWarning(int type)
{
    if (type == Account::CASHFLOW_WARNING_TYPE_NEGATIVE)
        warningSignal.dispatch(Warnings::getWarningMessage(Warnings::ID_NEGATIVE_CASHFLOW), true);
    if (type == Account::CASHFLOW_WARNING_TYPE_6_MONTHS)
        calendar().addGameEventToday(CommonEvents::ID_6_MONTHS_WARNING);
}

void Story::onPromoted(bool isEarly)
{
    calendar().addGameEventToday(isEarly ? CommonEvents::ID_EARLY_PROMOTION : CommonEvents::ID_PROMOTION);
}

// The bank knows what the player earns, but nobody gets a card in the first months.
void Story::onSalary80k()
{
    const Date firstDay = CreditCard::APPLICATION_AVAILABLE_DATE();
    const Date today = calendar().currentDate();
    calendar().addGameEvent(today > firstDay ? today : firstDay.plusDays(1), CommonEvents::ID_SKYWARD_CARD_OFFER);
}

// The bank explains its card once the present visitor has left.
void Story::onFirstCreditCard()
{
    if (_eventId.empty())
        calendar().addNextEvent(CommonEvents::ID_TUTORIAL_CREDIT_CARD);
    else
        _isCardExplained = false;
}

// --- Episodes

Story::Review Story::review()
{
    const Attributes& attributes = life().attributes();
    const Account& account = life().account();
    // The last chapter goes on for as long as the life does.
    const bool isLastEpisode = calendar().episodesLeft() == 1 && calendar().chapterId() < GameTimeline::CHAPTER_5;
    Review review{account.episodeIncome(), account.episodeExpense(), {}, isLastEpisode};
    for (int id = 0; id < Attributes::COUNT; ++id)
        review.changes[std::size_t(id)] = attributes.getChangeInAttribute(Attributes::Id(id));
    return review;
}

Story::Review Story::endEpisode()
{
    const Review review = Story::review();
    life().attributes().endEpisode();
    life().account().endEpisode();
    return review;
}

void Story::closeReview()
{
    calendar().endEpisode();
}

std::string Story::closingEventOfChapter()
{
    return CommonEvents::ID_END_CHAPTER + std::to_string(calendar().chapterId());
}
