#include "start/ExternalCommand.h"

#include "base/Constants.h"
#include "start/Roads.h"

void ExternalCommand::run(Roads& roads, const std::string& command)
{
    if (command == CMD_SHOW_INSURANCE_SURVEY)
        roads.whenOnAPage([&roads] { roads.showInsuranceSurvey(); });
    else if (command == CMD_SHOW_SURVEY)
        roads.whenOnAPage([&roads] { roads.offerSurvey(); });
}

std::string ExternalCommand::inLink(const std::string& url)
{
    const std::string appId = Constants::FACEBOOK_APP_ID();
    if (appId.empty() || !url.starts_with("fb" + appId + "://"))
        return {};
    return url.substr(url.rfind('/') + 1);
}
