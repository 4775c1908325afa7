#include "events/scenes/Moments.h"

#include "events/pages/EventPopup.h"
#include "events/scenes/StoryScene.h"
#include "events/scenes/Tableau.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/story/Vacation.h"
#include "stage/Stage.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"
#include "world/SplitScreen.h"

namespace {

constexpr double MIDDLE = Stage::WIDTH / 2;

bool isYoung()
{
    return life().gameTimeline().chapterId() <= GameTimeline::CHAPTER_2;
}

// Side by side in the middle. The young are slimmer, and stand closer.
void moveTogether(DisplayObject& player, DisplayObject* visitor)
{
    const double closer = isYoung() ? 15 : 0;
    player.setX(visitor ? MIDDLE - player.width() + closer : MIDDLE - player.width() / 2);
    if (visitor)
        visitor->setX(MIDDLE - closer);
}

std::shared_ptr<Tableau> draw(const Outside::Scene& scene)
{
    const auto picture = std::make_shared<Tableau>(scene.background);
    const auto player = picture->addPlayer(scene.isAvatarSad);
    const auto visitor = picture->addVisitor(scene.npc, scene.isNpcSad);
    if (scene.isCentred)
        moveTogether(*player, visitor.get());
    else if (!scene.eventId.empty())
        picture->makeRoom();
    return picture;
}

struct Guest {
    int npc;
    double middle, height;
};
// Family and friends on both sides of the couple. Two stand behind the others, on a
// step, and four a little before the couple: every face is seen.
constexpr double STEP = 62, BEFORE = -30;
constexpr Guest GUESTS[]{{NpcId::ID_PAPA, 70, STEP}, {NpcId::ID_FRIEND_ZAINAL, 410, STEP},
    {NpcId::ID_FRIEND_MICHELLE, 110, BEFORE}, {NpcId::ID_UNCLE, 375, BEFORE}, {NpcId::ID_MAMA, 32, BEFORE},
    {NpcId::ID_AUNT, 448, BEFORE}};

void addGuest(Tableau& picture, const Guest& guest)
{
    if (!Tableau::isAlive(guest.npc))
        return;
    const auto person = picture.add(Textures::atWedding(guest.npc), 0);
    person->setPosition(guest.middle - person->width() / 2, person->y() - guest.height);
    if (guest.middle < MIDDLE)
        Tableau::turnRound(*person);
}

constexpr double HAND_IN_HAND = 100; // from one to the other

void addPlayerInTheirBest(Tableau& picture)
{
    const auto player = picture.add(Textures::atWedding(NpcId::ID_NON), 0);
    player->setX(MIDDLE - (player->width() + HAND_IN_HAND) / 2);
}

void addPartnerInTheirBest(Tableau& picture)
{
    const auto partner = picture.add(Textures::atWedding(NpcId::ID_PARTNER), 0);
    partner->setX(MIDDLE - (partner->width() - HAND_IN_HAND) / 2);
    Tableau::turnRound(*partner);
}

// The children stand between their parents, as close as they have to.
void addKids(Tableau& picture, double left, double right)
{
    constexpr double MARGIN = 10, SPACING = 100;
    const Kids& kids = life().kids();
    std::vector<std::string> pictures;
    for (int i = 0; i < kids.getNumKids(); ++i) {
        if (kids.getKidAt(i).state() != Kid::STATE_ARMY)
            pictures.push_back(Textures::npcIdle(NpcId::ID_SWIMMER, i));
    }
    if (pictures.empty())
        return;
    const double width = right - left - 2 * MARGIN;
    const double spacing = std::min(SPACING, std::floor(width / double(pictures.size())));
    std::vector<std::shared_ptr<DisplayObject>> row;
    for (const std::string& kid : pictures)
        row.push_back(picture.add(kid, double(row.size()) * spacing));
    const double rowWidth = row.back()->x() + row.back()->width();
    for (const auto& kid : row)
        kid->setX(kid->x() + left + MARGIN + (width - rowWidth) / 2);
}

std::shared_ptr<Tableau> drawBeach(const Vacation& vacation, const std::shared_ptr<Tableau>& kids)
{
    const auto picture = std::make_shared<Tableau>(BackgroundId::ID_BEACH);
    const auto player = picture->addPlayer();
    const auto companion = picture->addVisitor(vacation.companion);
    if (vacation.companion == NpcId::ID_PARTNER && vacation.isWithKids && life().player().isMarried())
        addKids(*picture->addChild(kids), player->x() + player->width(), companion->x());
    return picture;
}

// What one sees across the water, behind everybody.
void addShore(Tableau& beach, const std::string& destination)
{
    constexpr double TOP = 24; // the lower end is water
    if (!destination.empty())
        beach.addChildAt(makePicture(Textures::shoreOf(destination)), 1)->setY(TOP);
}

// Up to the last look at the picture.
void tell(StoryScene& scene, const Outside::Scene& asked, const std::shared_ptr<Tableau>& picture,
    const std::string& sound = {}, const StoryScene::Arrange& arrange = {})
{
    if (asked.mutesMusic)
        scene.silence(); // nor any place: nobody tells of a death over an office or a bar
    else
        scene.setFadeTime(0.5);
    scene.listenTo(asked.background).wait(1);
    if (!sound.empty())
        scene.then([sound] { SoundManager::playSpecial(sound); });
    scene.picture(picture);
    if (asked.eventId.empty())
        scene.wait(StoryScene::UNTIL_TAPPED);
    else
        scene.play(asked.eventId, asked.data, arrange);
}

}

