#include "life/story/Wordings.h"

#include "base/Random.h"

#include <algorithm>

const std::string& Wordings::next()
{
    if (_texts.size() > 1) {
        const int last = int(_texts.size()) - 1;
        const int furthest = !_isNew ? last / 2 : _beginsAnywhere ? last : 0;
        const auto chosen = _texts.begin() + Random::words().between(0, furthest);
        std::rotate(chosen, chosen + 1, _texts.end());
        _isNew = false;
    }
    return _texts.back();
}
