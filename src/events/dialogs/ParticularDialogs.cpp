/*
 * Builds the dialogs of three questions that show more than their kind of answer calls for. Each
 * takes the layout of its base class and adds something of its own in the constructor: a picture,
 * a line to tap or a card. makeParticularDialog() picks one by the name of the question, or
 * returns null and so leaves the choice to its caller.
 */
#include "events/dialogs/ParticularDialogs.h"

#include "events/LifeCard.h"
#include "events/dialogs/McqDialog.h"
#include "events/pages/Blurb.h"
#include "life/money/insurance/TravelInsurance.h"
#include "life/person/LifeCards.h"
#include "life/questions/Question.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

namespace {

constexpr uint32_t SMALL_PRINT = 0x666666;

// The network of friends is asked with the second choice, where there is one.
struct FindNewJobDialog : McqDialog {
    explicit FindNewJobDialog(std::shared_ptr<Question> question)
        : McqDialog(std::move(question))
    {
        constexpr double HALF = 0.5;
        if (_buttons->numChildren() < 2)
            return;
        // The choices lie in _buttons in their order, so index 1 is the second. The base class has
        // centred the stack already, and a picture added now doesn't shift it.
        const DisplayObject& askFriends = *_buttons->childAt(1);
        const auto network = _buttons->addChild(makePicture(Textures::BTN_FACEBOOK));
        network->setScale(HALF);
        network->setTouchable(false);
        // The middle of the picture lies on the upper right corner of the button. It has been
        // scaled before, as its width and height count here.
        network->setPosition(
            askFriends.x() + askFriends.width() - network->width() / 2, askFriends.y() - network->height() / 2);
    }
};

// What it covers is told to whoever wants to know.
struct TravelInsuranceDialog : QuestionDialog {
    explicit TravelInsuranceDialog(std::shared_ptr<Question> question)
        : QuestionDialog(std::move(question))
    {
        constexpr double LETTERS = 15, GAP = 3, ABOVE_BUTTONS = 15, EDGE = 8;
        constexpr uint32_t PAPER = 0x502B23;
        const auto ask = addChild(std::make_shared<Container>());
        const auto icon = ask->addChild(makePicture(Textures::ICON_BLURB));
        const auto words = ask->addChild(
            makeLabel(MiscText::getText(MiscText::TRAVEL_INSURANCE_QUESTION), _text->width(), LETTERS, SMALL_PRINT));
        words->setX(icon->width() + GAP);
        icon->setY((words->height() - icon->height()) / 2);
        // The label is given the full width of the text, so its letters are measured instead, to
        // centre the line by what can be seen.
        const double width = words->x() + words->textBounds().width;
        // An unseen area that makes the line easier to hit: it reaches 8 above the words and 8
        // below.
        const auto reach = ask->addChild(std::make_shared<Quad>(width, words->height() + 2 * EDGE, 0));
        reach->setAlpha(0);
        reach->setY(-EDGE);
        ask->setPosition(center() - width / 2, topOfButtons() - ABOVE_BUTTONS - words->height());

        _explanation = addChild(std::make_shared<Blurb>(PAPER, 290));
        // The listener sits on the container that holds the words, so a bare pointer to them is
        // enough.
        ask->addEventListener(TouchEvent::TOUCH, this, [this, words = words.get()](Event& event) {
            if (static_cast<TouchEvent&>(event).touch().phase == Touch::ENDED)
                _explanation->explain(*words, TravelInsurance::getBlurb());
        });
    }
    std::shared_ptr<Blurb> _explanation;
};

struct LifeCardUnlockedDialog : QuestionDialog {
    explicit LifeCardUnlockedDialog(std::shared_ptr<Question> question)
        : QuestionDialog(std::move(question), ScaledSprites::POPUP_BIG, 2)
    {
        constexpr double SIZE = 0.4;
        constexpr const char* CARDS[]{LifeCards::ID_RETIRE, LifeCards::ID_FIND_A_JOB, LifeCards::ID_PET};
        addOkButton();
        // A type outside 0 to 2 shows the nearest card: -1 gives the first, 7 the last.
        const auto card = addChild(std::make_shared<LifeCard>(CARDS[std::clamp(_question->type(), 0, 2)]));
        card->setTouchable(false);
        card->setScale(SIZE);
        // With text down to 55, buttons from 215 and a card 120 high, the card stands at 75, with
        // 20 free above and below.
        card->setPosition(center() - card->width() / 2, (bottomOfText() + topOfButtons() - card->height()) / 2);
    }
};

}

std::shared_ptr<QuestionDialog> makeParticularDialog(const std::shared_ptr<Question>& question)
{
    // The names are compared as text: a question whose name changes gets a general dialog instead,
    // without any error.
    if (question->name() == "FindNewJobDialog")
        return std::make_shared<FindNewJobDialog>(question);
    if (question->name() == "TravelInsuranceDialog")
        return std::make_shared<TravelInsuranceDialog>(question);
    if (question->name() == "LifeCardUnlockedDialog")
        return std::make_shared<LifeCardUnlockedDialog>(question);
    return nullptr;
}
