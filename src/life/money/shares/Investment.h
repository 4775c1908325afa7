#pragma once
#include "life/ILoadable.h"

// Whether the player has learned of the share market yet.
class Investment : public ILoadable {
public:
    void activate() { _isActive = true; }
    bool isActive() const { return _isActive; }

    void reset() override { _isActive = false; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    bool _isActive = false;
};
