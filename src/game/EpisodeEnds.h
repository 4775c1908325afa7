#pragma once
#include "base/Signal.h"

#include <memory>

class GameScene;
class ReviewFlow;

// Where an episode, a chapter or an act is over: what it brought is shown, and
// the next one begins.
class EpisodeEnds : public Listener {
public:
    explicit EpisodeEnds(GameScene& game);

    // In the frame in which the clock has rung: a life that is saved before its review
    // would never come to the next episode.
    void update();

private:
    void endEpisode();
    void hideReview();
    void loadChapter();
    void beginChapter();
    void endAct();
    static void play(const char* ending);

    GameScene& _game;
    std::shared_ptr<ReviewFlow> _review;
    bool _isEpisodeOver = false, _isActOver = false;
};
