#pragma once
#include "Element.h"
#include "Formula.h"
#include "Icons.h"
#include <string>

// Draws <body .../>: a person's figure from joints and a dress. "given" holds
// its attributes, their formulas already worked out. Returns SVG.
std::string drawBody(const Names& given, const Icons& icons, const std::string& place);
