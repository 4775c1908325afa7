#pragma once
#include <string>

// Every sound of the game, by the name of its file.
class Sounds {
public:
    Sounds() = delete;

    // Music.
    static constexpr const char* BGM_MAIN = "BGM_Main";
    static constexpr const char* BGM_20 = "BGM_20";
    static constexpr const char* BGM_40 = "BGM_40";
    static constexpr const char* BGM_60 = "BGM_60";
    static constexpr const char* BGM_FUNERAL = "BGM_Funeral";

    // What a place sounds like.
    static constexpr const char* AMBIENT_BANK = "Amb_Bank";
    static constexpr const char* AMBIENT_BEACH = "Amb_Beach";
    static constexpr const char* AMBIENT_CITY = "Amb_City";
    static constexpr const char* AMBIENT_CLARKE_QUAY = "Amb_ClarkeQuay";
    static constexpr const char* AMBIENT_HDB = "Amb_HDB";
    static constexpr const char* AMBIENT_HOSPITAL = "Amb_Hospital";
    static constexpr const char* AMBIENT_KOPITIAM = "Amb_Kopitiam";
    static constexpr const char* AMBIENT_SCHOOL = "Amb_SchoolCorridor";
    static constexpr const char* AMBIENT_SCHOOL_EXTERIOR = "Amb_SchoolExternal";
    static constexpr const char* AMBIENT_WORK = "Amb_Work";

    // What happens to the player, and what the fingers do.
    static constexpr const char* SFX_NONE = "sfx_none"; // no file bears this name: it is silent
    static constexpr const char* SFX_BUTTON = "UI_Button";
    static constexpr const char* SFX_WALLET = "UI_Wallet";
    static constexpr const char* SFX_LIFE_CARDS = "Event_Cards";
    static constexpr const char* SFX_METER_UP = "UI_Meter_Up";
    static constexpr const char* SFX_METER_DOWN = "UI_Meter_Down";
    static constexpr const char* SFX_SLIDER_SELECT = "UI_Slider_Select";
    static constexpr const char* SFX_SLIDE = "UI_Slide";
    static constexpr const char* SFX_CHAT = "Event_Thoughts";
    static constexpr const char* SFX_EARN = "Event_Earn";
    static constexpr const char* SFX_PURCHASE = "Event_Purchase";
    static constexpr const char* SFX_SICK = "Event_Sick";
    static constexpr const char* SFX_INJURY = "Event_InjuryNoCar";
    static constexpr const char* SFX_INJURY_CAR = "Event_Injury";
    static constexpr const char* SFX_MAIL = "Event_Letter";
    static constexpr const char* SFX_NEW_EVENT = "Event_New";
    static constexpr const char* SFX_PARTY = "Event_Party";
    static constexpr const char* SFX_TRAVEL = "Event_Travel";
    static constexpr const char* SFX_BANKRUPT = "Event_Bankrupt";
    static constexpr const char* SFX_BIRTH = "Event_Birth";
    static constexpr const char* SFX_CAR = "Event_Car";
    static constexpr const char* SFX_MARRIAGE = "Event_Marriage";

    // An event table may write SFX_PARTY, in any case, or the name of the file.
    static std::string named(const std::string& name);
};
