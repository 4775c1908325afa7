#include "base/Constants.h"

#include "base/Settings.h"

std::string CountryConstantsSG::getGoogleAnalyticsId(int build) const
{
    return setting(build == Constants::BUILD_PRODUCTION ? "GA_ID" : "GA_ID_TEST");
}

std::string CountryConstantsSG::getFlurryKey(int build, int os) const
{
    const std::string name = os == Constants::OS_IOS ? "FLURRY_KEY_IOS" : "FLURRY_KEY_ANDROID";
    return setting(build == Constants::BUILD_PRODUCTION ? name : name + "_TEST");
}

const ICountryConstants& Constants::country()
{
    static const CountryConstantsSG singapore;
    return singapore;
}

std::string Constants::GAMETHRIVE_APP_ID()
{
    return setting("GAMETHRIVE_APP_ID");
}
std::string Constants::GCM_PROJECT_NUMBER()
{
    return setting("GCM_PROJECT_NUMBER");
}
std::string Constants::FACEBOOK_APP_ID()
{
    return setting("FACEBOOK_APP_ID");
}
