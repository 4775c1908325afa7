#include "life/person/Kids.h"

#include "base/Random.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

void Kids::attemptToConceive()
{
    if (_conceivingState != CONCEIVE_READY)
        return;
    GameTimeline& calendar = life().gameTimeline();
    const Date today = calendar.currentDate();
    if (Random::life().real() < 0.5) {
        _conceivingState = CONCEIVE_CONCEIVED;
        if (_kids.empty()) {
            calendar.addGameEvent(today.plusMonths(2), CommonEvents::ID_KID_MATERNITY_CLOTHES);
            calendar.addGameEvent(today.plusMonths(7), CommonEvents::ID_KID_NURSERY_DECORATING);
        }
        const int days = Random::life().between(4, 18);
        calendar.addGameEvent(today.plusMonths(9).plusDays(days), CommonEvents::ID_KID_BORN);
    } else {
        _conceivingState = CONCEIVE_TRYING;
    }
    calendar.addGameEvent(today.plusDays(30), CommonEvents::ID_KID_RESULT);
}

void Kids::giveBirth()
{
    _conceivingState = CONCEIVE_READY;
    // Which events a childhood brings is asked of the child by its place here.
    _kids.emplace_back(getNumKids()).addFixedEvents();
    onNewKidSignal.dispatch();
}

void Kids::giveParentsPay() const
{
    for (const Kid& kid : _kids)
        kid.giveParentsPay();
}

int Kids::getNumKidsBelowAge(int age) const
{
    return int(std::count_if(_kids.begin(), _kids.end(), [age](const Kid& kid) { return kid.age() < age; }));
}

void Kids::reset()
{
    _conceivingState = CONCEIVE_READY;
    _kids.clear();
}

Tree Kids::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "conceivingState", _conceivingState);
    tree["kids"] = saveList(_kids, [](const Kid& kid) { return kid.save(); });
    return tree;
}

void Kids::load(const Tree& tree)
{
    _conceivingState = loadVariable(tree, "conceivingState", _conceivingState);
    _kids.clear();
    loadList(branch(tree, "kids"), [this](const Tree& kid) { _kids.emplace_back().load(kid); });
}
