/*
 * Picks one of several wordings, and asks the life which is next unless there is just one.
 */
#include "life/words/Wordings.h"

#include "life/GameManager.h"
#include "life/words/Heard.h"

const std::string& Wordings::next(const std::string& list) const
{
    return _texts.size() == 1 ? _texts.front() : _texts[life().heard().next(list, _texts.size(), _isRandom)];
}
