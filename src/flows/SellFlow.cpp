#include "flows/SellFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/PickToggle.h"
#include "life/story/NpcId.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/ButtonArrow.h"

SellFlow::SellFlow()
{
    addVisitor(NpcId::ID_LOAN_OFFICER);
}

void SellFlow::showPossessions()
{
    constexpr int IN_SIGHT = 2;
    constexpr double SPACING = 5, Y = 34, SCALE = 0.85;
    addPopup();
    addText(FlowText::getText(FlowText::SELL_PICK), 10, 20, 17);
    const std::vector<Possession> all = possessions();
    const int end = std::min(_first + IN_SIGHT, int(all.size()));
    const auto tiles = std::make_shared<Container>();
    for (int i = _first; i < end; ++i) {
        const auto& [index, picture, name] = all[std::size_t(i)];
        const auto tile = tiles->addChild(std::make_shared<PickToggle>(picture, picture, name));
        tile->setX((i - _first) * (tile->width() + SPACING));
        tile->addEventListener(Event::TRIGGERED, this, [this, index = index] {
            _chosen = index;
            goOn(OFFER);
        });
    }
    tiles->setScale(SCALE);
    place(tiles, (_container->childAt(0)->width() - tiles->width()) / 2, Y);
    addArrow(_first - 1, false, _first > 0);
    addArrow(_first + 1, true, end < int(all.size()));
    addBackButton();
}

void SellFlow::addArrow(int first, bool isNext, bool leadsOn)
{
    constexpr double EDGE = 12, SCALE = 0.7, MIDDLE = 76;
    const auto arrow = std::make_shared<ButtonArrow>();
    const double height = arrow->height() * SCALE;
    arrow->setScale(SCALE);
    arrow->setScaleX(isNext ? -SCALE : SCALE);
    arrow->setEnabled(leadsOn);
    arrow->addEventListener(Event::TRIGGERED, this, [this, first] {
        _first = first;
        update(PICK);
    });
    place(arrow, isNext ? _container->childAt(0)->width() - EDGE : EDGE, MIDDLE - height / 2);
}

void SellFlow::tell(const std::string& words, int amount, double wordsHeight)
{
    constexpr double TOP_OF_WORDS = 12;
    addDialogBubble();
    addText(words, TOP_OF_WORDS, wordsHeight, 17);
    addText(dollars(amount), TOP_OF_WORDS + wordsHeight, 32, 28, Constants::UI_FONT_COLOR);
}
