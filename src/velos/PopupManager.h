#pragma once
#include <memory>
#include <vector>

class DisplayObject;
class PopupPersist;

// Everything that lies above a scene and stops the clock while it is up.
class PopupManager {
public:
    static PopupManager& instance();

    void add(DisplayObject& object); // on top of the stage; one that is listed is only raised
    void remove(DisplayObject& object); // off its parent, listed or not
    void removeAll(); // tells nobody

    std::shared_ptr<DisplayObject> top() const; // none if nothing is up
    bool hasPopup() const { return top() != nullptr; }
    bool hasFlow() const; // a visible one
    bool hasPanel() const; // a visible one that takes all of the screen, or nearly
    bool hasVisitor() const; // who has come with a visible one

private:
    void forget(const DisplayObject* object);
    bool has(bool (PopupPersist::*trait)() const) const;

    std::vector<std::weak_ptr<DisplayObject>> _popups; // the top-most last
};
