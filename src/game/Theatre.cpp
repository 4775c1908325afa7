#include "game/Theatre.h"

#include "base/Log.h"
#include "events/dialogs/WarningDialog.h"
#include "events/scenes/Farewells.h"
#include "events/scenes/Moments.h"
#include "events/scenes/StoryScene.h"
#include "game/Endings.h"
#include "velos/PopupManager.h"

namespace {

constexpr const char* BANKRUPT = "OverspendCutScene";

using Storyboard = void (*)(StoryScene& scene, const Outside::Scene& asked);

const std::map<std::string, Storyboard>& storyboards()
{
    static const std::map<std::string, Storyboard> STORYBOARDS{
        {"", Moments::anywhere},
        {"FriendsVisitingHomeCutScene", Moments::friendsAtHome},
        {"WeddingCutScene", Moments::wedding},
        {"BirthCutScene", Moments::birth},
        {"VacationCutScene", Moments::vacation},
        {"KidneyTransplantCutScene", Farewells::kidney},
        {"DadPassAwayCutScene", Farewells::dad},
        {"MumPassAwayCutScene", Farewells::mum},
        {"EndAct1CutScene", Endings::firstAct},
        {"DadTreatmentInfoCutScene", Endings::secondActBegins},
        {"PlayerVisitDoctorCutScene", Endings::secondAct},
        {"DeathCutScene", Endings::death},
        {BANKRUPT, Endings::bankrupt},
        {"ChallengeSuccessCutScene", Endings::challengeWon},
        {"ChallengeFailCutScene", Endings::challengeLost},
    };
    return STORYBOARDS;
}

}

Theatre::Theatre()
    : _unseen(Outside::instance().playScene)
{
    Outside::instance().playScene = [this](const Outside::Scene& scene) { play(scene); };
}

Theatre::~Theatre()
{
    Outside::instance().playScene = _unseen;
}

void Theatre::play(const Outside::Scene& asked)
{
    // What its price has led to is read first: "You have used your savings." The
    // bankrupt have other worries.
    const auto warning = std::dynamic_pointer_cast<WarningDialog>(PopupManager::instance().top());
    if (warning && asked.name != BANKRUPT) {
        warning->closedSignal().addOnce(this, [this, asked] { play(asked); });
        return;
    }
    const auto storyboard = storyboards().find(asked.name);
    if (storyboard == storyboards().end()) {
        logWarning("Scene: there is no \"" + asked.name + "\"");
        _unseen(asked);
        return;
    }
    if (_isGameOver) {
        _unseen(asked);
        return;
    }
    _isGameOver = asked.name == BANKRUPT;
    Outside::Scene told = asked;
    told.whenBlack = whileAlive(this, [this, whenBlack = asked.whenBlack] {
        _isDark = true;
        if (whenBlack)
            whenBlack();
        _isDark = false;
    });
    const auto scene = std::make_shared<StoryScene>();
    storyboard->second(*scene, told);
    if (_isDark)
        scene->beginInTheDark();
    if (asked.whenClosed)
        scene->closedSignal().addForever(asked.whenClosed);
    scene->show();
}
