#pragma once
#include "life/tables/TextTable.h"

// The titles under which money comes in, as the wallet lists them.
class IncomeTitle {
public:
    IncomeTitle() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool has(const std::string& key);

    template <class... Values>
    static std::string getTitle(const std::string& key, const Values&... values)
    {
        return get(key, {parameterText(values)...});
    }

// Read from the table by the build: "workOvertime" is WORK_OVERTIME.
#include "life/words/IncomeTitleIds.inc"

private:
    static std::string get(const std::string& key, const std::vector<std::string>& values);
};
