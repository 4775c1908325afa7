#pragma once
#include "base/Signal.h"
#include "life/tables/TextTable.h"

// Labels, choices, names, messages and legal texts: all words that nobody speaks
// and that belong to no decision of several pages.
class MiscText {
public:
    MiscText() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool isLoaded();
    // The legal notice waits for its words.
    static Signal<>& loadedSignal();

    template <class... Values>
    static std::string getText(const std::string& key, const Values&... values)
    {
        return get(key, 0, {parameterText(values)...});
    }
    template <class... Values>
    static std::string getIndexedText(const std::string& key, int index, const Values&... values)
    {
        return get(key, index, {parameterText(values)...});
    }
    static const std::vector<std::string>& getTexts(const std::string& key);

// Read from the table by the build: "urlContact" is URL_CONTACT.
#include "life/words/MiscTextIds.inc"

private:
    static std::string get(const std::string& key, int index, const std::vector<std::string>& values);
};
