#include "game/EpisodeEnds.h"

#include "app/AssetLoader.h"
#include "game/GameGui.h"
#include "game/GameScene.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "world/Avatar.h"
#include "world/GameView.h"

#include <utility>

EpisodeEnds::EpisodeEnds(GameScene& game)
    : _game(game)
{
    GameTimeline& clock = life().gameTimeline();
    clock.episodeEndedSignal.add(this, [this] { _isEpisodeOver = true; });
    clock.endYearSignal.add(this, [this] { _game.view().updateFamily(); });
}

bool EpisodeEnds::update()
{
    if (!std::exchange(_isEpisodeOver, false))
        return false;
    endEpisode();
    return true;
}

void EpisodeEnds::endEpisode()
{
    const Story::Review review = Story::endEpisode();
    Story::closeReview();
    _game.gui().clearTimelineMarkers();
    if (!review.isEndOfChapter)
        return;
    // Everybody looks older in the next one.
    _game.view().unloadEpisode();
    AssetLoader::updateAssets(AssetLoader::ID_EPISODE_END, whileAlive(this, [this] { beginChapter(); }));
}

void EpisodeEnds::beginChapter()
{
    _game.view().playerAvatar().update();
    _game.view().updateFamily();
    _game.visit(Story::closingEventOfChapter());
}
