#pragma once
#include <string>
#include <vector>

// The ways in which somebody says the same thing year after year. They come in
// turn; or by chance, and then each only after half of the others.
class Wordings {
public:
    Wordings() = default;
    explicit Wordings(std::string text, bool isRandom = false)
        : _texts{std::move(text)}
        , _isRandom(isRandom)
    {
    }

    void add(std::string text) { _texts.push_back(std::move(text)); }
    const std::string& next();

private:
    std::vector<std::string> _texts{}; // the one heard last stands at the end
    bool _isRandom = false, _isNew = true;
};
