#pragma once
#include <string>

// Addresses and keys of outside services are no part of the program: whoever
// runs it sets them in the environment, as FERNWICK_ and the name. One that is
// not set is empty, and an empty one means that the service is off.
std::string setting(const std::string& name);

// Addresses in the game's texts end in ".example" until there is a real one.
bool isAddress(const std::string& url);
