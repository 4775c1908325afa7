/*
 * Keeps the four meters and a copy of them from the end of the last episode, against which changes
 * are measured.
 */
#include "life/person/Attributes.h"

#include "life/GameManager.h"
#include "life/clock/Chapter.h"
#include "life/save/Variables.h"

void Attributes::addPoint(Id id, int points, bool animate)
{
    if (points == 0)
        return;
    // The change is limited before it is added, so even a huge one cannot overflow the sum: 90
    // plus 2000 becomes 90 + 100, held at 100.
    _points[id]
        = std::clamp(_points[id] + std::clamp(points, -ATTRIBUTE_MAX, +ATTRIBUTE_MAX), ATTRIBUTE_MIN, ATTRIBUTE_MAX);
    updatedSignal.dispatch(id, getPercent(id), animate);
}

void Attributes::decay()
{
    addPoint(STRESS, life().chapter().decayRate(), false);
}

void Attributes::reset()
{
    _points = {20, 50, 20, 6};
    // Makes the change since the last episode start at 0.
    _lastEpisode = _points;
}

Tree Attributes::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "attributes", _points);
    saveVariable(tree, "prevAttributes", _lastEpisode);
    return tree;
}

void Attributes::load(const Tree& tree)
{
    const auto read = [&](const char* key, std::array<int, COUNT>& points) {
        std::vector<int> saved = loadVariable(tree, key, std::vector<int>{});
        // A list that is missing or too short is filled up with zeros, and a longer one is cut, so
        // the copy fits the array.
        saved.resize(COUNT);
        std::copy(saved.begin(), saved.end(), points.begin());
    };
    read("attributes", _points);
    read("prevAttributes", _lastEpisode);
}
