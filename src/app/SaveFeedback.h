#pragma once
#include <string>

// The strip that says for two seconds that a life was saved, or why not.
class SaveFeedback {
public:
    SaveFeedback() = delete;

    static constexpr int LOAD = 0;
    static constexpr int SAVE = 1;
    static constexpr int AUTO_SAVE = 2;
    static constexpr int ERROR = 3;

    static void show(int type, const std::string& message = {});
};
