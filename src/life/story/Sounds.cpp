#include "life/story/Sounds.h"

#include "base/Text.h"

#include <unordered_map>

std::string Sounds::named(const std::string& name)
{
#define CONSTANT(name) {#name, name}
    static const std::unordered_map<std::string, const char*> constants{
        CONSTANT(BGM_MAIN),
        CONSTANT(BGM_20),
        CONSTANT(BGM_40),
        CONSTANT(BGM_60),
        CONSTANT(BGM_FUNERAL),
        CONSTANT(AMBIENT_BANK),
        CONSTANT(AMBIENT_BEACH),
        CONSTANT(AMBIENT_CITY),
        CONSTANT(AMBIENT_CLARKE_QUAY),
        CONSTANT(AMBIENT_HDB),
        CONSTANT(AMBIENT_HOSPITAL),
        CONSTANT(AMBIENT_KOPITIAM),
        CONSTANT(AMBIENT_SCHOOL),
        CONSTANT(AMBIENT_SCHOOL_EXTERIOR),
        CONSTANT(AMBIENT_WORK),
        CONSTANT(SFX_NONE),
        CONSTANT(SFX_BUTTON),
        CONSTANT(SFX_WALLET),
        CONSTANT(SFX_LIFE_CARDS),
        CONSTANT(SFX_METER_UP),
        CONSTANT(SFX_METER_DOWN),
        CONSTANT(SFX_SLIDER_SELECT),
        CONSTANT(SFX_SLIDE),
        CONSTANT(SFX_CHAT),
        CONSTANT(SFX_EARN),
        CONSTANT(SFX_PURCHASE),
        CONSTANT(SFX_SICK),
        CONSTANT(SFX_INJURY),
        CONSTANT(SFX_INJURY_CAR),
        CONSTANT(SFX_MAIL),
        CONSTANT(SFX_NEW_EVENT),
        CONSTANT(SFX_PARTY),
        CONSTANT(SFX_TRAVEL),
        CONSTANT(SFX_BANKRUPT),
        CONSTANT(SFX_BIRTH),
        CONSTANT(SFX_CAR),
        CONSTANT(SFX_MARRIAGE),
    };
#undef CONSTANT
    const auto found = constants.find(upperCase(name));
    return found == constants.end() ? name : found->second;
}
