#include "wallet/WalletListComponent.h"

#include "base/Constants.h"
#include "stage/Quad.h"
#include "stage/Stage.h"

WalletListComponent::WalletListComponent(double top)
    : _window(addChild(std::make_shared<Container>()))
{
    const double height = Stage::HEIGHT - Constants::WALLET_TOP_YPOS - top - Constants::WALLET_PADDING;
    _window->setY(top);
    _window->setClipRect(Rectangle{0, 0, Stage::WIDTH, height});
    _window->addChild(std::make_shared<Quad>(Stage::WIDTH, height))->setAlpha(0); // to take hold of between the rows
    _table = _window->addChild(std::make_shared<Container>());
}

void WalletListComponent::initScrollHandler()
{
    constexpr double SLACK = 2;
    _scrolling.init(ScrollHandler::VERTICAL, _window->clipRect()->height, 0, *_window, *_table);
    _scrolling.setEndModifier(SLACK);
}

void WalletListComponent::scrollToTop()
{
    _scrolling.stop();
    _table->setY(0);
    _scrolling.resetDragDistance();
}
