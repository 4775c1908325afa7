#include "game/Endings.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "events/dialogs/WarningDialog.h"
#include "events/scenes/StoryScene.h"
#include "events/scenes/Tableau.h"
#include "flows/reviews/LifeReviewFlow.h"
#include "game/PauseMenu.h"
#include "game/Remembrance.h"
#include "life/GameManager.h"
#include "life/clock/ChallengeData.h"
#include "life/save/SaveManager.h"
#include "life/story/Acts.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"

Signal<> Endings::toldSignal;

namespace {

using Next = CutScene::Next;

std::shared_ptr<Tableau> draw(int background, int visitor, bool isSad = true, bool isVisitorSad = true)
{
    const auto picture = std::make_shared<Tableau>(background);
    picture->addPlayer(isSad);
    picture->addVisitor(visitor, isVisitorSad);
    picture->makeRoom();
    return picture;
}

std::function<StoryScene::Talk()> conversation(const std::vector<ChatData>& lines)
{
    const auto event = std::make_shared<EventViewData>(BackgroundId::ID_NON, NpcId::ID_NON);
    for (const ChatData& line : lines)
        event->addChatData(line.text, line.direction);
    return [event] { return event; };
}

std::function<void()> playSpecial(const char* sound)
{
    return [sound] { SoundManager::playSpecial(sound); };
}

// What is closed is the scene, which is dark to its end: the menu comes out of it.
void leadTo(StoryScene& scene, Signal<>& menu)
{
    scene.closedSignal().addForever([&menu] { menu.dispatch(); });
}

// What the life came to, until the player has seen enough.
void review(StoryScene& scene, int mostYears = INT_MAX)
{
    const auto page = std::make_shared<LifeReviewFlow>(mostYears);
    page->setTouchable(false);
    scene.picture(page).step([page](const Next& next) {
        page->setTouchable(true);
        page->closedSignal().addOnce(page.get(), next);
    });
    scene.darken();
}

void offerToSave(const Next& next)
{
    const auto save = [next] { SaveManager::save(SaveManager::MANUAL_SLOT) ? next() : offerToSave(next); };
    const char* question
        = SaveManager::hasOwnSave() ? MiscText::POPUP_REPLACE_BY_TOLD_LIFE : MiscText::POPUP_SAVE_TOLD_LIFE;
    Root::yesNoPopup().setData(MiscText::getText(question), save, next);
    Root::yesNoPopup().modifyTextHeight(100);
}

void endChallenge(
    StoryScene& scene, const Outside::Scene& asked, int background, const char* sound, const std::string& words)
{
    constexpr double LEFT = 25, WIDTH = 300, BAND_TOP = 90, BAND_HEIGHT = 150, LETTERS = 30;
    const auto picture = std::make_shared<Tableau>(background);
    const auto band = picture->addChild(std::make_shared<Quad>(Stage::WIDTH, BAND_HEIGHT, 0));
    band->setAlpha(0.6);
    band->setY(BAND_TOP);
    picture->addVisitor(NpcId::ID_LOAN_OFFICER);
    picture->addChild(makeText(words, WIDTH, BAND_HEIGHT, LETTERS, 0xFFFFFF))->setPosition(LEFT, BAND_TOP);
    scene.then(playSpecial(sound)).then(&SoundManager::stopAmbient).wait(1);
    scene.picture(picture).wait(StoryScene::UNTIL_TAPPED).darken().wait(1).then(asked.whenBlack);
    leadTo(scene, PauseMenu::btnBackToMenuSignal);
}

StoryScene::Step warn(const std::string& message)
{
    return [message](const Next& next) { WarningDialog::warn(message).closedSignal().addForever(next); };
}

}

void Endings::firstAct(StoryScene& scene, const Outside::Scene& asked)
{
    std::vector<ChatData> talk = Acts::getTalkWithMum();
    const auto hospital = std::make_shared<Tableau>(BackgroundId::ID_HOSPITAL);
    hospital->addPlayer(true);
    const auto mum = hospital->addVisitor(NpcId::ID_MAMA, true);
    hospital->makeRoom();
    scene.stopMusic().listenTo(BackgroundId::ID_HOSPITAL).wait(1).picture(hospital);
    if (Acts::isDadInsured() && mum) {
        const ChatData lastLine = talk.back();
        talk.pop_back();
        scene.play(conversation(talk));
        scene.then([mum] { Tableau::turnRound(*mum); }).walk(mum, Stage::WIDTH - mum->x());
        scene.play(conversation({lastLine}));
    } else {
        scene.play(conversation(talk));
    }
    scene.darken().then(&SoundManager::stopAmbient).wait(1).then([] { life().nextAct(); });
    scene.caption(MiscText::getText(MiscText::ENDING_ACT_1), 3).wait(2);
    review(scene);
    if (life().isMigratedData()) {
        scene.step(
            [](const Next& next) { Root::confirmPopup().tell(MiscText::getText(MiscText::ENDING_NO_ACT_2), next); });
        leadTo(scene, toldSignal);
    } else {
        secondActBegins(scene, asked);
    }
}

