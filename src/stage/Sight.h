#pragma once
#include <functional>
#include <string>

class DisplayObject;

// What a player can see, and what they would call it: so scripts and tests find
// their way.

void lookAround(const std::function<void(DisplayObject&)>& use); // everything in sight, the topmost first
std::string captionOf(const DisplayObject& object);
bool isCalled(const DisplayObject& object, const std::string& what); // by name, caption or picture
