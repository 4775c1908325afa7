#include "flows/reviews/CardStrip.h"

#include "events/LifeCard.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonArrow.h"
#include "velos/Parts.h"

#include <utility>

namespace {

constexpr int MAX_CARDS = 6;
constexpr double CARD_HEIGHT = 45, PITCH = 63;

}

CardStrip::CardStrip(std::vector<LifeCardRecord> cards, bool leadSomewhere)
    : _cards(std::move(cards))
    , _leadSomewhere(leadSomewhere)
{
    showFrom(0);
}

void CardStrip::showFrom(int first)
{
    constexpr double NAME_SIZE = 10, LINES = 2, GAP = 1;
    removeChildren();
    const int last = std::min(first + MAX_CARDS, int(_cards.size()));
    double x = (Stage::WIDTH - (last - first) * PITCH) / 2;
    for (int i = first; i < last; ++i) {
        const LifeCardRecord& record = _cards[std::size_t(i)];
        const auto card = addChild(std::make_shared<LifeCard>(record.id(), record.count()));
        card->hideTitle();
        card->setScale(CARD_HEIGHT / card->height());
        card->setX(x + (PITCH - card->width()) / 2);
        card->setTouchable(_leadSomewhere);
        card->addEventListener(Event::TRIGGERED, this, [this, i] { tappedSignal.dispatch(i); });
        const auto name
            = addChild(makeText(LifeCards::getTitle(record.id()), PITCH, LINES * (NAME_SIZE + 2), NAME_SIZE));
        name->setVAlign(TextField::TOP);
        name->setPosition(x, CARD_HEIGHT + GAP);
        x += PITCH;
    }
    if (first > 0)
        addArrow(first - 1, false);
    if (last < int(_cards.size()))
        addArrow(first + 1, true);
}

void CardStrip::addArrow(int first, bool isNext)
{
    constexpr double EDGE = 27, SCALE = 0.5, SLIP = 12;
    const auto arrow = std::make_shared<ButtonArrow>();
    const double height = arrow->height();
    // A finger is larger than so small an arrow.
    const auto margin = arrow->addChild(std::make_shared<Quad>(arrow->width() + 2 * SLIP, height + 2 * SLIP, 0));
    margin->setPosition(-SLIP, -SLIP);
    margin->setAlpha(0);
    arrow->setScale(SCALE);
    arrow->setScaleX(isNext ? -SCALE : SCALE);
    arrow->setPosition(isNext ? Stage::WIDTH - EDGE : EDGE, (CARD_HEIGHT - height * SCALE) / 2);
    arrow->addEventListener(Event::TRIGGERED, this, [this, first] { showFrom(first); });
    addChild(arrow);
}
