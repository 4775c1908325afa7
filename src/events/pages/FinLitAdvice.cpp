#include "events/pages/FinLitAdvice.h"

#include "events/pages/FinLitTutorial.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "life/words/FinLitData.h"
#include "stage/Stage.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

namespace {

constexpr const char* NAMES[]{FinLitData::AUNT, FinLitData::UNCLE, FinLitData::COUSIN};
constexpr const char* FACES[]{Textures::ADVICE_AUNT, Textures::ADVICE_UNCLE, Textures::ADVICE_COUSIN};

std::shared_ptr<FinLitAdvice>& bar()
{
    static std::shared_ptr<FinLitAdvice> bar;
    return bar;
}

}

FinLitAdvice& FinLitAdvice::instance()
{
    if (!bar())
        bar() = std::make_shared<FinLitAdvice>();
    return *bar();
}

void FinLitAdvice::clear()
{
    if (bar())
        bar()->removeFromParent();
    bar().reset();
}

// The hands that point at these faces in the lessons know their places.
FinLitAdvice::FinLitAdvice()
{
    constexpr double FIRST = 140, SPACING = 15, TOP = 3;
    _speech = addChild(std::make_shared<FinLitSpeech>());
    addChild(ScaledSprites::getSprite(ScaledSprites::ADVICE_BAR))->setTouchable(false);
    double x = FIRST;
    for (int i = 0; i < int(_advisers.size()); ++i) {
        const auto button = addChild(makeButton(FACES[i], this, [this, i] { ask(i); }));
        button->setClicks(false); // the bubble is heard instead
        button->setPosition(x, TOP);
        x += button->width() + SPACING;
        _advisers[std::size_t(i)].button = button;
    }
}

void FinLitAdvice::show(const std::string& topic, bool isMoneyTools)
{
    constexpr int FRAMES = 20;
    constexpr double BRIGHTNESS = 0.2;
    const bool isNew = std::exchange(_topic, topic) != topic;
    for (Adviser& adviser : _advisers) {
        adviser.isHeard = adviser.isHeard && !isNew;
        if (adviser.isHeard || adviser.flash.isPlaying())
            continue;
        adviser.flash.init(*adviser.button, FRAMES, BRIGHTNESS);
        adviser.flash.play();
    }
    Stage::instance().addChild(shared_from_this());
    if (isMoneyTools || life().player().isFinLitTutorialShown())
        return;
    life().player().setIsFinLitTutorialShown(true);
    std::make_shared<FinLitTutorial>()->show();
}

void FinLitAdvice::hide()
{
    for (Adviser& adviser : _advisers)
        adviser.flash.stop();
    _speech->hide();
    removeFromParent();
}

void FinLitAdvice::ask(int index)
{
    Adviser& adviser = _advisers[std::size_t(index)];
    adviser.isHeard = true;
    adviser.flash.stop();
    _speech->moveTip(adviser.button->x() + adviser.button->width() / 2);
    _speech->showAdvice(FinLitData::getAdvice(_topic, NAMES[index]));
}
