#include "tests/player/AutomaticPlayer.h"

#include "base/Random.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/Acts.h"
#include "life/story/MiscEvents.h"
#include "life/story/NpcId.h"
#include "life/story/OwnPage.h"
#include "life/story/PageActions.h"
#include "life/story/Pages.h"
#include "life/story/Vacation.h"

#include <utility>

namespace {

GameManager& game()
{
    return GameManager::instance();
}

int money()
{
    return game().account().cashSavings();
}

std::string dollars(int amount)
{
    return Utils::getNumberWithCommas(amount, 0, "$");
}

// Here nobody thinks of fun, and everybody takes what seems usual.
bool isDuty(const std::string& page)
{
    return page == "SetParentsAllowanceDialog" || page == "SetRegularSavingsAmountDialog" || page == "DonationDialog";
}

const std::vector<std::string>& wordsFor(const std::string& page)
{
    static const std::vector<std::string> JOBS{"Beekeeper", "Lift Inspector", "Translator", "Pilot"};
    static const std::vector<std::string> HOBBIES{"Chess", "Baking", "Ukulele", "Pottery", "Birdwatching"};
    static const std::vector<std::string> NAMES{"Hui Min", "Adam", "Priya", "Daniel", "Nurul", "Kai", "Clara"};
    return page.starts_with("SetJob") ? JOBS : page.starts_with("SetHobbies") ? HOBBIES : NAMES;
}

}

AutomaticPlayer::AutomaticPlayer(const std::string& character, std::uint64_t seed, std::ostream* diary)
    : _seed(seed)
    , _character(Character::create(character, seed))
    , _diary(diary)
    , _sceneBefore(Outside::instance().playScene)
    , _flows(*_character, _diary, [this](const std::string& id, int data) { playWithin(id, data); })
    , _plans(*_character, _diary)
{
    GameTimeline& calendar = game().gameTimeline();
    calendar.newEventSignal.add(
        this, [this](const std::string& id, bool isRandom, int data) { _next = {id, isRandom, data}; });
    calendar.episodeEndedSignal.add(this, [this] { _isEpisodeOver = true; });
    calendar.endGameSignal.add(this, [this] { _isActOver = true; });
    game().account().bankruptSignal.add(this, [this] { _isBankrupt = true; });
    game().thoughts().clickedThoughtSignal.add(this, [this](const std::string& id, bool isDefault, int data) {
        visit(_story.beginThought(id, isDefault, data));
    });
    _story.eventSignal.add(this, [this](const std::string& id) { play(id, false, 0); });
    Outside::instance().playScene = [this](const Outside::Scene& scene) { playScene(scene); };
}

AutomaticPlayer::~AutomaticPlayer()
{
    Outside::instance().playScene = _sceneBefore;
}

void AutomaticPlayer::beginLife(int gender, int race)
{
    Random::seedAll(_seed);
    game().setMode(GameManager::MODE_SIMULATOR);
    game().setIsTutorial(true);
    game().reset();
    Player& player = game().player();
    player.setRace(race);
    player.setGender(gender);
    player.setName(player.getDefaultName());
    player.setBirthday({game().GAME_START_YEAR() - player.age(), int(_seed % 12), 1 + int(_seed % 28)});

    game().init();
    _diary.chapter(game().gameTimeline().getChapterTagline());
    play(Story::openingEvent(), false, 0);
}

void AutomaticPlayer::liveADay()
{
    game().advanceDay(1 / game().gameTimeline().daysPerSecond());
    if (_next) {
        const Event event = *std::exchange(_next, {});
        play(event.id, event.isRandom, event.data);
    }
    if (std::exchange(_isActOver, false))
        endFirstAct();
    if (std::exchange(_isEpisodeOver, false) && !isOver())
        endEpisode();
    const auto& schedule = game().gameTimeline().schedule();
    const bool isQuiet = schedule.empty() || schedule.front().date() > game().gameTimeline().currentDate();
    if (isQuiet && !isOver()) {
        followThoughts();
        followPlans();
    }
    if (_isBankrupt)
        _diary.review("Bankrupt", "The money is gone, and the life ends here.");
}

void AutomaticPlayer::live(int years)
{
    const Date end = game().gameTimeline().currentDate().plusYears(years);
    while (!isOver() && game().gameTimeline().currentDate() < end)
        liveADay();
}

