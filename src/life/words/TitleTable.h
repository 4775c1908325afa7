#pragma once
#include "life/tables/TextTable.h"

// The words under which the wallet lists what came in, or what went out.
class TitleTable {
public:
    void read(const std::string& text);
    bool has(const std::string& key) const { return _titles.contains(key); }
    std::string get(const std::string& key, const std::vector<std::string>& values) const; // an unknown key itself

private:
    std::map<std::string, std::string> _titles;
};
