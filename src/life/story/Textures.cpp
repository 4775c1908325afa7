#include "life/story/Textures.h"

#include "base/Text.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"

#include <algorithm>

namespace {

const Player& player()
{
    return life().player();
}

std::string sex(int gender)
{
    return gender == Player::GENDER_FEMALE ? "female" : "male";
}

std::string family(int race)
{
    switch (race) {
    case Player::RACE_EURASIAN: return "eurasian";
    case Player::RACE_MALAY: return "malay";
    case Player::RACE_INDIAN: return "indian";
    default: return "chinese";
    }
}

// How old a generation looks: it follows the chapter, not the years.
std::string ageBand(bool isParents = false)
{
    constexpr int BANDS[] = {20, 40, 60, 80};
    const int chapter = life().gameTimeline().chapterId();
    const int own = chapter == 0 || chapter == 1 ? 0 : chapter >= 2 && chapter <= 4 ? 1 : 2;
    return std::to_string(BANDS[own + isParents]);
}

int partnersGender()
{
    return player().isMale() ? Player::GENDER_FEMALE : Player::GENDER_MALE;
}

// Brothers and sisters can be told apart; each child keeps its own for life.
int haircutOf(int kid, int gender)
{
    constexpr int HAIRCUTS = 3;
    const auto& kids = life().kids().getKids();
    const int older = std::clamp(kid, 0, int(kids.size()));
    const auto isAlike = [gender](const Kid& other) { return other.gender() == gender; };
    return int(std::count_if(kids.begin(), kids.begin() + older, isAlike)) % HAIRCUTS;
}

// Toddler, first school years, nearly a teenager, teenager, grown up.
constexpr int TEENAGER = 4;

int stageOf(int age)
{
    return age >= 0 && age < 20 ? age / 5 + 1 : 5;
}

std::string thumbnail(int gender)
{
    return Textures::thumbnailOf(gender, player().race(), life().gameTimeline().chapterId());
}

}

std::string Textures::avatarIdle(int gender, int race)
{
    return "avatar_" + sex(gender == -1 ? player().gender() : gender) + "_"
        + family(race == -1 ? player().race() : race);
}

std::string Textures::avatarSad(int gender, int race)
{
    return avatarIdle(gender, race) + "_sad";
}

std::string Textures::npcIdle(int npc, int index)
{
    switch (npc) {
    case NpcId::ID_AUNT: return NPC_AUNT;
    case NpcId::ID_UNCLE: return NPC_UNCLE;
    case NpcId::ID_COUSIN: return "cousin_" + ageBand();
    case NpcId::ID_BOSS: return NPC_BOSS;
    case NpcId::ID_PAPA: return "dad_" + family(player().race()) + "_" + ageBand(true);
    case NpcId::ID_MAMA: return "mum_" + family(player().race()) + "_" + ageBand(true);
    case NpcId::ID_LOAN_OFFICER: return NPC_LOAN_OFFICER;
    case NpcId::ID_FRIEND_MICHELLE: return "michelle_" + ageBand();
    case NpcId::ID_FRIEND_ZAINAL: return "zainal_" + ageBand();
    case NpcId::ID_DOCTOR: return NPC_DOCTOR;
    case NpcId::ID_MAILBOX: return NPC_MAILBOX;
    case NpcId::ID_PARTNER: return avatarIdle(partnersGender());
    case NpcId::ID_CHILD: {
        const Kid& kid = life().kids().getKidAt(index);
        return getKidTextureName(kid.gender(), kid.age(), haircutOf(index, kid.gender()));
    }
    case NpcId::ID_SWIMMER: return npcIdle(NpcId::ID_CHILD, index) + "_swimming";
    case NpcId::ID_PET: {
        const Pet* pet = life().pets().getPetByIndex(index);
        const int type = pet ? pet->type() : -1;
        return type == Pet::TYPE_DOG ? NPC_DOG : type == Pet::TYPE_CAT ? NPC_CAT : "";
    }
    default: return "";
    }
}

std::string Textures::npcSad(int npc, int index)
{
    switch (npc) {
    case NpcId::ID_AUNT:
    case NpcId::ID_COUSIN:
    case NpcId::ID_BOSS:
    case NpcId::ID_DOCTOR:
    case NpcId::ID_PAPA:
    case NpcId::ID_MAMA:
    case NpcId::ID_FRIEND_MICHELLE:
    case NpcId::ID_FRIEND_ZAINAL:
    case NpcId::ID_PARTNER: return npcIdle(npc, index) + "_sad";
    case NpcId::ID_CHILD: // has no bad news before the exams
        return npcIdle(npc, index) + (stageOf(life().kids().getKidAt(index).age()) == TEENAGER ? "_sad" : "");
    default: return npcIdle(npc, index);
    }
}

std::string Textures::atWedding(int npc)
{
    switch (npc) {
    case NpcId::ID_NON: return avatarIdle() + "_" + ageBand() + "_wedding";
    case NpcId::ID_PARTNER:
    case NpcId::ID_AUNT:
    case NpcId::ID_UNCLE: return npcIdle(npc) + "_" + ageBand() + "_wedding";
    case NpcId::ID_FRIEND_MICHELLE:
    case NpcId::ID_FRIEND_ZAINAL: return npcIdle(npc) + "_wedding";
    default: return npcIdle(npc);
    }
}

std::string Textures::newborn()
{
    return "newborn_" + family(player().race());
}

std::string Textures::shoreOf(const std::string& destination)
{
    return "shore_" + replaceAll(lowerCase(destination), " ", "_");
}

std::string Textures::thumbnailOf(int gender, int race, int chapter)
{
    return "thumbnail_" + sex(gender) + (chapter < 2 ? "_20_" : "_40_") + family(race);
}

std::string Textures::thumbnailSelf()
{
    return thumbnail(player().gender());
}

std::string Textures::thumbnailSpouse()
{
    return thumbnail(partnersGender());
}

std::string Textures::getKidTextureName(int gender, int age, int haircut)
{
    return (gender == Player::GENDER_FEMALE ? "girl" : "boy") + std::to_string(stageOf(age)) + "_"
        + family(player().race()) + (haircut > 0 ? "_" + std::to_string(haircut + 1) : "");
}

std::string Textures::getWalkTexturesFolder()
{
    return (player().isMale() ? "boy_walk_" : "girl_walk_") + ageBand() + "_" + family(player().race());
}
