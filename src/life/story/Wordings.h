#pragma once
#include <string>
#include <vector>

// The ways in which somebody says the same thing year after year. One comes
// back only after half of the others have had their turn. The first is heard
// first, or any of them.
class Wordings {
public:
    Wordings() = default;
    explicit Wordings(std::string text, bool beginsAnywhere = false)
        : _texts{std::move(text)}, _beginsAnywhere(beginsAnywhere)
    {
    }

    void add(std::string text) { _texts.push_back(std::move(text)); }
    const std::string& next();

private:
    std::vector<std::string> _texts{}; // the one heard last stands at the end
    bool _beginsAnywhere = false, _isNew = true;
};
