#include "flows/car/CoeExpiryFlow.h"

#include "base/Utils.h"
#include "events/dialogs/WarningDialog.h"
#include "flows/car/CarPictures.h"
#include "life/GameManager.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarText.h"
#include "life/money/car/Cars.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"

namespace {

std::shared_ptr<Car> firstCar()
{
    const auto& cars = life().cars().cars();
    return cars.empty() ? nullptr : cars.front();
}

}

CoeExpiryFlow::CoeExpiryFlow()
    : _car(firstCar())
{
    if (_car)
        update(NOTICE);
    else
        addEventListener(Event::ADDED_TO_STAGE, this, [this] { hide(); });
}

void CoeExpiryFlow::buildPage(int page)
{
    addPopup();
    const int car = _car->type();
    switch (page) {
    case NOTICE: return ask();
    case RENEW:
        tell(FlowText::getText(FlowText::COE_EXPIRY_RENEW_CONTENT, dollars(Car::getCost(car, Car::COE))));
        break;
    case SCRAP: tell(FlowText::getText(FlowText::COE_EXPIRY_SCRAP_CONTENT, dollars(_car->getSellPrice()))); break;
    case RENEWED: tell(FlowText::getText(FlowText::COE_EXPIRY_RENEW_CONCLUDE, CarText::getName(car))); break;
    case SCRAPPED: tell(FlowText::getText(FlowText::COE_EXPIRY_SCRAP_CONCLUDE, CarText::getName(car))); break;
    }
    if (page == RENEW || page == SCRAP)
        addOkBackButtons();
    else
        addOkButton();
}

void CoeExpiryFlow::ask()
{
    addText(FlowText::getText(FlowText::COE_EXPIRY_CONTENT), 18, 66, 18);
    addChoice(FlowText::COE_EXPIRY_RENEW_TITLE, RENEW, 90);
    addChoice(FlowText::COE_EXPIRY_SCRAP_TITLE, SCRAP, 131);
}

void CoeExpiryFlow::tell(const std::string& text)
{
    addText(text, 20, 44, 18);
    const auto car = makePicture(CAR_PICTURES[_car->type()].icon);
    place(car, (_container->childAt(0)->width() - car->width()) / 2, 72);
}

void CoeExpiryFlow::addChoice(const char* words, Page page, double y)
{
    const auto button = std::make_shared<ButtonRed>(FlowText::getText(words));
    button->addEventListener(Event::TRIGGERED, this, [this, page] { goOn(page); });
    place(button, (_container->childAt(0)->width() - button->width()) / 2, y);
}

void CoeExpiryFlow::onNext()
{
    if (state() == SCRAP) {
        life().cars().scrapCar(_car->index());
        return update(SCRAPPED);
    }
    if (state() != RENEW)
        return hide();
    const std::string warning = _car->payForCoeRenewal();
    if (warning.empty())
        update(RENEWED);
    else
        WarningDialog::warn(warning);
}
