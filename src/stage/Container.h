#pragma once
#include "stage/DisplayObject.h"

// Holds other objects and draws them in their order, the last one on top. Its
// size is what its children cover.
class Container : public DisplayObject {
public:
    ~Container() override;

    // On top, or at a place counted from the bottom. One that has a parent
    // leaves it first, so that adding it again lifts it to the top. Returns
    // the child, to keep it or to go on with it.
    template <class Child>
    std::shared_ptr<Child> addChild(std::shared_ptr<Child> child)
    {
        insert(child, numChildren());
        return child;
    }
    template <class Child>
    std::shared_ptr<Child> addChildAt(std::shared_ptr<Child> child, int index)
    {
        insert(child, index);
        return child;
    }
    void removeChild(DisplayObject& child);
    void removeChildren();

    int numChildren() const { return int(_children.size()); }
    const std::shared_ptr<DisplayObject>& childAt(int index) const { return _children.at(std::size_t(index)); }
    DisplayObject* childByName(const std::string& name) const;
    int childIndex(const DisplayObject& child) const; // -1 when it is no child
    void setChildIndex(DisplayObject& child, int index);
    bool contains(const DisplayObject& object) const; // itself, a child, a child's child

    // Nothing shows, or can be touched, outside this part of its own space.
    const std::optional<Rectangle>& clipRect() const { return _clipRect; }
    void setClipRect(std::optional<Rectangle> rectangle);

    Rectangle localBounds() const override;
    DisplayObject* hitTest(Point point) override;

protected:
    void draw(Painter& painter) override;
    Rectangle boundsWithin(const Matrix& matrix) const override;

private:
    void insert(std::shared_ptr<DisplayObject> child, int index);

    std::vector<std::shared_ptr<DisplayObject>> _children;
    std::optional<Rectangle> _clipRect;
};
