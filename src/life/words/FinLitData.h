#pragma once
#include "life/tables/TextTable.h"

// What aunt, uncle and cousin advise, each in their own way.
class FinLitData {
public:
    FinLitData() = delete;

    static constexpr const char* AUNT = "_aunt";
    static constexpr const char* UNCLE = "_uncle";
    static constexpr const char* COUSIN = "_cousin";

    static void parseLoadedData(const std::string& table, const std::string& text);
    static const std::vector<std::string>& getAdvice(const std::string& topic, const std::string& adviser);
};