// --- Events

void AutomaticPlayer::play(const std::string& eventId, bool isRandom, int data)
{
    visit(_story.beginEvent(eventId, isRandom, data));
    if (isRandom)
        _ideas = game().thoughts().turnsLeft();
    whenEventEnded(eventId);
}

void AutomaticPlayer::visit(const std::shared_ptr<const EventViewData>& event)
{
    if (!event)
        return;
    _diary.beginEvent(game().gameTimeline().currentDate());
    walk(event);
    _story.endEvent();
    _story.visitorLeft();
}

void AutomaticPlayer::walk(const std::shared_ptr<const EventViewData>& event)
{
    constexpr int PATIENCE = 200;
    const auto timesAsked = std::exchange(_timesAsked, {});
    const auto saidYes = std::exchange(_saidYes, {});
    Pages pages{event, host()};
    pages.start();
    for (int answers = 0; !pages.isOver(); ++answers) {
        if (answers == PATIENCE) {
            _faults.insert("no end: " + _story.currentEventId());
            break;
        }
        answer(pages);
    }
    _timesAsked = timesAsked;
    _saidYes = saidYes;
}

void AutomaticPlayer::playWithin(const std::string& eventId, int data)
{
    if (const std::shared_ptr<const EventViewData> event = game().chapter().getEventViewData(eventId, data))
        walk(event);
}

PageHost AutomaticPlayer::host()
{
    PageHost host;
    host.share = [](const std::string&, const std::function<void()>& whenShared) { whenShared(); };
    host.warn = [this](const std::string& message) { _diary.note(message); };
    host.request = [this](const std::string& request) {
        if (request == MiscEvents::EDIT_EXPENSES)
            _plans.tightenBelt();
    };
    return host;
}

void AutomaticPlayer::answer(Pages& pages)
{
    const int place = pages.currentPage();
    const EventPage& page = pages.page();
    if (page.type == EventViewData::TYPE_CHAT) {
        if (_diary.isKept())
            _diary.say(speaker(page, pages.event()), page.chat.text);
        pages.next();
        return;
    }
    if (page.type == EventViewData::TYPE_FLOW) {
        if (!_flows.hold(page.className, page.data))
            _faults.insert("nobody to answer: " + page.className);
        pages.next();
        return;
    }
    const auto own = pages.ownPage();
    const int timesAsked = _timesAsked[std::to_string(place) + (own ? own->name() : "")]++;
    if (timesAsked > 20) {
        _faults.insert("no way out: " + _story.currentEventId() + ", page " + std::to_string(place));
        pages.next();
    } else if (own) {
        answer(*own, timesAsked);
    } else if (const auto table = pages.actions()) {
        answer(*table, timesAsked);
    }
}

// Who is asked again could not pay, or has to choose something: then it is the
// other answer.
bool AutomaticPlayer::saysYes(const std::string& question, int cost)
{
    const auto earlier = _saidYes.find(question);
    const bool isYes = earlier == _saidYes.end() ? _character->accepts(cost) : !earlier->second;
    return _saidYes[question] = isYes;
}

void AutomaticPlayer::answer(PageActions& page, int timesAsked)
{
    const bool declines = timesAsked > 0;
    page.open();
    _diary.ask(page.text());
    const int before = money();
    const DialogData& row = *page.row();
    if (row.type() == "Mcq") {
        const std::vector<std::string> choices = page.choices();
        const int choice = declines ? int(choices.size()) : _character->pick(int(choices.size()));
        page.onChoice(choice);
        _diary.answer(choices[std::size_t(choice - 1)], before);
    } else if (row.type().starts_with("YesNo")) {
        const bool isYes = saysYes(row.id(), page.cost());
        isYes ? page.yes() : page.no();
        _diary.answer(isYes ? "Yes" : "No", before);
    } else if (row.showBackButton() && (declines || !_character->accepts(row.min()))) {
        _diary.answer("Rather not", before);
        page.back();
    } else if (row.type().starts_with("Scrubber")) {
        const int amount = declines ? row.min() : _character->amount(row.min(), row.max(), row.step());
        page.choose(amount);
        page.ok();
        _diary.answer(dollars(amount), before);
    } else {
        page.ok();
        if (money() != before)
            _diary.answer("OK", before);
    }
}

