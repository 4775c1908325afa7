#pragma once
#include "base/Date.h"

#include <array>
#include <string>

#ifdef NDEBUG
constexpr bool IS_FOR_PLAYERS = true;
#else
constexpr bool IS_FOR_PLAYERS = false;
#endif

// What may differ from country to country. Keys of outside services are
// settings of the build; an empty one means that the service is off.
class ICountryConstants {
public:
    virtual ~ICountryConstants() = default;
    virtual std::string getGoogleAnalyticsId(int build) const = 0;
    virtual std::string getFlurryKey(int build, int os) const = 0;
};

class CountryConstantsSG : public ICountryConstants {
public:
    std::string getGoogleAnalyticsId(int build) const override;
    std::string getFlurryKey(int build, int os) const override;
};

// The numbers, versions and colours that mean the same everywhere in the game.
class Constants {
public:
    Constants() = delete;

    static constexpr const char* COUNTRY_SG = "SG";
    static constexpr int BUILD_DEVELOPMENT = 0;
    static constexpr int BUILD_STAGING = 1;
    static constexpr int BUILD_PRODUCTION = 2;
    static constexpr int OS_ANDROID = 1;
    static constexpr int OS_IOS = 2;

    // What this program was built as.
    static constexpr const char* COUNTRY = COUNTRY_SG;
    static constexpr int BUILD = IS_FOR_PLAYERS ? BUILD_PRODUCTION : BUILD_DEVELOPMENT;
    static constexpr int OS = OS_ANDROID;

    static constexpr int STAGE_WIDTH = 480;
    static constexpr int STAGE_HEIGHT = 320;

    // Every version that ever wrote a save, oldest first: a save is brought up
    // to date along this list.
    static constexpr std::array VERSIONS{"1.0.2", "1.0.3", "1.0.4", "1.0.5", "1.0.6", "1.0.7", "1.1.0", "1.1.1",
        "1.1.2", "1.2.0", "1.3.0", "1.3.1", "2.0.0", "2.0.1", "2.1.0", "2.1.1", "2.1.2", "2.1.3", "2.1.4", "2.2.0",
        "2.2.1", "2.2.2", "2.3.0", "2.3.1", "2.3.2", "2.3.3", "2.3.4"};
    static constexpr const char* VERSION = VERSIONS.back();

    // A date that has not come yet.
    static Date MIN_DATE_OBJECT() { return {}; }

    static constexpr int START_AGE_MALE = 24;
    static constexpr int START_AGE_FEMALE = 24;

    // Who speaks: the player stands on the left, the visitor on the right.
    static constexpr int LEFT = 1;
    static constexpr int RIGHT = 2;

    static constexpr int AVATAR_POS_X = 20;
    static constexpr int AVATAR_GROUND = STAGE_HEIGHT + 50;
    static constexpr int WALLET_TOP_YPOS = 58;
    static constexpr int WALLET_PADDING = 25;
    static constexpr int WALLET_WIDTH = STAGE_WIDTH - 2 * WALLET_PADDING;
    static constexpr int CHART_FONT_SIZE = 15;

    static constexpr int DEFAULT_FONT_COLOR = 0x000000;
    static constexpr int SCENE_FONT_COLOR = 0x99412E;
    static constexpr int UI_FONT_COLOR = 0xD46D22;
    static constexpr int SUBTITLE_FONT_COLOR = 0x6B513B;
    static constexpr int SCRUBBER_FONT_COLOR = 0xA1801F;
    static constexpr int FLOW_ICON_COLOR = 0x571709;
    // Paper, and what lies on it: a tray or something to tap, and the shade of both.
    static constexpr int PAPER_COLOR = 0xFFF9E6;
    static constexpr int SAND_COLOR = 0xF3E6CE;
    static constexpr int PAPER_SHADE_COLOR = 0xD3B9A5;
    // The three tiers of an amount, lowest first. Holidays remember the tier
    // that was chosen by its colour.
    static constexpr int ORANGE = 0xE38800;
    static constexpr int GREEN = 0x4AB093;
    static constexpr int PINK = 0xE66C53;
    static constexpr int CHART_FONT_COLOR = SUBTITLE_FONT_COLOR;
    static constexpr int CHART_POSITIVE = 0x77BFB2;
    static constexpr int CHART_NEGATIVE = 0xE8998E;

    static const ICountryConstants& country();
    static std::string GA_ID() { return country().getGoogleAnalyticsId(BUILD); }
    static std::string FLURRY_KEY() { return country().getFlurryKey(BUILD, OS); }
    static std::string GAMETHRIVE_APP_ID();
    static std::string GCM_PROJECT_NUMBER();
    static std::string FACEBOOK_APP_ID();
};
