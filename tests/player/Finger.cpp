#include "tests/player/Finger.h"

#include "events/TutorialTap.h"
#include "events/pages/TutorialCover.h"
#include "game/TutorialSwipe.h"
#include "life/questions/Question.h"
#include "life/story/Textures.h"
#include "stage/NativeTextField.h"
#include "stage/Sight.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "tests/player/Answers.h"
#include "velos/ButtonCustom.h"
#include "velos/Picker.h"
#include "velos/Slider.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double MOMENT = 1; // seconds until whatever eases in has done so
constexpr double SHEET_MOVES = 0.3; // up or down

// All of a kind in sight, the topmost first.
template <class Widget>
std::vector<Widget*> all()
{
    std::vector<Widget*> found;
    lookAround([&](DisplayObject& object) {
        if (auto* widget = dynamic_cast<Widget*>(&object))
            found.push_back(widget);
    });
    return found;
}

template <class Widget>
Widget* spot()
{
    const std::vector<Widget*> found = all<Widget>();
    return found.empty() ? nullptr : found.front();
}

template <class Widget>
Widget& find(const char* what, int which = 1)
{
    const std::vector<Widget*> found = all<Widget>();
    if (int(found.size()) < which)
        throw std::runtime_error(std::string{"There is no "} + what + " in sight.");
    return *found[std::size_t(which - 1)];
}

Point middleOf(const Rectangle& place)
{
    return {place.x + place.width / 2, place.y + place.height / 2};
}

Point middleOf(const DisplayObject& object)
{
    return middleOf(object.bounds(Stage::instance()));
}

}

Finger& Finger::tap(const std::string& what)
{
    beforeTap();
    return tap(_robot.placeOf(what));
}

Finger& Finger::tap(Point point)
{
    _robot.press(point).release();
    return *this;
}

std::string Finger::choose(int choice)
{
    const std::vector<ButtonCustom*> buttons = all<ButtonCustom>(); // the lowest first
    ButtonCustom& button = *buttons.at(buttons.size() - std::size_t(choice));
    tap(middleOf(button));
    return button.title().text();
}

// Closer and closer, until the slider says the amount.
Finger& Finger::slideTo(int amount, int which)
{
    constexpr int TRIES = 60;
    auto& slider = find<Slider>("slider", which);
    const auto [middle, y] = middleOf(slider);
    double left = middle - Stage::WIDTH, right = middle + Stage::WIDTH;
    _robot.press({middle, y});
    for (int i = 0; i < TRIES && slider.value() != amount; ++i) {
        const double x = (left + right) / 2;
        _robot.moveTo({x, y});
        (slider.value() < amount ? left : right) = x;
    }
    _robot.release();
    if (slider.value() != amount)
        throw std::runtime_error("The slider can't be put on " + std::to_string(amount) + ".");
    return *this;
}

Finger& Finger::turnTo(int row)
{
    auto& picker = find<Picker>("wheel");
    tap(middleOf(picker));
    turn(Stage::WIDTH / 2, row - picker.selectedIndex());
    tap("Done");
    _robot.wait(SHEET_MOVES);
    if (picker.selectedIndex() != row)
        throw std::runtime_error("The wheel can't be turned to row " + std::to_string(row) + ".");
    return *this;
}

std::string Finger::read() const
{
    const std::vector<std::string> texts = _robot.texts();
    const auto longest = std::max_element(
        texts.begin(), texts.end(), [](const auto& one, const auto& other) { return one.size() < other.size(); });
    return longest == texts.end() ? std::string{} : *longest;
}

Finger& Finger::turn(double wheel, int rows)
{
    constexpr double MIDDLE = 267, ROW_HEIGHT = 35, HOLD = 0.3, REST = 2;
    _robot.wait(SHEET_MOVES).press({wheel, MIDDLE}).wait(HOLD);
    for (int i = 1; i <= std::abs(rows); ++i)
        _robot.moveTo({wheel, MIDDLE - ROW_HEIGHT * i * (rows < 0 ? -1 : 1)}).wait(1 / 60.0);
    _robot.wait(HOLD).release().wait(REST);
    return *this;
}

Finger& Finger::write(const std::string& word)
{
    auto& field = find<NativeTextField>("field to write in");
    tap(middleOf(field));
    field.selectRange(0, int(field.text().size()));
    _robot.type(word);
    return *this;
}

Finger& Finger::swipe()
{
    _robot.drag({400, 250}, {250, 250}).wait(MOMENT);
    return *this;
}

Finger& Finger::pull(Point from, double distance)
{
    constexpr double HOLD = 0.3;
    _robot.press(from).wait(HOLD).moveTo({from.x + distance, from.y}).wait(HOLD).release().wait(MOMENT);
    return *this;
}

bool Finger::followHint()
{
    constexpr Point FINGERTIP{45, 22}; // of the hand that taps
    _robot.frame(MOMENT); // it eases in
    if (sees(Textures::TUTORIAL_OVERLAY)) {
        tap(Textures::TUTORIAL_OVERLAY);
    } else if (const auto* cover = spot<TutorialCover>()) {
        tap(middleOf(cover->hole()));
    } else if (spot<TutorialSwipe>()) {
        swipe();
    } else if (const auto* hand = spot<TutorialTap>()) {
        const Rectangle place = hand->bounds(Stage::instance());
        tap(Point{place.x + FINGERTIP.x, place.y + FINGERTIP.y});
    } else {
        return false;
    }
    return true;
}

void Finger::answer(const Question& question, const Reply& reply)
{
    const bool isYesNo = question.answer() == Question::YES_NO;
    if (!reply.leadsOn) {
        tap(isYesNo ? Textures::BTN_NO : Textures::BTN_BACK);
        return;
    }
    switch (question.answer()) {
    case Question::CHOICE: choose(*reply.value); return;
    case Question::LIST: turnTo(*reply.value - 1); break;
    case Question::AMOUNT: slideTo(*reply.value); break;
    case Question::WORD: write(reply.word); break;
    default: break;
    }
    tap(isYesNo ? Textures::BTN_YES : Textures::BTN_OK);
}
