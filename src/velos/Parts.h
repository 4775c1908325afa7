#pragma once
#include "stage/Event.h"
#include "velos/VeloButton.h"

#include <memory>
#include <string>

class Container;
class Image;
class RoundedQuad;
class TextField;

// The parts that every page is made of, in the game's own letters and pictures.

// One line that begins at the left. It is written smaller before anything is
// cut off, and a finger passes through it.
std::shared_ptr<TextField> makeLabel(const std::string& text, double width, double size, uint32_t color = 0);

// A text in the middle of its box, as many lines as it needs.
std::shared_ptr<TextField> makeText(
    const std::string& text, double width, double height, double size, uint32_t color = 0);

// The figure that belongs to a caption: it stands right behind the words already,
// wherever these are, and may reach as far as the right edge.
std::shared_ptr<TextField> makeFigure(const TextField& caption, double right, double size, uint32_t color);

std::shared_ptr<Image> makePicture(const std::string& name);

// Paper to write on: white for a result, sand for something to tap.
std::shared_ptr<RoundedQuad> makePlate(double width, double height, uint32_t color = 0xFFFFFF);

// Which of a few pages this one is.
std::shared_ptr<Container> makePageDots(int pages, int current);

// By the name of its picture. Who listens takes the event or nothing.
std::shared_ptr<VeloButton> makeButton(const std::string& picture);
template <class Owner, class Call>
std::shared_ptr<VeloButton> makeButton(const std::string& picture, Owner* owner, Call whenTapped)
{
    const auto button = makeButton(picture);
    button->addEventListener(Event::TRIGGERED, owner, std::move(whenTapped));
    return button;
}
