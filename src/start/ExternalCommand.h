#pragma once
#include <string>

class Roads;

// What a link or a notification may ask of the game.
class ExternalCommand {
public:
    ExternalCommand() = delete;

    static constexpr const char* CMD_SHOW_INSURANCE_SURVEY = "show_insurance_survey";
    static constexpr const char* CMD_SHOW_SURVEY = "action_show_survey";

    static void run(Roads& roads, const std::string& command); // one that is not known does nothing
    // The command that a link carries behind its last slash; empty for the
    // links of others.
    static std::string inLink(const std::string& url);
};
