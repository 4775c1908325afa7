#pragma once
#include "base/Signal.h"

#include <memory>

class ChapterCard;
class GameScene;
class ReviewFlow;

// Where an episode, a chapter or an act is over: what it brought is shown, and
// the next one begins.
class EpisodeEnds : public Listener {
public:
    explicit EpisodeEnds(GameScene& game);

    // Between two visits: the event that ended the episode has had its say.
    bool update(); // true when something was over: the clock waits for the next frame
    // Until then no life may be saved: it would never come to the next episode.
    bool isDue() const { return _isEpisodeOver || _isActOver; }

private:
    void endEpisode();
    void hideReview();
    void endChapter();
    void loadChapter(ChapterCard& card);
    void endAct();
    static void play(const char* ending, const std::function<void()>& whenBlack = {});
    void setSad(bool isSad);

    GameScene& _game;
    std::shared_ptr<ReviewFlow> _review;
    bool _isEpisodeOver = false, _isActOver = false;
};
