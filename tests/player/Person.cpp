#include "tests/player/Person.h"

#include "base/Random.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/NetWorth.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/Acts.h"
#include "life/story/CommonEvents.h"
#include "life/story/MiscEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Pages.h"
#include "life/story/Vacation.h"
#include "tests/player/Purse.h"

#include <algorithm>
#include <utility>

namespace {

// "career 50, health 62 (+2), ..."
std::string meters(const Story::Review& review)
{
    constexpr const char* NAMES[] = {"career", "health", "social", "stress"};
    std::string text;
    for (int id = 0; id < Attributes::COUNT; ++id) {
        const int change = review.changes[std::size_t(id)];
        text += (id ? ", " : "") + std::string{NAMES[id]} + ' '
            + std::to_string(life().attributes().getAttribute(Attributes::Id(id)))
            + (change ? (change > 0 ? " (+" : " (") + std::to_string(change) + ")" : "");
    }
    return text;
}

}

Person::Person(const std::string& character, std::uint64_t seed, std::ostream* diary)
    : _seed(seed)
    , _character(Character::create(character, seed))
    , _diary(diary)
    , _sceneBefore(Outside::instance().playScene)
    , _flows(*_character, _diary, [this](const std::string& id, int data) { playWithin(id, data); })
    , _plans(*_character, _diary, [this](const std::string& id) { playWithin(id, 0); })
{
    GameTimeline& calendar = life().gameTimeline();
    calendar.episodeEndedSignal.add(this, [this] { _isEpisodeOver = true; });
    calendar.endGameSignal.add(this, [this] { _isActOver = true; });
    life().account().bankruptSignal.add(this, [this] { _isBankrupt = true; });
    Outside::instance().playScene = [this](const Outside::Scene& scene) { _scenes.push_back(scene); };
}

Person::~Person()
{
    Outside::instance().playScene = _sceneBefore;
}

void Person::beginLife(int gender, int race)
{
    Random::seedAll(_seed);
    startGame({gender, race, int(_seed % 12), 1 + int(_seed % 28)});
}

void Person::liveADay()
{
    passADay();
    watchScenes();
    if (std::exchange(_isActOver, false))
        endAct();
    if (std::exchange(_isEpisodeOver, false) && !isOver())
        endEpisode();
    const auto& schedule = life().gameTimeline().schedule();
    const bool isQuiet = schedule.empty() || schedule.front().date() > today();
    if (isQuiet && !isOver()) {
        followThoughts();
        followPlans();
    }
    if (isOver())
        writeEnd();
}

bool Person::isOver() const
{
    constexpr int ACTS = 2;
    return _isBankrupt || _isStuck || life().actId() > ACTS;
}

void Person::live(int years)
{
    const Date end = today().plusYears(years);
    while (!isOver() && today() < end)
        liveADay();
}

void Person::getStuck(const std::string& where)
{
    _isStuck = true;
    addFault("stuck: " + where);
}

// --- Events

void Person::beginPage()
{
    const int chapter = life().gameTimeline().chapterId();
    if (std::exchange(_chapter, chapter) != chapter)
        _diary.chapter(life().gameTimeline().getChapterTagline());
    const int act = life().actId();
    if (std::exchange(_act, act) != act)
        _diary.chapter("The second act");
    _diary.beginEvent(today());
    _messenger = NpcId::ID_NON;
    _company = "Friends";
}

void Person::eventEnded(const std::string& eventId, bool isRandom)
{
    if (isRandom || eventId == CommonEvents::ID_THOUGHT_BUBBLE_INFO)
        _ideas = life().thoughts().turnsLeft();
    whenEventEnded(eventId);
}

Answers Person::newAnswers(Answers::Hand hand)
{
    return {*_character, _diary, _isOwnIdea, std::move(hand)};
}

