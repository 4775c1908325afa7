#pragma once
#include "Element.h"

#include <vector>

// What is misspelt in a description would quietly not be drawn. Fails at the
// first element or attribute that means nothing, and names its place.
void checkSpelling(const std::vector<Element>& files);
