#include "life/Outside.h"

#include "life/story/CommonEvents.h"
#include "life/story/Pages.h"
#include "life/story/Vacation.h"

#include <fstream>
#include <map>
#include <sstream>

namespace {

void playUnseen(const Outside::Scene& scene)
{
    for (const std::string& event : scene.events())
        Pages::playThrough(event, scene.data);
    if (const auto illness = scene.vacation ? scene.vacation->fallSick() : nullptr)
        Pages::playThrough(illness);
    if (scene.whenBlack)
        scene.whenBlack();
    if (scene.whenClosed)
        scene.whenClosed();
}

}

std::vector<std::string> Outside::Scene::events() const
{
    static const std::map<std::string, std::vector<std::string>> OF_SCENES{
        {"KidneyTransplantCutScene",
            {CommonEvents::ID_KIDNEY_TRANSPLANT_HOME, CommonEvents::ID_KIDNEY_TRANSPLANT_HOSPITAL}},
        {"DadPassAwayCutScene", {CommonEvents::ID_DAD_PASS_AWAY_FAMILY, CommonEvents::ID_DAD_PASS_AWAY_FRIENDS}},
        {"MumPassAwayCutScene", {CommonEvents::ID_MUM_PASS_AWAY_FAMILY, CommonEvents::ID_MUM_PASS_AWAY_FRIENDS}},
        {"PlayerVisitDoctorCutScene",
            {CommonEvents::ID_PLAYER_VISIT_DOCTOR, CommonEvents::ID_PLAYER_AFTER_EXAMINATION}},
        {"DadTreatmentInfoCutScene", {CommonEvents::ID_DAD_TREATMENT_INFO}},
    };
    if (!eventId.empty())
        return {eventId};
    const auto known = OF_SCENES.find(name);
    return known == OF_SCENES.end() ? std::vector<std::string>{} : known->second;
}

void Outside::readTablesFrom(const std::string& folder)
{
    readTable = [folder](const std::string& table) {
        std::ifstream file{folder + "/" + table + ".tsv", std::ios::binary};
        return (std::ostringstream{} << file.rdbuf()).str();
    };
}

Outside& Outside::instance()
{
    static Outside outside = [] {
        Outside alone;
        alone.newGameId = [id = 0]() mutable { return ++id; };
        alone.readTablesFrom("data/sysdata"); // where the game was started
        alone.playScene = playUnseen;
        return alone;
    }();
    return outside;
}
