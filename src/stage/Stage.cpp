#include "stage/Stage.h"

#include "stage/NativeTextField.h"
#include "stage/Painter.h"

#include <utility>

namespace {

constexpr double STILL_A_TAP = 10; // points that a list may slip under the thumb

// What was taken off in this frame, and may still be in a call of its own.
std::vector<std::shared_ptr<DisplayObject>>& removed()
{
    static auto& objects = *new std::vector<std::shared_ptr<DisplayObject>>;
    return objects;
}

Point middleOf(const DisplayObject& object)
{
    const Rectangle area = object.localBounds();
    return object.localToGlobal({area.x + area.width / 2, area.y + area.height / 2});
}

// A list of their own: whoever hears the news may move things about.
std::vector<std::shared_ptr<DisplayObject>> withAllBelow(DisplayObject& object)
{
    std::vector<std::shared_ptr<DisplayObject>> all{object.shared_from_this()};
    for (std::size_t i = 0; i < all.size(); ++i) {
        if (const auto* container = dynamic_cast<Container*>(all[i].get())) {
            for (int child = 0; child < container->numChildren(); ++child)
                all.push_back(container->childAt(child));
        }
    }
    return all;
}

}

Stage& Stage::instance()
{
    // Held to the very end: others may say good-bye to it while they go.
    static const auto& stage = *new std::shared_ptr<Stage>(new Stage);
    return *stage;
}

void Stage::setScreenSize(double width, double height)
{
    if (width <= 0 || height <= 0)
        return;
    _screenSize = {width, height};
    const double scale = std::min(width / WIDTH, height / HEIGHT);
    _viewport = {(width - WIDTH * scale) / 2, (height - HEIGHT * scale) / 2, WIDTH * scale, HEIGHT * scale};
}

Point Stage::pixelAt(Point point) const
{
    return {_viewport.x + point.x * contentScale(), _viewport.y + point.y * contentScale()};
}

void Stage::paint(Painter& painter)
{
    painter.quad({0, 0, WIDTH, HEIGHT}, {_color, _color, _color, _color});
    if (const auto outside = painter.clip({0, 0, WIDTH, HEIGHT})) {
        draw(painter);
        painter.unclip(*outside);
    }
}

void Stage::render()
{
    SDL_Renderer* renderer = Painter::renderer();
    if (!renderer)
        return;
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderClear(renderer);
    Painter painter({contentScale(), 0, 0, contentScale(), _viewport.x, _viewport.y}, contentScale());
    paint(painter);
}

uint64_t Stage::look()
{
    uint64_t look = 0;
    Painter painter({contentScale(), 0, 0, contentScale(), _viewport.x, _viewport.y}, contentScale(), &look);
    paint(painter);
    return look;
}

Bitmap Stage::snapshot(double scale)
{
    const Rectangle area{0, 0, _viewport.width * scale, _viewport.height * scale};
    Bitmap picture(int(area.width + 0.5), int(area.height + 0.5), 0xFF000000 | _color);
    SDL_Renderer* renderer = Painter::renderer();
    SDL_Texture* target = renderer
        ? SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, picture.width, picture.height)
        : nullptr;
    if (!target)
        return picture;
    SDL_SetRenderTarget(renderer, target);
    SDL_SetRenderDrawColor(renderer, Uint8(_color >> 16), Uint8(_color >> 8), Uint8(_color), 255);
    SDL_RenderClear(renderer);
    {
        const double pixels = area.width / WIDTH;
        Painter painter({pixels, 0, 0, pixels, 0, 0}, pixels);
        paint(painter);
    }
    SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, picture.pixels.data(), picture.width * 4);
    SDL_SetRenderTarget(renderer, nullptr);
    SDL_DestroyTexture(target);
    for (uint32_t& pixel : picture.pixels)
        pixel |= 0xFF000000;
    return picture;
}

DisplayObject* Stage::hitTest(Point point)
{
    DisplayObject* hit = Rectangle{0, 0, WIDTH, HEIGHT}.contains(point) ? Container::hitTest(point) : nullptr;
    return hit ? hit : this;
}

