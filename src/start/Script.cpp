#include "start/Script.h"

#include "base/Text.h"
#include "stage/Device.h"
#include "stage/NativeTextField.h"
#include "stage/Sight.h"
#include "stage/Stage.h"
#include "start/Roads.h"

#include <fstream>
#include <iostream>

namespace {

constexpr double FRAME = 1 / 60.0;
constexpr double PATIENCE = 20; // seconds of the game

DisplayObject* find(const std::string& what)
{
    DisplayObject* found = nullptr;
    lookAround([&](DisplayObject& object) {
        if (!found && isCalled(object, what))
            found = &object;
    });
    return found;
}

void wait(double seconds)
{
    for (; seconds > FRAME / 2; seconds -= FRAME)
        Device::instance().frame(FRAME);
}

DisplayObject* waitFor(const std::string& what)
{
    for (double waited = 0; waited < PATIENCE; waited += FRAME) {
        if (DisplayObject* found = find(what))
            return found;
        wait(FRAME);
    }
    return nullptr;
}

void tap(const DisplayObject& object)
{
    Stage& stage = Stage::instance();
    const Rectangle area = object.bounds(stage);
    const Point pixel = stage.pixelAt({area.x + area.width / 2, area.y + area.height / 2});
    stage.touch(Touch::BEGAN, pixel);
    wait(FRAME);
    stage.touch(Touch::ENDED, pixel);
    wait(FRAME);
}

}

bool Script::play()
{
    std::ifstream file(_file);
    if (!file)
        std::cerr << "The script " << _file << " can't be read.\n";
    std::string line;
    while (std::getline(file, line)) {
        const auto blank = std::min(line.find(' '), line.size());
        const std::string step = line.substr(0, blank), what = trim(line.substr(blank));
        if (step == "wait") {
            wait(toNumber(what));
        } else if (step == "back") {
            Device::instance().backKeySignal.dispatch();
        } else if (step == "open" && _roads.open(what)) {
            continue;
        } else if (step == "type" && NativeTextField::focused()) {
            NativeTextField::focused()->type(what);
        } else if (step == "see" || step == "tap") {
            const DisplayObject* object = waitFor(what);
            if (!object) {
                std::cerr << "\"" << what << "\" never came.\n";
                return false;
            }
            if (step == "tap")
                tap(*object);
        } else if (!step.empty() && !step.starts_with('#')) {
            std::cerr << "The script says \"" << line << "\", which means nothing.\n";
            return false;
        }
        Stage::instance().render();
    }
    return file.eof();
}
