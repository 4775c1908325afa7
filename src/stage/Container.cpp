/*
 * Keeps a list of shared children, bottom first, and a plain pointer from each child back to its
 * parent. Adding and removing change both sides together and tell the child's listeners and the
 * stage. Bounds, touches and drawing pass down the same list, each child's matrix leading from its
 * own space to this one.
 */
#include "stage/Container.h"

#include "stage/Painter.h"
#include "stage/Stage.h"

Container::~Container()
{
    // Others may still hold a child, whose plain parent pointer would otherwise point at freed
    // memory.
    for (const auto& child : _children)
        child->_parent = nullptr;
}

void Container::insert(std::shared_ptr<DisplayObject> child, int index)
{
    // A child that is already here only changes its place and sends no events.
    if (child->_parent == this) {
        setChildIndex(*child, index);
        return;
    }
    child->removeFromParent();
    // Clamped only after the child has left its old parent, as listeners may have changed this
    // list meanwhile.
    index = std::clamp(index, 0, numChildren());
    _children.insert(_children.begin() + index, child);
    child->_parent = this;
    // The parent is set by now, so the event can bubble up and stage() can find the stage.
    child->dispatchEventWith(Event::ADDED, true);
    if (Stage* stage = child->stage())
        stage->joined(*child);
}

void Container::removeChild(DisplayObject& child)
{
    if (child._parent != this || child._isLeaving)
        return;
    // Keeps the child alive when the list gives up its share, and is what the erase below compares
    // with.
    const auto alive = child.shared_from_this();
    // Whoever hears this may ask for the same again.
    child._isLeaving = true;
    // Sent while the child still hangs here, so that the event bubbles through the old ancestors
    // and the stage can still be found.
    child.dispatchEventWith(Event::REMOVED, true);
    if (Stage* stage = child.stage())
        stage->left(child);
    child._isLeaving = false;
    std::erase(_children, alive);
    if (child._parent == this)
        child._parent = nullptr; // else whoever heard it has given it a new place
    Stage::keepUntilFrameEnds(alive);
}

void Container::removeChildren()
{
    // Goes through a copy, because removeChild erases from the list and listeners may change it
    // too.
    for (const auto& child : std::vector(_children))
        removeChild(*child);
}

DisplayObject* Container::childByName(const std::string& name) const
{
    const auto found
        = std::find_if(_children.begin(), _children.end(), [&](const auto& child) { return child->_name == name; });
    return found == _children.end() ? nullptr : found->get();
}

int Container::childIndex(const DisplayObject& child) const
{
    const auto found
        = std::find_if(_children.begin(), _children.end(), [&](const auto& other) { return other.get() == &child; });
    return found == _children.end() ? -1 : int(found - _children.begin());
}

void Container::setChildIndex(DisplayObject& child, int index)
{
    const int old = childIndex(child);
    if (old < 0)
        return;
    const auto moving = _children[std::size_t(old)];
    _children.erase(_children.begin() + old);
    // The limit counts the list without the child: of three, index 3 becomes 2, which is the top.
    _children.insert(_children.begin() + std::clamp(index, 0, numChildren()), moving);
}

bool Container::contains(const DisplayObject& object) const
{
    const DisplayObject* ancestor = &object;
    while (ancestor && ancestor != this)
        ancestor = ancestor->_parent;
    return ancestor == this;
}

void Container::setClipRect(std::optional<Rectangle> rectangle)
{
    _clipRect = rectangle;
}

Rectangle Container::localBounds() const
{
    return boundsWithin({});
}

Rectangle Container::boundsWithin(const Matrix& matrix) const
{
    // Without children there is still a place: a rectangle of no size where the own origin falls.
    if (_children.empty()) {
        const Point origin = matrix * Point{};
        return {origin.x, origin.y, 0, 0};
    }
    // Starts from the first child, not from an empty rectangle, so that the container's origin
    // does not stretch the result.
    Rectangle result = _children.front()->boundsWithin(matrix * _children.front()->matrix());
    for (std::size_t i = 1; i < _children.size(); ++i)
        result = result.united(_children[i]->boundsWithin(matrix * _children[i]->matrix()));
    return _clipRect ? result.intersection(matrix.bounds(*_clipRect)) : result;
}

DisplayObject* Container::hitTest(Point point)
{
    if (!visible() || !touchable() || (_clipRect && !_clipRect->contains(point)))
        return nullptr;
    // From the top down, so that what is drawn last is hit first. A child scaled to 0 is passed
    // over, since its matrix has no inverse. The container never answers with itself.
    for (auto child = _children.rbegin(); child != _children.rend(); ++child) {
        const bool isNothing = (*child)->scaleX() == 0 || (*child)->scaleY() == 0;
        if (DisplayObject* hit = isNothing ? nullptr : (*child)->hitTest((*child)->matrix().inverse() * point))
            return hit;
    }
    return nullptr;
}

void Container::draw(Painter& painter)
{
    // When a clip is set but the painter returns nothing, the children are skipped. Otherwise the
    // returned value goes back to unclip once they are drawn.
    const auto outside = _clipRect ? painter.clip(*_clipRect) : std::nullopt;
    if (!_clipRect || outside) {
        for (const auto& child : _children)
            painter.paint(*child);
    }
    if (outside)
        painter.unclip(*outside);
}
