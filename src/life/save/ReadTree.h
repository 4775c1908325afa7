#pragma once
#include "life/ILoadable.h"

#include <string>

// What a text from outside says; discarded, if it makes no sense. A tree is copied
// and written branch within branch, so whatever lies deeper than anybody would put it
// is left out: it would take the whole stack.
Tree readTree(const std::string& text);