void Person::walk(const std::shared_ptr<const EventViewData>& event)
{
    constexpr int PATIENCE = 200;
    Answers answers = newAnswers();
    Pages pages{event, host()};
    pages.start();
    watchScenes();
    for (int turns = 0; !pages.isOver() && !isOver(); ++turns) {
        if (turns == PATIENCE) {
            addFault("no end: " + today().text());
            break;
        }
        answer(pages, answers);
        watchScenes();
    }
}

void Person::playWithin(const std::string& eventId, int data)
{
    if (const std::shared_ptr<const EventViewData> event = life().chapter().getEventViewData(eventId, data))
        walk(event);
    whenEventEnded(eventId);
}

PageHost Person::host()
{
    PageHost host;
    host.share = [](const auto&, const auto& whenShared) { whenShared(); };
    host.warn = [this](const std::string& message) { _diary.note(message); };
    host.request = [this](const std::string& request) { this->request(request); };
    host.choosePayment = [warn = host.warn](const std::shared_ptr<Payment>& payment) {
        for (const auto pay : {&Payment::payByCash, &Payment::payByCard}) {
            const std::string reason = ((*payment).*pay)();
            if (reason.empty())
                return;
            warn(reason);
        }
    };
    return host;
}

void Person::request(const std::string& request)
{
    if (request == MiscEvents::EDIT_EXPENSES)
        _plans.tightenBelt();
}

void Person::answer(Pages& pages, Answers& answers)
{
    const EventPage& page = pages.page();
    if (page.type == EventViewData::TYPE_CHAT) {
        if (_diary.isKept())
            _diary.say(speaker(page, pages.event()), page.chat.text);
        pages.next();
        return;
    }
    if (page.type == EventViewData::TYPE_FLOW) {
        if (!_flows.hold(page.className, page.data))
            addFault("nobody to answer: " + page.className);
        pages.next();
        return;
    }
    if (!answers.give(pages)) {
        addFault("no way out: " + today().text() + ", page " + std::to_string(pages.currentPage()));
        pages.next();
    }
}

std::string Person::speaker(const EventPage& page, const EventViewData& event) const
{
    const Player& player = life().player();
    if (page.chat.direction == Constants::LEFT)
        return player.name();
    switch (_messenger != NpcId::ID_NON ? _messenger : event.npc()) {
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
    case NpcId::ID_SWIMMER:
        return event.kidIndex() >= 0 && event.kidIndex() < life().kids().getNumKids()
            ? life().kids().getKidAt(event.kidIndex()).name()
            : "Child";
    case NpcId::ID_RANDOM_FRIEND: return (today().dayNumber() + int(_seed)) % 2 ? "Michelle" : "Zainal";
    default: return _company;
    }
}

// --- Scenes and ends

void Person::watchScenes()
{
    while (!_scenes.empty() && !isOver()) {
        const Outside::Scene scene = std::move(_scenes.front());
        _scenes.pop_front();
        play(scene);
    }
}

void Person::play(const Outside::Scene& scene)
{
    meet(scene);
    for (const std::string& event : scene.events())
        playWithin(event, scene.data);
    if (const auto illness = scene.vacation ? scene.vacation->fallSick() : nullptr)
        walk(illness);
    if (scene.name == "EndAct1CutScene")
        endFirstAct();
    else if (scene.name == "DadTreatmentInfoCutScene")
        beginSecondAct();
    else if (scene.name == "PlayerVisitDoctorCutScene")
        life().nextAct();
    if (scene.whenBlack)
        scene.whenBlack();
    if (scene.whenClosed)
        scene.whenClosed();
}

void Person::meet(const Outside::Scene& scene)
{
    static const std::map<std::string, std::string> COMPANY{{"EndAct1CutScene", "Mama"},
        {"DadTreatmentInfoCutScene", "Mama"}, {"PlayerVisitDoctorCutScene", "Dr Salmah"},
        {"VacationCutScene", "Mr Pillai"}};
    _messenger = scene.vacation ? NpcId::ID_NON : scene.npc;
    const auto company = COMPANY.find(scene.name);
    _company = company == COMPANY.end() ? "Friends" : company->second;
}

