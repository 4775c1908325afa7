#pragma once
#include <string>
#include <vector>

// The ways in which somebody says the same thing year after year.
class Wordings {
public:
    Wordings() = default;
    explicit Wordings(std::string text, bool isRandom = false)
        : _texts{std::move(text)}
        , _isRandom(isRandom)
    {
    }

    void add(std::string text) { _texts.push_back(std::move(text)); }
    const std::string& next(const std::string& list) const; // under its name the life remembers it

private:
    std::vector<std::string> _texts{};
    bool _isRandom = false;
};
