#pragma once
#include "base/Entry.h"
#include "base/Signal.h"
#include "life/ILoadable.h"
#include "life/person/Kid.h"

#include <deque>

// The player's children, and the wish for another.
class Kids : public ILoadable {
public:
    static constexpr int CONCEIVE_READY = 0;
    static constexpr int CONCEIVE_TRYING = 1;
    static constexpr int CONCEIVE_CONCEIVED = 2;

    Signal<> onNewKidSignal;

    void attemptToConceive();
    void pregnancyTestDone() { _conceivingState = CONCEIVE_READY; } // it was negative
    bool isReadyToConceive() const { return _conceivingState == CONCEIVE_READY; }
    bool isConceived() const { return _conceivingState == CONCEIVE_CONCEIVED; }
    void giveBirth();

    void giveParentsPay() const;

    Kid& getKidAt(int position) { return entryOf(_kids, position, "child"); }
    const Kid& getKidAt(int position) const { return entryOf(_kids, position, "child"); }
    int getNumKids() const { return int(_kids.size()); }
    int getNumKidsBelowAge(int age) const;
    const std::deque<Kid>& getKids() const { return _kids; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _conceivingState = CONCEIVE_READY;
    std::deque<Kid> _kids; // in the order of birth; a child keeps its index for life
};