void AutomaticPlayer::answer(OwnPage& page, int timesAsked)
{
    const bool declines = timesAsked > 0;
    page.open();
    _diary.ask(page.text());
    const int before = money();
    const bool isTooDear = page.answer() == OwnPage::AMOUNT && !page.name().starts_with("Set")
        && !_character->accepts(page.budget().lowest);
    if (page.hasBackButton() && (declines || isTooDear)) {
        _diary.answer("Rather not", before);
        return page.back();
    }
    const auto pick = [&] {
        std::vector<int> open;
        for (int i = 0; i < int(page.choices().size()); ++i) {
            if (page.choices()[std::size_t(i)].isOpen)
                open.push_back(i + 1);
        }
        if (open.empty())
            return 1;
        return timesAsked % 2 ? open.back() : open[std::size_t(_character->pick(int(open.size())) - 1)];
    };
    const auto label = [&](int choice) {
        return choice <= int(page.choices().size()) ? page.choices()[std::size_t(choice - 1)].label : std::string{};
    };
    std::string answer;
    switch (page.answer()) {
    case OwnPage::OK:
        page.ok();
        answer = money() == before ? "" : "OK";
        break;
    case OwnPage::YES_NO: {
        const bool isYes = saysYes(page.name(), page.cost());
        isYes ? page.yes() : page.no();
        answer = isYes ? "Yes" : "No";
        break;
    }
    case OwnPage::CHOICE: {
        const int choice = pick();
        answer = label(choice);
        page.onChoice(choice);
        break;
    }
    case OwnPage::LIST: {
        const int choice = pick();
        answer = label(choice);
        page.choose(choice);
        page.ok();
        break;
    }
    case OwnPage::AMOUNT: {
        const int amount = declines ? page.budget().lowest : chooseAmount(page);
        page.choose(amount);
        answer = page.name() == "WorkOvertimeDialog" ? std::to_string(amount) + " hours" : dollars(amount);
        page.ok();
        break;
    }
    case OwnPage::WORD: {
        const std::vector<std::string>& words = wordsFor(page.name());
        answer = words[std::size_t(_character->pick(int(words.size())) - 1)];
        page.write(answer);
        page.ok();
        break;
    }
    }
    if (!answer.empty())
        _diary.answer(answer, before);
}

int AutomaticPlayer::chooseAmount(const OwnPage& page)
{
    const Budget& budget = page.budget();
    if (page.name() == "SetJobSalaryDialog")
        return (budget.lowest + budget.highest) / 2;
    if (isDuty(page.name()))
        return budget.start;
    // Not even a spender puts more than half of all they have into one thing.
    const int most = std::clamp(money() / 2, budget.lowest, budget.highest);
    return _character->amount(budget.lowest, page.name().starts_with("Set") ? budget.highest : most, budget.step);
}

std::string AutomaticPlayer::speaker(const EventPage& page, const EventViewData& event) const
{
    const Player& player = game().player();
    if (page.chat.direction == Constants::LEFT)
        return player.name();
    switch (event.npc()) {
    case NpcId::ID_AUNT: return "Aunty";
    case NpcId::ID_UNCLE: return "Uncle";
    case NpcId::ID_COUSIN: return "Cousin";
    case NpcId::ID_BOSS: return "Ms Koh";
    case NpcId::ID_PAPA: return "Papa";
    case NpcId::ID_MAMA: return "Mama";
    case NpcId::ID_LOAN_OFFICER: return "Mr Pillai";
    case NpcId::ID_DOCTOR: return "Dr Salmah";
    case NpcId::ID_MAILBOX: return "Letter";
    case NpcId::ID_FRIEND_MICHELLE: return "Michelle";
    case NpcId::ID_FRIEND_ZAINAL: return "Zainal";
    case NpcId::ID_PARTNER: return player.isMarried() ? player.getSpouseName() : "Partner";
    case NpcId::ID_CHILD:
        return event.kidIndex() >= 0 && event.kidIndex() < game().kids().getNumKids()
            ? game().kids().getKidAt(event.kidIndex()).name()
            : "Child";
    case NpcId::ID_RANDOM_FRIEND:
        return game().gameTimeline().currentDate().day() % 2 ? "Michelle" : "Zainal";
    default: return "Friends";
    }
}

// --- Scenes and ends

