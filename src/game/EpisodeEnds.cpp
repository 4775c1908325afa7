#include "game/EpisodeEnds.h"

#include "app/AssetLoader.h"
#include "flows/reviews/ReviewFlow.h"
#include "game/ChapterCard.h"
#include "game/GameGui.h"
#include "game/GameScene.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/ChallengeData.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/save/SaveManager.h"
#include "life/story/Acts.h"
#include "world/Avatar.h"
#include "world/GameView.h"

#include <utility>

EpisodeEnds::EpisodeEnds(GameScene& game)
    : _game(game)
{
    GameTimeline& clock = life().gameTimeline();
    clock.episodeEndedSignal.add(this, [this] { _isEpisodeOver = true; });
    clock.endGameSignal.add(this, [this] { _isActOver = true; });
    life().account().bankruptSignal.add(this, [this] {
        SaveManager::returnToLastEpisode();
        setSad(true);
        play("OverspendCutScene");
    });
    clock.endYearSignal.add(this, [this] { _game.view().updateFamily(); });
}

bool EpisodeEnds::update()
{
    if (std::exchange(_isActOver, false))
        endAct();
    else if (std::exchange(_isEpisodeOver, false))
        endEpisode();
    else
        return false;
    return true;
}

void EpisodeEnds::play(const char* ending, const std::function<void()>& whenBlack)
{
    Outside::Scene scene;
    scene.name = ending;
    scene.whenBlack = whenBlack;
    Outside::instance().playScene(scene);
}

// The player on the street, which is seen before an ending and after it.
void EpisodeEnds::setSad(bool isSad)
{
    _game.view().playerAvatar().setSad(isSad);
}

void EpisodeEnds::endAct()
{
    if (life().mode() == GameManager::MODE_SIMULATOR) {
        setSad(true); // somebody has called from the hospital
        play("EndAct1CutScene", whileAlive(this, [this] { setSad(!Acts::isDadInsured()); }));
    } else {
        const bool isWon = life().challenges().checkEGC();
        setSad(!isWon);
        play(isWon ? "ChallengeSuccessCutScene" : "ChallengeFailCutScene");
    }
}

void EpisodeEnds::endEpisode()
{
    const Story::Review review = Story::endEpisode();
    _review = std::make_shared<ReviewFlow>(review);
    _review->closedSignal().addOnce(this, review.isEndOfChapter ? &EpisodeEnds::endChapter : &EpisodeEnds::hideReview);
    _review->show();
}

void EpisodeEnds::hideReview()
{
    _game.gui().clearTimelineMarkers();
    if (const auto review = std::exchange(_review, nullptr))
        review->hide();
}

void EpisodeEnds::endChapter()
{
    const auto card = std::make_shared<ChapterCard>(false, _game.view().playerAvatar().isSad());
    card->darkSignal.add(this, [this, card = card.get()] { loadChapter(*card); });
    card->closedSignal().addOnce(this, [this] { _game.visit(Story::closingEventOfChapter()); });
    card->show();
}

// The dark hides how everybody changes.
void EpisodeEnds::loadChapter(ChapterCard& card)
{
    hideReview();
    _game.view().unloadEpisode();
    AssetLoader::updateAssets(AssetLoader::ID_EPISODE_END, whileAlive(&card, [this, &card] {
        _game.beginChapter();
        card.begin();
    }));
}
