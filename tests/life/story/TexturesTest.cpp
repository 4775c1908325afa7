#include "life/story/Textures.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "tests/life/Life.h"

#include <map>
#include <set>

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
constexpr int CHINESE = Player::RACE_CHINESE, EURASIAN = Player::RACE_EURASIAN;
constexpr int MALAY = Player::RACE_MALAY, INDIAN = Player::RACE_INDIAN;

std::string self()
{
    return Textures::avatarIdle();
}

template <int NPC>
std::string idle()
{
    return Textures::npcIdle(NPC);
}

template <int NPC>
std::string sad()
{
    return Textures::npcSad(NPC);
}

template <int NPC>
std::string atWedding()
{
    return Textures::atWedding(NPC);
}

template <int GENDER, int AGE>
std::string kid()
{
    return Textures::getKidTextureName(GENDER, AGE);
}

const Look LOOKS[] = {
    {"player", FEMALE, MALAY, 0, self, "avatar_female_malay"},
    {"partner", MALE, INDIAN, 0, sad<NpcId::ID_PARTNER>, "avatar_female_indian_sad"},
    {"cousinAgesInChapter3", MALE, CHINESE, 2, idle<NpcId::ID_COUSIN>, "cousin_40"},
    {"fatherIsAGenerationOlder", MALE, EURASIAN, 4, idle<NpcId::ID_PAPA>, "dad_eurasian_60"},
    {"uncleNeverLooksSad", MALE, EURASIAN, 1, sad<NpcId::ID_UNCLE>, "uncle"},
    {"motherMourns", MALE, INDIAN, 1, sad<NpcId::ID_MAMA>, "mum_indian_40_sad"},
    {"bride", FEMALE, MALAY, 0, atWedding<NpcId::ID_NON>, "avatar_female_malay_20_wedding"},
    {"groom", FEMALE, INDIAN, 3, atWedding<NpcId::ID_PARTNER>, "avatar_male_indian_40_wedding"},
    {"friendBringsFlowers", MALE, CHINESE, 2, atWedding<NpcId::ID_FRIEND_MICHELLE>, "michelle_40_wedding"},
    {"motherComesAsSheIs", MALE, CHINESE, 1, atWedding<NpcId::ID_MAMA>, "mum_chinese_40"},
    {"thumbnail", FEMALE, EURASIAN, 4, Textures::thumbnailSelf, "thumbnail_female_40_eurasian"},
    {"walk", FEMALE, MALAY, 2, Textures::getWalkTexturesFolder, "girl_walk_40_malay"},
    {"toddler", MALE, CHINESE, 0, kid<FEMALE, 4>, "girl1_chinese"},
    {"firstSchoolYear", MALE, CHINESE, 0, kid<MALE, 5>, "boy2_chinese"},
    {"grownUp", MALE, MALAY, 0, kid<MALE, 20>, "boy5_malay"},
    {"nobody", MALE, MALAY, 0, idle<NpcId::ID_RANDOM_FRIEND>, ""},
};
INSTANTIATE_TEST_SUITE_P(Textures, Looks, testing::ValuesIn(LOOKS), [](const auto& info) { return info.param.name; });

TEST_F(Life, childrenDressForTheWaterAndTeenagersForTheirResults)
{
    life.kids().giveBirth();
    for (const auto& [age, sad] : {std::pair{8, ""}, {15, "_sad"}, {25, ""}}) {
        life.gameTimeline().setCurrentDate(life.kids().getKidAt(0).birthday().plusYears(age));
        const std::string kid = Textures::npcIdle(NpcId::ID_CHILD);
        EXPECT_EQ(Textures::npcSad(NpcId::ID_CHILD), kid + sad);
        EXPECT_EQ(Textures::npcIdle(NpcId::ID_SWIMMER), kid + "_swimming");
    }
}

TEST_F(Life, brothersAndSistersCanBeToldApart)
{
    std::map<int, std::set<std::string>> looks; // by sex
    std::map<int, int> count;
    for (int kid = 0; kid < 12; ++kid) {
        life.kids().giveBirth();
        const int gender = life.kids().getKidAt(kid).gender();
        looks[gender].insert(Textures::npcIdle(NpcId::ID_CHILD, kid));
        EXPECT_EQ(looks[gender].size(), std::min(++count[gender], 3));
    }
    EXPECT_NE(Textures::npcIdle(NpcId::ID_CHILD, 4000), "") << "a wrong number ends nobody's life";
}
