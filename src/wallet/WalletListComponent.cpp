#include "wallet/WalletListComponent.h"

#include "base/Constants.h"
#include "stage/Quad.h"
#include "stage/Stage.h"

WalletListComponent::WalletListComponent(double top, double foot)
    : _window(addChild(std::make_shared<Container>()))
{
    const double height = Stage::HEIGHT - Constants::WALLET_TOP_YPOS - top - foot - Constants::WALLET_PADDING;
    _window->setY(top);
    _window->setClipRect(Rectangle{0, 0, Stage::WIDTH, height});
    _window->addChild(std::make_shared<Quad>(Stage::WIDTH, height))->setAlpha(0); // to take hold of between the rows
    _table = _window->addChild(std::make_shared<Container>());
}

double WalletListComponent::bottomOfWindow() const
{
    return _window->y() + _window->clipRect()->height;
}

void WalletListComponent::initScrollHandler()
{
    const double height = _window->clipRect()->height;
    _scrolling.init(ScrollHandler::VERTICAL, height, 0, *_window, *_table);
    const double end = std::min(0.0, height - _table->height());
    _table->setY(std::clamp(_table->y(), end, 0.0));
}

void WalletListComponent::scrollToTop()
{
    _scrolling.stop();
    _table->setY(0);
    _scrolling.resetDragDistance();
}
