#include "life/script/MathExt.h"

#include "base/Random.h"

#include <cmath>
#include <cstdint>
#include <limits>
#include <map>
#include <numeric>

namespace {

using Values = std::vector<double>;

struct Function {
    std::size_t least, most; // how many values it takes
    double (*call)(const Values&);
};

std::uint32_t whole(double value)
{
    if (!std::isfinite(value))
        return 0;
    return std::uint32_t(std::int64_t(std::fmod(std::trunc(value), 4294967296.0)));
}

std::uint32_t factorial(std::uint32_t n)
{
    // From 34 on nothing is left of the product in 32 bits.
    std::uint32_t product = 1;
    for (std::uint32_t i = 2; i <= n && product; ++i)
        product *= i;
    return product;
}

double ratio(std::uint32_t a, std::uint32_t b)
{
    return b ? double(a / b) : 0;
}

std::uint32_t permutations(double n, double k)
{
    return whole(ratio(factorial(whole(n)), factorial(whole(n) - whole(k))));
}

const std::map<std::string, Function>& functions()
{
    static const std::map<std::string, Function> FUNCTIONS{
        {"sin", {1, 1, [](const Values& v) { return std::sin(v[0]); }}},
        {"cos", {1, 1, [](const Values& v) { return std::cos(v[0]); }}},
        {"tan", {1, 1, [](const Values& v) { return std::tan(v[0]); }}},
        {"asin", {1, 1, [](const Values& v) { return std::asin(v[0]); }}},
        {"acos", {1, 1, [](const Values& v) { return std::acos(v[0]); }}},
        {"atan", {1, 1, [](const Values& v) { return std::atan(v[0]); }}},
        {"csc", {1, 1, [](const Values& v) { return 1 / std::sin(v[0]); }}},
        {"sec", {1, 1, [](const Values& v) { return 1 / std::cos(v[0]); }}},
        {"cot", {1, 1, [](const Values& v) { return 1 / std::tan(v[0]); }}},
        {"acsc", {1, 1, [](const Values& v) { return std::asin(1 / v[0]); }}},
        {"asec", {1, 1, [](const Values& v) { return std::acos(1 / v[0]); }}},
        {"acot", {1, 1, [](const Values& v) { return v[0] == 0 ? MathExt::PI / 2 : std::atan(1 / v[0]); }}},
        {"log", {2, 2, [](const Values& v) { return std::log(v[1]) / std::log(v[0]); }}},
        {"ln", {1, 1, [](const Values& v) { return std::log(v[0]); }}},
        {"exp", {1, 1, [](const Values& v) { return std::exp(v[0]); }}},
        {"sqrt", {1, 1, [](const Values& v) { return std::sqrt(v[0]); }}},
        {"abs", {1, 1, [](const Values& v) { return std::abs(v[0]); }}},
        {"ceil", {1, 1, [](const Values& v) { return std::ceil(v[0]); }}},
        {"floor", {1, 1, [](const Values& v) { return std::floor(v[0]); }}},
        {"round", {1, 1, [](const Values& v) { return std::floor(v[0] + 0.5); }}},
        {"root", {2, 2, [](const Values& v) { return std::pow(v[0], 1 / v[1]); }}},
        {"pow", {2, 2, [](const Values& v) { return std::pow(v[0], v[1]); }}},
        {"gcd", {2, 2, [](const Values& v) { return double(std::gcd(whole(v[0]), whole(v[1]))); }}},
        {"lcm",
            {2, 2,
                [](const Values& v) {
                    const std::uint32_t a = whole(v[0]), b = whole(v[1]);
                    return a || b ? double(std::uint32_t(a / std::gcd(a, b) * b)) : 0.0;
                }}},
        {"random",
            {1, 2,
                [](const Values& v) {
                    const double most = v.size() > 1 ? v[1] : 1;
                    return v[0] + Random::life().real() * (most - v[0]);
                }}},
        {"factorial", {1, 1, [](const Values& v) { return double(factorial(whole(v[0]))); }}},
        {"perm", {2, 2, [](const Values& v) { return double(permutations(v[0], v[1])); }}},
        {"comb", {2, 2, [](const Values& v) { return ratio(permutations(v[0], v[1]), factorial(whole(v[1]))); }}},
    };
    return FUNCTIONS;
}

}

bool MathExt::has(const std::string& name)
{
    return functions().contains(name);
}

double MathExt::call(const std::string& name, const std::vector<double>& values)
{
    const auto function = functions().find(name);
    if (function == functions().end() || values.size() < function->second.least
        || values.size() > function->second.most)
        return std::numeric_limits<double>::quiet_NaN();
    return function->second.call(values);
}
