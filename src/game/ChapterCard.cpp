#include "game/ChapterCard.h"

#include "events/scenes/Tableau.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

ChapterCard::ChapterCard(bool opensGame, bool isSad)
    : _opensGame(opensGame)
    , _isSad(isSad)
{
    _fadeTime = 0.5;
}

void ChapterCard::show()
{
    CutScene::show();
    start([this] { _opensGame ? begin() : darkSignal.dispatch(); }, !_opensGame);
}

void ChapterCard::begin()
{
    pause(0.5, [this] { showTitle(); });
}

void ChapterCard::showTitle()
{
    constexpr double LEFT = 130, WIDTH = 325, TITLE = 100, TAGLINE = 150, SECONDS = 3;
    const auto player = addChild(std::make_shared<Tableau>());
    player->addPlayer(_isSad);
    const GameTimeline& clock = life().gameTimeline();
    const auto title = addChild(makeText("Chapter " + std::to_string(clock.chapterId() + 1), WIDTH, 50, 48, 0xFFFFFF));
    title->setPosition(LEFT, TITLE);
    const auto tagline = addChild(makeText(clock.getChapterTagline(), WIDTH, 26, 24, 0xFFFFFF));
    tagline->setPosition(LEFT, TAGLINE);

    const auto leave = [=, this] {
        title->removeFromParent();
        tagline->removeFromParent();
        end([this] { hide(); });
    };
    fadeIn([=, this] {
        pause(SECONDS, [=, this] {
            fadeOut(leave);
            addChild(player); // stays in the light
        });
    });
}
