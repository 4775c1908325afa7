#include "life/money/car/Cars.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/car/Car.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/IncomeTitle.h"

Cars::Cars() = default;
Cars::~Cars() = default;

Car& Cars::buyCar(int type)
{
    const auto car = std::make_shared<Car>(_nextCarIndex++, type);
    car->updateMonthlyExpenses();
    car->renewCoe();
    _cars.push_back(car);

    // One day somebody else doesn't look.
    if (_cars.size() == 1 && !_isCarAccidentOtherOver) {
        const Date month = today().plusMonths(Utils::getRandomInt(5, 95));
        const Date day{month.year(), month.month(), Utils::getRandomInt(2, 28)};
        life().gameTimeline().addGameEvent(day, CommonEvents::ID_CAR_ACCIDENT_OTHER);
    }
    return *car;
}

void Cars::sellCar(int index)
{
    if (!getCar(index))
        return;
    scrapCar(index);
    life().gameTimeline().addNextEvent(CommonEvents::ID_SOLD_CAR);
}

void Cars::scrapCar(int index)
{
    Car* car = getCar(index);
    if (!car)
        return;
    car->sell();
    std::erase_if(_cars, [=](const auto& other) { return other.get() == car; });
    if (!_cars.empty())
        return;
    if (!_isCarAccidentOtherOver)
        life().gameTimeline().removeGameEvent(CommonEvents::ID_CAR_ACCIDENT_OTHER);
    if (!_isCarAccidentPlayerOver)
        life().gameTimeline().removeGameEvent(CommonEvents::ID_CAR_ACCIDENT_PLAYER);
}

Car* Cars::getCar(int index) const
{
    const auto found = std::find_if(_cars.begin(), _cars.end(), [=](const auto& car) { return car->index() == index; });
    return found != _cars.end() ? found->get() : nullptr;
}

int Cars::getAllCarsValue() const
{
    int value = 0;
    for (const auto& car : _cars)
        value += car->getCarSaleValue();
    return value;
}

void Cars::addSpouseCarContribution()
{
    if (!life().player().isMarriedAndSpouseWorking())
        return;
    int half = 0;
    for (const auto& car : _cars)
        half += car->getMonthlyPayableAmount() / 2;
    const std::string title = IncomeTitle::getTitle(IncomeTitle::SPOUSE_CONTRIBUTION_CAR);
    life().account().addIncome({today(), title, half, Income::TYPE_SPOUSE_CAR_CONTRIBUTION});
}

void Cars::addAccidentPlayerDate()
{
    if (_isCarAccidentPlayerOver || _cars.empty())
        return;
    constexpr int CALM = 20;
    const int stress = life().attributes().getAttribute(Attributes::STRESS);
    if (stress < CALM || Utils::getRandomInt(0, 100) > stress)
        return;

    // Not among the first and last days, which belong to the story.
    constexpr int MARGIN = 3;
    const GameTimeline& timeline = life().gameTimeline();
    const Date first = timeline.episodeStartDate();
    const int days = timeline.episodeEndDate().dayNumber() - first.dayNumber();
    if (days < 2 * MARGIN)
        return;
    life().gameTimeline().addGameEvent(
        first.plusDays(Utils::getRandomInt(MARGIN, days - MARGIN)), CommonEvents::ID_CAR_ACCIDENT_PLAYER);
}

void Cars::reset()
{
    _nextCarIndex = 0;
    _isCarAccidentOtherOver = false;
    _isCarAccidentPlayerOver = false;
    _cars.clear();
}

Tree Cars::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "nextCarIndex", _nextCarIndex);
    saveVariable(tree, "isCarAccidentOtherOver", _isCarAccidentOtherOver);
    saveVariable(tree, "isCarAccidentPlayerOver", _isCarAccidentPlayerOver);
    tree["cars"] = saveList(_cars, [](const auto& car) { return car->save(); });
    return tree;
}

void Cars::load(const Tree& tree)
{
    _nextCarIndex = loadVariable(tree, "nextCarIndex", _nextCarIndex);
    _isCarAccidentOtherOver = loadVariable(tree, "isCarAccidentOtherOver", _isCarAccidentOtherOver);
    _isCarAccidentPlayerOver = loadVariable(tree, "isCarAccidentPlayerOver", _isCarAccidentPlayerOver);
    if (!hasVariable(tree, "cars"))
        return;
    _cars.clear();
    loadList(tree.at("cars"), [&](const Tree& saved) {
        _cars.push_back(std::make_shared<Car>(-1, Car::TYPE_TOYOTA));
        _cars.back()->load(saved);
    });
}
