#include "events/scenes/Farewells.h"

#include "events/pages/EventPopup.h"
#include "events/scenes/StoryScene.h"
#include "events/scenes/Tableau.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "stage/Stage.h"

namespace {

// --- The kidney

std::shared_ptr<Image> addParent(Tableau& picture, int parent, double fromRight)
{
    const auto person = picture.add(Textures::npcIdle(parent), 0);
    person->setX(Stage::WIDTH - fromRight - person->width());
    return person;
}

std::shared_ptr<Tableau> drawLeavingHome()
{
    constexpr double BESIDE_HIM = 72, BEFORE_HIM = 62; // below what is said
    const auto picture = std::make_shared<Tableau>(BackgroundId::ID_HOME);
    picture->addPlayer();
    picture->makeRoom();
    addParent(*picture, NpcId::ID_PAPA, 0);
    const auto mum = addParent(*picture, NpcId::ID_MAMA, BESIDE_HIM);
    mum->setY(mum->y() + BEFORE_HIM);
    return picture;
}

std::shared_ptr<Tableau> drawArrival()
{
    constexpr double APART = 120; // nobody hides a face
    const auto picture = std::make_shared<Tableau>(BackgroundId::ID_HOSPITAL);
    const auto player = picture->addPlayer();
    const auto dad = addParent(*picture, NpcId::ID_PAPA, APART);
    addParent(*picture, NpcId::ID_MAMA, 0);
    Tableau::turnRound(*player);
    player->setX(dad->x() - APART);
    return picture;
}

std::shared_ptr<Tableau> drawHospital(bool isOver)
{
    const auto picture = std::make_shared<Tableau>(BackgroundId::ID_HOSPITAL);
    if (!isOver) {
        picture->addVisitor(NpcId::ID_MAMA, true);
        return picture;
    }
    picture->addPlayer();
    picture->addVisitor(NpcId::ID_MAMA);
    picture->makeRoom();
    return picture;
}

// To the other side of the corridor and back, while nobody says anything.
void pace(StoryScene& scene)
{
    constexpr double ASIDE = 30, MIDDLE = Stage::WIDTH / 2, SLOWLY = 0.25, HALT = 0.5;
    const auto corridor = std::make_shared<Tableau>(BackgroundId::ID_HOSPITAL);
    const auto mum = corridor->add(Textures::npcSad(NpcId::ID_MAMA), MIDDLE + ASIDE);
    const double way = mum->width() + 2 * ASIDE;
    scene.wait(1).picture(corridor);
    scene.walk(mum, -way, SLOWLY).wait(HALT).then([mum] { Tableau::turnRound(*mum); });
    scene.walk(mum, way, SLOWLY).wait(HALT).darken();
}

// --- Mourning

// In the dark, with whoever is closest now. There is no floor: they stand so low that
// no face is hidden by what somebody says.
std::shared_ptr<Tableau> drawMourners(int closest, double overlap)
{
    constexpr double LOWER = 50;
    const auto picture = std::make_shared<Tableau>();
    picture->setY(LOWER);
    const auto player = picture->addPlayer(true);
    if (const auto companion = picture->addVisitor(closest, true)) {
        Tableau::turnRound(*companion);
        companion->setX(player->x() + player->width() - overlap);
        picture->addChild(player); // in front
    }
    return picture;
}

struct Visit {
    int first, second; // the first stands further in
    double overlap;
    const char* eventId;
    int pagesOfFirst = 0; // that are said from further in
};

// Two come from the right, say what they have to say, and go again.
void receive(StoryScene& scene, Tableau& picture, const Visit& visit)
{
    constexpr double FURTHER_IN = 80;
    const auto visitors = picture.addChild(std::make_shared<Tableau>());
    const auto second = visitors->addVisitor(visit.second, true);
    const auto first = visitors->addVisitor(visit.first, true);
    first->setX(second->x() + visit.overlap - first->width());
    const double way = Stage::WIDTH - first->x();
    visitors->setX(way);
    scene.walk(visitors, -way);
    scene.play(visit.eventId, 0, [pagesOfFirst = visit.pagesOfFirst](EventPopup& popup) {
        popup.pages().pageSignal.add(&popup,
            [&popup, pagesOfFirst] { popup.setX(popup.pages().currentPage() < pagesOfFirst ? -FURTHER_IN : 0); });
    });
    scene.then([first, second] {
        Tableau::turnRound(*first);
        Tableau::turnRound(*second);
    });
    scene.walk(visitors, way);
}

void mourn(StoryScene& scene, const Outside::Scene& asked, const std::shared_ptr<Tableau>& mourners,
    const char* withFamily, const char* withFriends)
{
    scene.silence().wait(1).picture(mourners);
    receive(scene, *mourners, {NpcId::ID_AUNT, NpcId::ID_COUSIN, 40, withFamily, 2});
    receive(scene, *mourners, {NpcId::ID_FRIEND_MICHELLE, NpcId::ID_FRIEND_ZAINAL, 30, withFriends});
    scene.darken().uncover(asked.whenBlack);
}

}

void Farewells::kidney(StoryScene& scene, const Outside::Scene& asked)
{
    constexpr double A_LOOK = 2;
    scene.wait(1).picture(drawLeavingHome());
    scene.play(CommonEvents::ID_KIDNEY_TRANSPLANT_HOME).darken();
    scene.listenTo(BackgroundId::ID_HOSPITAL).wait(1);
    scene.picture(drawArrival()).wait(A_LOOK).darken();
    scene.wait(1).picture(drawHospital(false)).wait(A_LOOK).darken();
    pace(scene);
    scene.wait(1).picture(drawHospital(true)).play(CommonEvents::ID_KIDNEY_TRANSPLANT_HOSPITAL).darken();
    scene.uncover(asked.whenBlack);
}

void Farewells::dad(StoryScene& scene, const Outside::Scene& asked)
{
    mourn(scene, asked, drawMourners(NpcId::ID_MAMA, 20), CommonEvents::ID_DAD_PASS_AWAY_FAMILY,
        CommonEvents::ID_DAD_PASS_AWAY_FRIENDS);
}

void Farewells::mum(StoryScene& scene, const Outside::Scene& asked)
{
    const int closest = life().player().isMarried() ? NpcId::ID_PARTNER : NpcId::ID_NON;
    mourn(scene, asked, drawMourners(closest, 30), CommonEvents::ID_MUM_PASS_AWAY_FAMILY,
        CommonEvents::ID_MUM_PASS_AWAY_FRIENDS);
}