void Stage::touch(Touch::Phase phase, Point pixel)
{
    const Point position{(pixel.x - _viewport.x) / contentScale(), (pixel.y - _viewport.y) / contentScale()};
    if (phase == Touch::BEGAN) {
        cancelTouch();
        DisplayObject* target = hitTest(position);
        NativeTextField* typing = NativeTextField::focused();
        if (typing && typing != target)
            typing->leaveFocus();
        _touch = Touch{phase, position, position, target->shared_from_this()};
        _touchedAt = middleOf(*target);
        _touched.clear();
        for (DisplayObject* object = target; object; object = object->parent())
            _touched.push_back(object->weak_from_this());
    }
    if (!_touch)
        return;
    _touch->phase = phase;
    _touch->previousPosition = _touch->position;
    _touch->position = position;
    if (const Point middle = middleOf(*_touch->target); _touch->target->stage())
        _touch->isNoTap |= std::hypot(middle.x - _touchedAt.x, middle.y - _touchedAt.y) > STILL_A_TAP;
    if (phase == Touch::ENDED && _touch->target->stage() && isCovered(*_touch->target))
        _touch->isNoTap = true;
    const Touch touch = *_touch;
    if (phase == Touch::ENDED)
        _touch.reset();
    tell(touch);
}

// Has something come up between the finger and what it came down on?
bool Stage::isCovered(const DisplayObject& target)
{
    const auto branchOf = [this](const DisplayObject* object) {
        while (object != this && object->parent() != this)
            object = object->parent();
        return object;
    };
    const DisplayObject* above = branchOf(hitTest(_touch->position));
    return above != this && above != branchOf(&target);
}

void Stage::cancelTouch()
{
    constexpr double FAR_AWAY = -100000; // over no button
    takeNoTap();
    if (_touch)
        touch(Touch::ENDED, {FAR_AWAY, FAR_AWAY});
}

void Stage::takeNoTap()
{
    if (_touch)
        _touch->isNoTap = true;
}

void Stage::tell(const Touch& touch)
{
    // When the object has left under the finger, what held it still hears how
    // the touch goes on: a list must learn that the drag is over.
    for (const auto& touched : _touched) {
        const auto object = touched.lock();
        if (!object || !object->stage())
            continue;
        Touch toTell = touch;
        toTell.target = object;
        TouchEvent event(toTell);
        object->dispatchEvent(event);
        return;
    }
}

void Stage::joined(DisplayObject& object)
{
    for (const auto& one : withAllBelow(object)) {
        if (!one->stage())
            continue;
        watchFrames(*one);
        one->dispatchEventWith(Event::ADDED_TO_STAGE);
    }
}

void Stage::left(DisplayObject& object)
{
    for (const auto& one : withAllBelow(object))
        one->dispatchEventWith(Event::REMOVED_FROM_STAGE);
}

void Stage::watchFrames(DisplayObject& object)
{
    std::erase_if(_frameListeners, [&](const auto& listener) { return listener.lock().get() == &object; });
    if (object.hasEventListener(Event::ENTER_FRAME))
        _frameListeners.push_back(object.weak_from_this());
}

void Stage::keepUntilFrameEnds(std::shared_ptr<DisplayObject> object)
{
    removed().push_back(std::move(object));
}

void Stage::releaseRemoved()
{
    // What goes may hold others that leave their parents only now.
    while (!removed().empty())
        std::exchange(removed(), {}).clear();
}

void Stage::enterFrame(double seconds)
{
    // Only now, because whoever leaves may still begin to listen on the way out.
    std::erase_if(_frameListeners, [](const auto& listener) {
        const auto object = listener.lock();
        return !object || !object->stage();
    });
    const std::vector<std::shared_ptr<DisplayObject>> snapshot(_frameListeners.begin(), _frameListeners.end());
    Event event(Event::ENTER_FRAME, false, seconds);
    for (const auto& listener : snapshot) {
        if (listener->stage())
            listener->dispatchEvent(event);
    }
}