void Moments::anywhere(StoryScene& scene, const Outside::Scene& asked)
{
    tell(scene, asked, draw(asked), asked.sound);
    scene.darken().uncover(asked.whenBlack);
}

void Moments::friendsAtHome(StoryScene& scene, const Outside::Scene& asked)
{
    constexpr double BESIDE_HIM = 70, BEFORE_HIM = 56; // below what is said
    const auto picture = std::make_shared<Tableau>(BackgroundId::ID_HOME);
    picture->addPlayer();
    picture->addVisitor(NpcId::ID_FRIEND_ZAINAL);
    picture->makeRoom();
    const auto michelle = picture->addVisitor(NpcId::ID_FRIEND_MICHELLE);
    michelle->setPosition(Stage::WIDTH - michelle->width() - BESIDE_HIM, michelle->y() + BEFORE_HIM);
    // Beside a question there is room for two: she is in the kitchen meanwhile.
    tell(scene, asked, picture, {}, [michelle](EventPopup& popup) {
        const Pages& pages = popup.pages();
        popup.pages().pageSignal.add(&popup, [&pages, michelle] { michelle->setVisible(!pages.question()); });
    });
    scene.darken().uncover(asked.whenBlack);
}

void Moments::wedding(StoryScene& scene, const Outside::Scene& asked)
{
    constexpr double A_FRAME = 1. / 60;
    const auto picture = std::make_shared<Tableau>(BackgroundId::ID_ROM);
    // All dress up in the dark, one after the other: each is read from the disk.
    const auto enter = [&](const std::function<void(Tableau&)>& add) {
        scene.then([picture, add] { add(*picture); }).wait(A_FRAME);
    };
    for (const Guest& guest : GUESTS) {
        if (asked.hasGuests)
            enter([&guest](Tableau& room) { addGuest(room, guest); });
    }
    enter(addPlayerInTheirBest);
    enter(addPartnerInTheirBest);
    tell(scene, asked, picture, Sounds::SFX_MARRIAGE);
    scene.darken().uncover(asked.whenBlack);
}

void Moments::birth(StoryScene& scene, const Outside::Scene& asked)
{
    constexpr double FLOOR = 308; // before the bed
    const auto family = draw(asked);
    const auto cot = family->add(Textures::newborn(), 0);
    cot->setPosition(MIDDLE - cot->width() / 2, FLOOR - cot->height());
    tell(scene, asked, family, asked.sound);
    scene.darken().uncover(asked.whenBlack);
}

void Moments::vacation(StoryScene& scene, const Outside::Scene& asked)
{
    const auto vacation = asked.vacation;
    const auto kids = std::make_shared<Tableau>(), beach = drawBeach(*vacation, kids);
    scene.then([vacation, beach] { addShore(*beach, vacation->destination); }); // read from the disk in the dark
    tell(scene, asked, beach);
    scene.play([&scene, vacation, beach, kids] {
        const auto insurer = std::make_shared<SplitScreen>();
        vacation->showInsurer = [&scene, insurer] { scene.addChild(insurer)->change(SplitScreen::ID_INSURANCE); };
        vacation->hideInsurer = [insurer] { insurer->removeFromParent(); };
        const auto illness = vacation->fallSick();
        if (illness) {
            beach->sadden();
            beach->makeRoom();
            kids->setVisible(false); // they are in the water: there is no room beside a question
        }
        return illness;
    });
    scene.darken().uncover(asked.whenBlack);
}
