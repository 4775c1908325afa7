#include "tests/player/AutomaticPlayer.h"

#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/CommonEvents.h"

#include <utility>

AutomaticPlayer::AutomaticPlayer(const std::string& character, std::uint64_t seed, std::ostream* diary)
    : Person(character, seed, diary)
{
    life().gameTimeline().newEventSignal.add(this, [this](const std::string& id, bool isRandom, int data) {
        _next = {id, isRandom, data};
    });
    life().thoughts().clickedThoughtSignal.add(this,
        [this](const std::string& id, bool isDefault, int data) { visit(_story.beginThought(id, isDefault, data)); });
    _story.warningSignal.add(this, [this](const std::string& warning, bool) { this->diary().note(warning); });
}

void AutomaticPlayer::startGame(const Birth& birth)
{
    life().setMode(GameManager::MODE_SIMULATOR);
    life().setIsTutorial(true);
    life().reset();
    Player& player = life().player();
    player.setRace(birth.race);
    player.setGender(birth.gender);
    player.setName(player.getDefaultName());
    player.setBirthday({life().GAME_START_YEAR() - player.age(), birth.month, birth.day});
    life().init();
    play(Story::openingEvent());
}

void AutomaticPlayer::passADay()
{
    life().advanceDay(1 / life().gameTimeline().daysPerSecond());
    if (const auto event = std::exchange(_next, {}))
        play(event->id, event->isRandom, event->data);
}

void AutomaticPlayer::think(std::size_t choice)
{
    const std::vector<Thought> thoughts = life().thoughts().getThoughts();
    std::vector<std::string> titles; // a look at them draws what the hobby is
    for (const Thought& thought : thoughts)
        titles.push_back(thought.title());
    diary().note(titles[choice]);
    const Thought& thought = thoughts[choice];
    life().thoughts().clickThought(thought.id(), thought.isDefault(), thought.data());
}

void AutomaticPlayer::closeEpisode()
{
    const Story::Review review = Story::endEpisode();
    Story::closeReview();
    if (review.isEndOfChapter)
        play(Story::closingEventOfChapter());
}

void AutomaticPlayer::endAct()
{
    Outside::Scene hospital;
    hospital.name = "EndAct1CutScene";
    Outside::instance().playScene(hospital);
    watchScenes();
}

void AutomaticPlayer::play(const std::string& eventId, bool isRandom, int data)
{
    visit(_story.beginEvent(eventId, isRandom, data));
    eventEnded(eventId, isRandom);
    if (eventId == CommonEvents::ID_THOUGHT_BUBBLE_INFO)
        play(CommonEvents::ID_THOUGHTS_TUTORIAL);
}

void AutomaticPlayer::visit(const std::shared_ptr<const EventViewData>& event)
{
    if (!event)
        return;
    beginPage();
    walk(event);
    if (isOver())
        return;
    _story.endEvent();
    _story.visitorLeft();
}
