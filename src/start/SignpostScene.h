#pragma once
#include "app/Scene.h"

// Stands where a page is still being built: says what it will be, and has a
// button for every road that leads on.
class SignpostScene : public Scene {
public:
    struct Way {
        std::string title;
        std::function<void()> go = {};
    };

    SignpostScene(const std::string& className, const std::vector<Way>& ways);
};
