#pragma once
#include "base/Signal.h"
#include "life/ILoadable.h"

#include <array>

// How the player is doing: four meters from 0 to 100.
class Attributes : public ILoadable {
public:
    enum Id { CAREER, HEALTH, SOCIAL, STRESS, COUNT };
    static constexpr std::array ATTRIBUTES{CAREER, HEALTH, SOCIAL, STRESS};
    static constexpr int ATTRIBUTE_MIN = 0;
    static constexpr int ATTRIBUTE_MAX = 100;

    Signal<Id, double /*fill*/, bool /*animate*/> updatedSignal;
    Signal<Id> referenceSignal;

    Attributes() { reset(); }

    int getAttribute(Id id) const { return _points[id]; }
    double getPercent(Id id) const { return _points[id] / 100.0; }
    // Clamps to 0..100 and tells the screen, also when nothing moved: the
    // meter wobbles to show that the choice counted.
    void addPoint(Id id, int points, bool animate = true);
    void setAttribute(Id id, int value) { _points[id] = value; }
    void reference(Id id) { referenceSignal.dispatch(id); } // points the player to a meter
    void decay(); // every episode leaves some stress behind

    int getChangeInAttribute(Id id) const { return _points[id] - _lastEpisode[id]; }
    void endEpisode() { _lastEpisode = _points; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::array<int, COUNT> _points{};
    std::array<int, COUNT> _lastEpisode{};
};
