#include "tests/robot/Robot.h"

#include "base/Text.h"
#include "stage/Button.h"
#include "stage/Device.h"
#include "stage/Http.h"
#include "stage/Image.h"
#include "stage/NativeTextField.h"
#include "stage/Sight.h"
#include "stage/Stage.h"
#include "stage/TextField.h"

#include <chrono>
#include <filesystem>
#include <stdexcept>
#include <thread>
#include <utility>

namespace {

constexpr double FRAME = 1 / 60.0;

std::vector<DisplayObject*> allCalled(const std::string& what)
{
    std::vector<DisplayObject*> found, similar;
    lookAround([&](DisplayObject& object) {
        if (isCalled(object, what))
            found.push_back(&object);
        else if (contains(captionOf(object), what))
            similar.push_back(&object);
    });
    return found.empty() ? similar : found;
}

Rectangle placeInSight(const DisplayObject& object)
{
    return object.bounds(Stage::instance()).intersection({0, 0, Stage::WIDTH, Stage::HEIGHT});
}

Point middleOf(const DisplayObject& object)
{
    const Rectangle area = placeInSight(object);
    return {area.x + area.width / 2, area.y + area.height / 2};
}

// A caption can't be touched itself: the button round it is meant.
bool isReachable(DisplayObject& object)
{
    if (placeInSight(object).isEmpty())
        return false;
    const DisplayObject* hit = Stage::instance().hitTest(middleOf(object));
    for (const DisplayObject* one = &object; one; one = one->parent()) {
        if (const auto* button = dynamic_cast<const Button*>(one))
            return button->contains(*hit);
    }
    const Container* holder = dynamic_cast<Container*>(&object);
    if (!holder)
        holder = object.parent();
    for (int i = 0; i < 3 && holder && holder != &Stage::instance(); ++i, holder = holder->parent()) {
        if (holder->contains(*hit))
            return true;
    }
    return hit == &object;
}

}

Robot::Robot(int width, int height, const std::string& storageFolder)
{
    DeviceOptions options;
    options.width = width;
    options.height = height;
    options.headless = true;
    options.storageFolder = storageFolder;
    Device::instance().open(options);
}

Robot::~Robot()
{
    Device::instance().close();
}

Robot& Robot::wait(double seconds)
{
    for (double passed = 0; passed < seconds - FRAME / 2; passed += FRAME) {
        frame(FRAME);
        // A server takes its own time, not the robot's.
        if (Http::isBusy())
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return *this;
}

Robot& Robot::frame(double seconds)
{
    time([&] { Device::instance().frame(seconds); });
    whenFrameTook(std::exchange(_seconds, 0));
    return *this;
}

void Robot::time(const std::function<void()>& step)
{
    const auto started = std::chrono::steady_clock::now();
    step();
    _seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - started).count();
}

Robot& Robot::waitFor(const std::string& what, double atMost)
{
    for (double passed = 0; !sees(what); passed += FRAME) {
        if (passed > atMost)
            throw std::runtime_error("\"" + what + "\" never came. In sight: " + join(texts(), " | "));
        wait(FRAME);
    }
    return *this;
}

DisplayObject* Robot::find(const std::string& what) const
{
    const auto found = allCalled(what);
    return found.empty() ? nullptr : found.front();
}

std::vector<std::string> Robot::texts() const
{
    std::vector<std::string> texts;
    lookAround([&](DisplayObject& object) {
        if (const std::string caption = captionOf(object); !caption.empty())
            texts.insert(texts.begin(), caption);
    });
    return texts;
}

std::vector<std::string> Robot::faults() const
{
    constexpr double LEAST = 10; // points of a line that can be read
    std::vector<std::string> faults;
    lookAround([&](DisplayObject& object) {
        if (const auto* text = dynamic_cast<const TextField*>(&object)) {
            const Rectangle words = text->textBounds(), box = text->localBounds();
            if (words.width > box.width + 1 || words.height > box.height + 1)
                faults.push_back("too long for its box: " + text->text());
            else if (!words.isEmpty() && words.height < LEAST)
                faults.push_back("too small to read: " + text->text());
        }
        if (const auto* image = dynamic_cast<const Image*>(&object); image && !image->texture())
            faults.push_back("a picture is missing");
        if (const auto* button = dynamic_cast<const Button*>(&object); button && button->enabled()) {
            const DisplayObject* hit = Stage::instance().hitTest(middleOf(*button));
            while (hit && !dynamic_cast<const Button*>(hit))
                hit = hit->parent();
            if (hit && hit != button && hit->parent() == button->parent()) {
                const Point at = middleOf(*button);
                faults.push_back("a button lies under another at " + numberText(at.x) + ", " + numberText(at.y));
            }
        }
    });
    return faults;
}

Point Robot::placeOf(const std::string& what) const
{
    const auto found = allCalled(what);
    if (found.empty())
        throw std::runtime_error("\"" + what + "\" is not in sight. There is: " + join(texts(), " | "));
    for (DisplayObject* object : found) {
        if (isReachable(*object))
            return middleOf(*object);
    }
    throw std::runtime_error("\"" + what + "\" is covered or can't be touched.");
}

bool Robot::reaches(const std::string& what) const
{
    const auto found = allCalled(what);
    return std::any_of(found.begin(), found.end(), [](DisplayObject* object) { return isReachable(*object); });
}

Robot& Robot::tap(const std::string& what)
{
    const Point point = placeOf(what);
    return tap(point.x, point.y);
}

Robot& Robot::tap(double x, double y)
{
    return press({x, y}).wait(FRAME).release().wait(FRAME);
}

Robot& Robot::drag(Point from, Point to, double seconds)
{
    press(from);
    const int steps = std::max(2, int(seconds / FRAME));
    for (int i = 1; i <= steps; ++i) {
        wait(FRAME);
        moveTo({from.x + (to.x - from.x) * i / steps, from.y + (to.y - from.y) * i / steps});
    }
    return release().wait(FRAME);
}

Robot& Robot::touch(Touch::Phase phase, Point point)
{
    _finger = point;
    time([&] { Stage::instance().touch(phase, Stage::instance().pixelAt(point)); });
    return *this;
}

Robot& Robot::type(const std::string& text)
{
    NativeTextField* field = NativeTextField::focused();
    if (!field)
        throw std::runtime_error("Nothing to type \"" + text + "\" into.");
    field->type(text);
    return wait(FRAME);
}

Robot& Robot::key(const std::string& name, bool shift)
{
    if (NativeTextField* field = NativeTextField::focused())
        field->press(name, shift);
    return wait(FRAME);
}

Robot& Robot::back()
{
    Device::instance().backKeySignal.dispatch();
    return wait(FRAME);
}

Robot& Robot::shot(const std::string& name)
{
    return shotIn(FERNWICK_SOURCE "/build/shots", name);
}

Robot& Robot::shotIn(const std::string& folder, const std::string& name)
{
    std::filesystem::create_directories(folder);
    Stage::instance().snapshot().savePng(folder + "/" + name + ".png");
    return *this;
}
