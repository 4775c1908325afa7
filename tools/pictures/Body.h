#pragma once
#include "Formula.h"
#include "Icons.h"
#include "Wardrobe.h"

#include <string>

// Draws <body .../>: a person's figure from joints, a dress and a head. "given"
// holds its attributes, their formulas already worked out. Returns SVG.
std::string drawBody(const Names& given, const Icons& icons, const Wardrobe& wardrobe, const std::string& place);
