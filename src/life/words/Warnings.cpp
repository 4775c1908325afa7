/*
 * Holds the warning texts in one table and puts an amount of money into the one that is asked for.
 */
#include "life/words/Warnings.h"

#include "base/Utils.h"
#include "life/tables/TextTable.h"

namespace {

TextLists& messages()
{
    // Built on first use, so a caller can't come too early for it.
    static TextLists messages;
    return messages;
}

}

void Warnings::parseLoadedData(const std::string&, const std::string& text)
{
    // The new texts replace the old ones altogether; nothing is merged.
    messages() = readTextLists(text);
}

bool Warnings::has(const std::string& id)
{
    return messages().contains(id);
}

std::string Warnings::getWarningMessage(const std::string& id, int amount)
{
    // Only the first text under an id is used, and one without "<amount>" comes out unchanged.
    return has(id) ? replaceAll(messages()[id].front(), "<amount>", dollars(amount)) : "Oops!";
}
