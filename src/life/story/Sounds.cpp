#include "life/story/Sounds.h"

#include "base/Text.h"

#include <unordered_map>

std::string Sounds::named(const std::string& name)
{
    static const std::unordered_map<std::string, const char*> constants{
        {"BGM_MAIN", BGM_MAIN},
        {"BGM_20", BGM_20},
        {"BGM_40", BGM_40},
        {"BGM_60", BGM_60},
        {"BGM_FUNERAL", BGM_FUNERAL},
        {"AMBIENT_BANK", AMBIENT_BANK},
        {"AMBIENT_BEACH", AMBIENT_BEACH},
        {"AMBIENT_CITY", AMBIENT_CITY},
        {"AMBIENT_CLARKE_QUAY", AMBIENT_CLARKE_QUAY},
        {"AMBIENT_HDB", AMBIENT_HDB},
        {"AMBIENT_HOSPITAL", AMBIENT_HOSPITAL},
        {"AMBIENT_KOPITIAM", AMBIENT_KOPITIAM},
        {"AMBIENT_SCHOOL", AMBIENT_SCHOOL},
        {"AMBIENT_SCHOOL_EXTERIOR", AMBIENT_SCHOOL_EXTERIOR},
        {"AMBIENT_WORK", AMBIENT_WORK},
        {"SFX_NONE", SFX_NONE},
        {"SFX_BUTTON", SFX_BUTTON},
        {"SFX_WALLET", SFX_WALLET},
        {"SFX_LIFE_CARDS", SFX_LIFE_CARDS},
        {"SFX_METER_UP", SFX_METER_UP},
        {"SFX_METER_DOWN", SFX_METER_DOWN},
        {"SFX_SLIDER_SELECT", SFX_SLIDER_SELECT},
        {"SFX_SLIDE", SFX_SLIDE},
        {"SFX_CHAT", SFX_CHAT},
        {"SFX_EARN", SFX_EARN},
        {"SFX_PURCHASE", SFX_PURCHASE},
        {"SFX_SICK", SFX_SICK},
        {"SFX_INJURY", SFX_INJURY},
        {"SFX_INJURY_CAR", SFX_INJURY_CAR},
        {"SFX_MAIL", SFX_MAIL},
        {"SFX_NEW_EVENT", SFX_NEW_EVENT},
        {"SFX_PARTY", SFX_PARTY},
        {"SFX_TRAVEL", SFX_TRAVEL},
        {"SFX_BANKRUPT", SFX_BANKRUPT},
        {"SFX_BIRTH", SFX_BIRTH},
        {"SFX_CAR", SFX_CAR},
        {"SFX_MARRIAGE", SFX_MARRIAGE},
    };
    const auto found = constants.find(upperCase(name));
    return found == constants.end() ? name : found->second;
}