void Endings::secondActBegins(StoryScene& scene, const Outside::Scene& asked)
{
    scene.listenTo(BackgroundId::ID_HOSPITAL).wait(1);
    scene.picture(draw(BackgroundId::ID_HOSPITAL, NpcId::ID_MAMA)).play(CommonEvents::ID_DAD_TREATMENT_INFO).darken();
    const bool isWorried = !Acts::isDadInsured();
    scene.listenTo(BackgroundId::ID_HOME).wait(1);
    scene.picture(draw(BackgroundId::ID_HOME, NpcId::ID_MAMA, isWorried, isWorried));
    scene.play(Acts::getDialysisPaymentEvent()).darken().then(Acts::beginSecondAct).uncover(asked.whenBlack);
}

void Endings::secondAct(StoryScene& scene, const Outside::Scene& asked)
{
    constexpr int MOST_YEARS = 22;
    scene.stopMusic().listenTo(BackgroundId::ID_HOSPITAL).wait(1);
    scene.picture(draw(BackgroundId::ID_HOSPITAL, NpcId::ID_DOCTOR, true, false));
    scene.play(CommonEvents::ID_PLAYER_VISIT_DOCTOR).darken().wait(1);
    scene.caption(MiscText::getText(MiscText::ENDING_EXAMINATION), 2).wait(2);
    scene.picture(draw(BackgroundId::ID_HOSPITAL, NpcId::ID_DOCTOR));
    scene.play(CommonEvents::ID_PLAYER_AFTER_EXAMINATION).darken().wait(1).then([] { life().nextAct(); });
    scene.caption(MiscText::getText(MiscText::ENDING_ACT_2), 3).wait(2);
    review(scene, MOST_YEARS);
    scene.wait(1).step(offerToSave).wait(1).then(asked.whenBlack);
    leadTo(scene, toldSignal);
}

void Endings::death(StoryScene& scene, const Outside::Scene& asked)
{
    scene.silence().then([] { SoundManager::playBgm(Sounds::BGM_FUNERAL); }).wait(1);
    scene.caption(MiscText::getText(MiscText::ENDING_DEATH), 3).wait(2);
    for (const auto& picture : {Remembrance::drawFuneral(), Remembrance::drawObituary()})
        scene.picture(picture).wait(StoryScene::UNTIL_TAPPED).darken().wait(2);
    review(scene);
    scene.wait(2)
        .caption(MiscText::getText(MiscText::ENDING_DEATH_LAST), StoryScene::UNTIL_TAPPED)
        .wait(1)
        .then(asked.whenBlack);
    leadTo(scene, PauseMenu::btnBackToMenuSignal);
}

void Endings::bankrupt(StoryScene& scene, const Outside::Scene& asked)
{
    const int family = Tableau::isAlive(NpcId::ID_PAPA) ? NpcId::ID_PAPA
        : Tableau::isAlive(NpcId::ID_MAMA)              ? NpcId::ID_MAMA
                                                        : NpcId::ID_AUNT;
    scene.silence().wait(1);
    scene.picture(draw(BackgroundId::ID_HOME, family));
    scene.play(conversation({{Texts::getChat("overspend1"), Constants::LEFT},
        {Texts::getChat("overspend2"), Constants::RIGHT}, {Texts::getChat("overspend3"), Constants::RIGHT}}));
    scene.step(warn(MiscText::getText(MiscText::ENDING_BANKRUPT)));
    scene.step(warn(MiscText::getText(MiscText::ENDING_BANKRUPT_REVIEW)));
    scene.darken().wait(2);
    review(scene);
    scene.wait(2)
        .then(playSpecial(Sounds::SFX_BANKRUPT))
        .caption(MiscText::getText(MiscText::ENDING_BANKRUPT_LAST), StoryScene::UNTIL_TAPPED);
    scene.wait(1).then(asked.whenBlack);
    leadTo(scene, PauseMenu::btnBackToMenuSignal);
}

void Endings::challengeWon(StoryScene& scene, const Outside::Scene& asked)
{
    life().challenges().completeChallenge();
    endChallenge(
        scene, asked, BackgroundId::ID_MARINA, Sounds::SFX_PARTY, MiscText::getText(MiscText::ENDING_CHALLENGE_WON));
}

void Endings::challengeLost(StoryScene& scene, const Outside::Scene& asked)
{
    endChallenge(
        scene, asked, BackgroundId::ID_NON, Sounds::SFX_BANKRUPT, MiscText::getText(MiscText::ENDING_CHALLENGE_LOST));
}
