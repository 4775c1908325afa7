#pragma once
#include "stage/Container.h"

// What the player agrees to, with a link to it that sends "triggered".
class PrivacyLine : public Container {
public:
    PrivacyLine(const std::string& agreement, uint32_t color);
};
