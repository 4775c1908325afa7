#pragma once
#include <filesystem>
#include <memory>
#include <string>

// The flat icons from which heads and signs are made, 32 by 32 units each.
class Icons {
public:
    explicit Icons(const std::filesystem::path& file);
    ~Icons();

    // The drawing of one icon as SVG. "swap" holds pairs "old:new" of colours;
    // "none" as the new one leaves out what has the old colour.
    std::string drawing(const std::string& name, const std::string& swap, const std::string& place) const;

private:
    struct Set;
    std::unique_ptr<Set> _set;
};
