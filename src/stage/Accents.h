#pragma once
#include <string>

// Some keyboards send é as a letter and an accent after it. Fonts draw the
// accent in its place only where both have become one letter.
std::u32string composed(const std::u32string& letters);
