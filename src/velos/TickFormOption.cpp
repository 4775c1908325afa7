#include "velos/TickFormOption.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "velos/WalletConstants.h"

TickFormOption::TickFormOption(int index, double width, int fontSize)
    : FormOption(index, TYPE_SQUARE, width, 16, 2, fontSize, Fonts::POETSEN, WalletConstants::HEADER_BG_COLOR,
        WalletConstants::DEFAULT_BG_COLOR)
    , _tick(addChild(std::make_shared<Image>(AssetManager::instance().getTexture(Textures::ICON_TICK))))
{
    _tick->setScale(std::min(1.0, 20 / _tick->width())); // short of the words
    _tick->setVisible(false);
    _tick->setTouchable(false);
    TickFormOption::moveButton(_border->x(), _border->y());
}

void TickFormOption::select(bool isSelected)
{
    FormOption::select(false);
    _isSelected = isSelected;
    _tick->setVisible(isSelected);
}

void TickFormOption::moveButton(double x, double y)
{
    FormOption::moveButton(x, y);
    constexpr double INSET = 2;
    _tick->setPosition(
        _unselectedFill->x() + INSET, _unselectedFill->y() + _unselectedFill->height() - INSET - _tick->height());
}