void AutomaticPlayer::playScene(const Outside::Scene& scene)
{
    for (const std::string& event : scene.events())
        playWithin(event, scene.data);
    if (const auto illness = scene.vacation ? scene.vacation->fallSick() : nullptr)
        walk(illness);
    if (scene.name == "EndAct1CutScene")
        endFirstAct();
    else if (scene.name == "DadTreatmentInfoCutScene")
        beginSecondAct();
    else if (scene.name == "PlayerVisitDoctorCutScene")
        endSecondAct();
    if (scene.whenBlack)
        scene.whenBlack();
    if (scene.whenClosed)
        scene.whenClosed();
}

void AutomaticPlayer::endFirstAct()
{
    EventViewData talk{-1, NpcId::ID_MAMA};
    for (const ChatData& line : Acts::getTalkWithMum())
        talk.addChatData(line.text, line.direction);
    walk(std::make_shared<EventViewData>(talk));
    game().nextAct();
    _diary.chapter("The second act");
    Outside::Scene treatment;
    treatment.name = "DadTreatmentInfoCutScene";
    playScene(treatment);
}

void AutomaticPlayer::beginSecondAct()
{
    playWithin(Acts::getDialysisPaymentEvent(), 0);
    Acts::beginSecondAct();
}

void AutomaticPlayer::endSecondAct()
{
    game().nextAct();
    _isToldToTheEnd = true;
    _diary.review("The end", "A life from 2014 to " + std::to_string(game().gameTimeline().currentDate().year())
            + ", and " + dollars(money()) + " in the bank.");
}

void AutomaticPlayer::endEpisode()
{
    const Story::Review review = Story::endEpisode();
    writeReview(review);
    Story::closeReview();
    if (review.isEndOfChapter) {
        _diary.chapter(game().gameTimeline().getChapterTagline());
        play(Story::closingEventOfChapter(), false, 0);
    }
    whenEpisodeEnded();
}

void AutomaticPlayer::writeReview(const Story::Review& review)
{
    if (!_diary.isKept())
        return;
    constexpr const char* NAMES[] = {"career", "health", "social", "stress"};
    const Account& account = game().account();
    const Career& career = game().career();
    std::string text = "earned " + dollars(review.income) + ", spent " + dollars(review.expense) + "\ncash "
        + dollars(account.cash()) + ", savings " + dollars(account.savings()) + ", CPF " + dollars(account.cpf()) + '\n';
    for (int id = 0; id < Attributes::COUNT; ++id) {
        const int change = review.changes[std::size_t(id)];
        text += (id ? ", " : "") + std::string{NAMES[id]} + ' '
            + std::to_string(game().attributes().getAttribute(Attributes::Id(id)))
            + (change ? (change > 0 ? " (+" : " (") + std::to_string(change) + ")" : "");
    }
    _diary.review(std::to_string(game().gameTimeline().currentDate().year()) + ", " + game().player().name() + " is "
            + std::to_string(game().player().age()) + ", "
            + (career.isWorking() ? career.jobTitle() + " at " + dollars(career.salary()) + " a month" : "not working"),
        text);
}

// --- What the player does unasked

// As many ideas as there is time for, whatever comes of them.
void AutomaticPlayer::followThoughts()
{
    Thoughts& mind = game().thoughts();
    for (; _ideas > 0 && !isOver(); --_ideas) {
        const std::vector<Thought> thoughts = mind.getThoughts();
        if (thoughts.empty() || !_character->accepts(0))
            return;
        std::vector<std::string> titles; // a look at them draws what the hobby is
        for (const Thought& thought : thoughts)
            titles.push_back(thought.title());
        const auto choice = std::size_t(_character->pick(int(thoughts.size())) - 1);
        const Thought thought = thoughts[choice];
        _diary.beginEvent(game().gameTimeline().currentDate());
        _diary.note(titles[choice]);
        mind.clickThought(thought.id(), thought.isDefault(), thought.data());
    }
}

// Once a month, and one big thing at a time.
void AutomaticPlayer::followPlans()
{
    const int month = game().gameTimeline().currentDate().month();
    if (std::exchange(_monthPlanned, month) == month || game().isTutorial())
        return;
    _diary.beginEvent(game().gameTimeline().currentDate());
    _plans.lookIntoWallet();
    _plans.trade();
    for (const std::string& card : game().lifecards().getActiveLifeCards()) {
        if (_plans.begin(card))
            return;
    }
}