void Person::endFirstAct()
{
    EventViewData talk{-1, -1};
    for (const ChatData& line : Acts::getTalkWithMum())
        talk.addChatData(line.text, line.direction);
    walk(std::make_shared<EventViewData>(talk));
    life().nextAct();
    Outside::Scene treatment;
    treatment.name = "DadTreatmentInfoCutScene";
    play(treatment);
}

void Person::beginSecondAct()
{
    playWithin(Acts::getDialysisPaymentEvent(), 0);
    Acts::beginSecondAct();
}

void Person::writeEnd()
{
    if (_isBankrupt)
        _diary.review("Bankrupt", "The money is gone, and the life ends here.");
    else
        _diary.review("The end",
            "A life from 2014 to " + std::to_string(today().year()) + ": " + dollars(money()) + " in the bank, "
                + dollars(NetWorth::getNetWorth()) + " in all.");
}

void Person::endEpisode()
{
    writeReview();
    closeEpisode();
    whenEpisodeEnded();
}

void Person::writeReview()
{
    if (!_diary.isKept())
        return;
    const Story::Review review = Story::review();
    const Account& account = life().account();
    const Career& career = life().career();
    const std::string work
        = career.isWorking() ? career.jobTitle() + " at " + dollars(career.salary()) + " a month" : "not working";
    _diary.review(std::to_string(today().year()) + ", " + life().player().name() + " is "
            + std::to_string(life().player().age()) + ", " + work,
        "earned " + dollars(review.income) + ", spent " + dollars(review.expense) + "\ncash " + dollars(account.cash())
            + ", savings " + dollars(account.savings()) + ", CPF " + dollars(account.cpf()) + '\n' + meters(review));
}

// --- What the player does unasked

// As many ideas as there is time for, whatever comes of them. Nobody has any in
// bed, or over work.
void Person::followThoughts()
{
    if (life().player().state() != Player::STATE_NORMAL)
        return;
    Thoughts& mind = life().thoughts();
    for (; _ideas > 0 && !isOver(); --_ideas) {
        const std::vector<Thought> thoughts = mind.getThoughts();
        const std::optional<std::size_t> ambition = findAmbition(thoughts);
        if (thoughts.empty() || (!ambition && !_character->accepts(0)))
            return;
        const std::size_t choice = ambition ? *ambition : std::size_t(_character->pick(int(thoughts.size())) - 1);
        beginPage();
        _isOwnIdea = true;
        think(choice);
        _isOwnIdea = false;
        whenEventEnded(thoughts[choice].id());
    }
}

// Some run until they are fit enough to give a kidney, some learn until no boss
// would let them go; after that it is whatever comes to mind.
std::optional<std::size_t> Person::findAmbition(const std::vector<Thought>& thoughts) const
{
    struct Ambition {
        const char* thought;
        Attributes::Id attribute;
    };
    constexpr Ambition AMBITIONS[]{
        {CommonEvents::ID_EXERCISE, Attributes::HEALTH}, {CommonEvents::ID_UPGRADE_SKILLS, Attributes::CAREER}};
    constexpr int ENOUGH = 80;
    if (const std::size_t kind = _seed % 3; kind < std::size(AMBITIONS)) {
        const Ambition& ambition = AMBITIONS[kind];
        const auto wish = std::find_if(
            thoughts.begin(), thoughts.end(), [&](const Thought& thought) { return thought.id() == ambition.thought; });
        if (wish != thoughts.end() && life().attributes().getAttribute(ambition.attribute) < ENOUGH)
            return std::size_t(wish - thoughts.begin());
    }
    return std::nullopt;
}

// Once a month, and one big thing at a time.
void Person::followPlans()
{
    const int month = today().month();
    if (std::exchange(_monthPlanned, month) == month || life().isTutorial())
        return;
    beginPage();
    _plans.lookIntoWallet();
    _plans.trade();
    if (_plans.applyForBestCard())
        return; // wallet and life cards are shut once somebody is on the way
    for (const std::string& card : life().lifecards().getActiveLifeCards()) {
        if (_plans.begin(card))
            return;
    }
}
