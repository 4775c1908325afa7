#include "menus/FeedbackScene.h"

#include "base/Constants.h"
#include "base/LocalRecords.h"
#include "base/Money.h"
#include "base/Text.h"
#include "life/person/Player.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "online/Fenlow.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/SoundManager.h"

struct FeedbackScene::Words {
    const char *className, *header, *body, *url;
    const char* counted; // behind the name of each counter
};

namespace {

constexpr const char* RECORD = "GlobalData";
constexpr const char* ACCEPTED = "survey_accept_count";
constexpr const char* DECLINED = "survey_reject_count";
constexpr const char* COMPLETED = "survey_complete_count";

int countOf(const std::string& counter)
{
    return clampToInt(toNumber(recall(RECORD, counter)));
}

void count(const std::string& counter)
{
    remember(RECORD, counter, std::to_string(countOf(counter) + 1));
}

}

const FeedbackScene::Words& FeedbackScene::wordsOf(Survey survey)
{
    static constexpr Words WORDS[]{
        {"FeedbackScene", MiscText::HEADER_FEEDBACK, MiscText::BODY_FEEDBACK, MiscText::URL_FEEDBACK, ""},
        {"FeedbackLocalNotificationScene", MiscText::HEADER_FEEDBACK_LOCAL_NOTIFICATION,
            MiscText::BODY_FEEDBACK_LOCAL_NOTIFICATION, MiscText::URL_FEEDBACK_LOCAL_NOTIFICATION, ""},
        {"FeedbackInsuranceScene", MiscText::HEADER_FEEDBACK_INSURANCE, MiscText::BODY_FEEDBACK_INSURANCE,
            MiscText::URL_FEEDBACK_INSURANCE, "insurance"},
    };
    return WORDS[survey];
}

bool FeedbackScene::isWanted(Survey survey)
{
    const std::string counted = wordsOf(survey).counted;
    return countOf(COMPLETED + counted) < 1 && countOf(DECLINED + counted) < 3;
}

FeedbackScene::FeedbackScene(Survey survey)
    : Scene(wordsOf(survey).className)
    , _words(wordsOf(survey))
{
    constexpr double LEFT = 25, TOP = 30, WIDTH = 290, HEIGHT = 250, MARGIN = 18, GAP = 10;
    addChild(makePicture(Textures::GAME_BACKGROUND_NIGHT));
    const auto woman = addChild(makePicture(Textures::avatarIdle(Player::GENDER_FEMALE, Player::RACE_CHINESE) + "_40"));
    woman->setScaleX(-1); // to look at the question
    woman->setPosition(Stage::WIDTH - Constants::AVATAR_POS_X, Constants::AVATAR_GROUND - woman->height());

    const auto plate = addChild(makePlate(WIDTH, HEIGHT));
    plate->setPosition(LEFT, TOP);
    const auto header = addChild(makeText(MiscText::getText(_words.header), WIDTH - 2 * MARGIN, 40, 32));
    header->setPosition(LEFT + MARGIN, TOP + MARGIN);
    const auto body = addChild(makeText(MiscText::getText(_words.body), WIDTH - 2 * MARGIN, 96, 18));
    body->setPosition(LEFT + MARGIN, header->y() + header->height() + GAP);

    const auto later = addChild(makeButton(Textures::BTN_LATER, this, &FeedbackScene::onLater));
    const auto help = addChild(makeButton(Textures::BTN_HELP_FEEDBACK, this, &FeedbackScene::onHelp));
    later->setPosition(
        LEFT + (WIDTH - later->width() - GAP - help->width()) / 2, TOP + HEIGHT - MARGIN - later->height());
    help->setPosition(later->x() + later->width() + GAP, later->y());
    if (survey == INSURANCE)
        return;
    const auto speech = addChild(makePicture(Textures::FEEDBACK_SPEECH));
    speech->setPosition(LEFT + WIDTH - speech->width() / 2, TOP - speech->height() / 2);
}

// As a page of its own; over a life, the music of the life plays on.
void FeedbackScene::init()
{
    SoundManager::playBgm(Sounds::BGM_MAIN);
}

void FeedbackScene::onHelp()
{
    const int forTesters = int(MiscText::getTexts(_words.url).size()) - 1; // the same, if there is only one
    const std::string url
        = MiscText::getIndexedText(_words.url, Constants::BUILD == Constants::BUILD_PRODUCTION ? 0 : forTesters);
    count(std::string{ACCEPTED} + _words.counted);
    openPage(url + "?c=" + std::to_string(Fenlow::getUserId()), [this](const std::string& lastUrl) {
        if (::contains(lastUrl, "survey-complete"))
            count(std::string{COMPLETED} + _words.counted);
        backSignal.dispatch();
    });
}

void FeedbackScene::onLater()
{
    count(std::string{DECLINED} + _words.counted);
    backSignal.dispatch();
}
