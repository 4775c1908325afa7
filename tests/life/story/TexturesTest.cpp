#include "life/story/Textures.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "tests/life/Life.h"

// Who looks how: sex, race, chapter, and what the game then asks for.
struct Look {
    const char* name;
    int gender, race, chapter;
    std::string (*ask)();
    const char* picture;
};
class Looks : public Life, public testing::WithParamInterface<Look> {};

TEST_P(Looks, followsThePlayerAndTheChapter)
{
    life.player().setGender(GetParam().gender);
    life.player().setRace(GetParam().race);
    life.gameTimeline().setChapterId(GetParam().chapter);
    EXPECT_EQ(GetParam().ask(), GetParam().picture);
}

constexpr int MALE = Player::GENDER_MALE, FEMALE = Player::GENDER_FEMALE;
INSTANTIATE_TEST_SUITE_P(Textures, Looks, testing::Values(
    Look{"player", FEMALE, Player::RACE_MALAY, 0, [] { return Textures::avatarIdle(); }, "avatar_female_malay"},
    Look{"partner", MALE, Player::RACE_INDIAN, 0, [] { return Textures::npcSad(NpcId::ID_PARTNER); }, "avatar_female_indian_sad"},
    Look{"cousinAgesInChapter3", MALE, Player::RACE_CHINESE, 2, [] { return Textures::npcIdle(NpcId::ID_COUSIN); }, "cousin_40"},
    Look{"fatherIsAGenerationOlder", MALE, Player::RACE_EURASIAN, 4, [] { return Textures::npcIdle(NpcId::ID_PAPA); }, "dad_eurasian_60"},
    Look{"fatherNeverLooksSad", MALE, Player::RACE_EURASIAN, 1, [] { return Textures::npcSad(NpcId::ID_PAPA); }, "dad_eurasian_40"},
    Look{"motherMourns", MALE, Player::RACE_INDIAN, 1, [] { return Textures::npcSad(NpcId::ID_MAMA); }, "mum_indian_40_sad"},
    Look{"thumbnail", FEMALE, Player::RACE_EURASIAN, 4, [] { return Textures::thumbnailSelf(); }, "thumbnail_female_40_eurasian"},
    Look{"walk", FEMALE, Player::RACE_MALAY, 2, [] { return Textures::getWalkTexturesFolder(); }, "girl_walk_40_malay"},
    Look{"toddler", MALE, Player::RACE_CHINESE, 0, [] { return Textures::getKidTextureName(FEMALE, 4); }, "girl1_chinese"},
    Look{"firstSchoolYear", MALE, Player::RACE_CHINESE, 0, [] { return Textures::getKidTextureName(MALE, 5); }, "boy2_chinese"},
    Look{"grownUp", MALE, Player::RACE_MALAY, 0, [] { return Textures::getKidTextureName(MALE, 20); }, "boy5_malay"},
    Look{"nobody", MALE, Player::RACE_MALAY, 0, [] { return Textures::npcIdle(NpcId::ID_RANDOM_FRIEND); }, ""}),
    [](const auto& info) { return info.param.name; });
