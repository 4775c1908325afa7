#pragma once
#include "life/tables/TextTable.h"

// Insurance that the game explains but does not sell.
class InsuranceProductsData {
public:
    InsuranceProductsData() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static const std::vector<TableRow>& products();
};
