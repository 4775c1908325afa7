#include "life/words/Wordings.h"

#include "base/Random.h"

#include <algorithm>

const std::string& Wordings::next()
{
    if (_texts.size() > 1) {
        const int last = int(_texts.size()) - 1;
        const int furthest = !_isRandom ? 0 : _isNew ? last : last / 2;
        const auto chosen = _texts.begin() + (furthest ? Random::words().between(0, furthest) : 0);
        std::rotate(chosen, chosen + 1, _texts.end());
        _isNew = false;
    }
    return _texts.back();
}
