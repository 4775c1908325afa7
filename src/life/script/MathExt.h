#pragma once
#include <string>
#include <vector>

// The functions that a formula in a table may call by name.
class MathExt {
public:
    MathExt() = delete;

    static constexpr double PI = 3.14159265358979323846;
    static constexpr double E = 2.71828182845904523536;

    static bool has(const std::string& name);
    // Not-a-number for an unknown name or a wrong number of values.
    static double call(const std::string& name, const std::vector<double>& values);
};
