#pragma once
#include "life/tables/TextTable.h"

// The investment products that the game explains, and the questions that find
// out how much risk a player can bear.
class InvestData {
public:
    InvestData() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);

    static const std::vector<TableRow>& products();
    static const TableRow& productsHeader();
    static const std::vector<TableRow>& questions();
    static const std::vector<TableRow>& results();
};
