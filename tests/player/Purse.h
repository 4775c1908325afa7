#pragma once
#include <string>

// What the player could spend at once, and how an amount is written down.
int money();
std::string dollars(int amount); // "$1,200"
