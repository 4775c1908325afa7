#include "life/money/car/Cars.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/Car.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "tests/life/FirstDay.h"

namespace {

struct CarsTest : FirstDay {
    Cars& cars = life.cars();

    int queued(const std::string& event) const { return int(datesOf(event).size()); }
};

TEST_F(CarsTest, whatACarCosts)
{
    const int prices2013[]{130000, 145000, 250000, 1350000};
    const int prices2014[]{135200, 150800, 260000, 1403999};
    for (int type = 0; type < 4; ++type) {
        EXPECT_EQ(Car::getCarValue(type, Prices::BASE_YEAR), prices2013[type]);
        EXPECT_EQ(Car::getCarValue(type), prices2014[type]);
    }
    cars.buyCar(Car::TYPE_TOYOTA);
    const std::vector<std::pair<const char*, int>> rows{
        {"car_insurance0", 167}, {"servicing0", 44}, {"road_tax0", 64}, {"petrol0", 187}, {"parking_erp0", 443}};
    for (const auto& [id, amount] : rows)
        EXPECT_EQ(life.lifestyle().getExpense(id)->amount(), amount) << id;

    life.player().setIsMarried(true);
    cars.addSpouseCarContribution();
    EXPECT_EQ(life.account().cash(), 100 + 452);
}

TEST_F(CarsTest, carsLoseValueUntilTheCertificateIsRenewed)
{
    Car& car = cars.buyCar(Car::TYPE_TOYOTA);
    const auto valueIn2013 = [&] { // the years since then are 4 percent each
        const int years = life.gameTimeline().currentDate().year() - 2013;
        return int(std::lround(car.getCarSaleValue() / std::pow(1.04, years) / 100) * 100);
    };
    letDaysPass(364);
    EXPECT_EQ(valueIn2013(), 88000);
    letDaysPass(366);
    EXPECT_EQ(valueIn2013(), 75000);
    letDaysPass(10 * 365);
    EXPECT_EQ(valueIn2013(), 15000);

    EXPECT_NE(car.payForCoeRenewal(), "");
    life.account().initSavings(200000);
    EXPECT_EQ(car.payForCoeRenewal(), "");
    EXPECT_EQ(valueIn2013(), 88000);
}

TEST_F(CarsTest, theFirstCarMayMeetACarelessDriver)
{
    const int first = cars.buyCar(Car::TYPE_TOYOTA).index();
    letDaysPass(1);
    const int second = cars.buyCar(Car::TYPE_BMW).index();
    EXPECT_EQ(queued(CommonEvents::ID_CAR_ACCIDENT_OTHER), 1);
    EXPECT_EQ(queued(CommonEvents::ID_COE_EXPIRE), 2);

    cars.sellCar(second);
    EXPECT_EQ(queued(CommonEvents::ID_CAR_ACCIDENT_OTHER), 1);
    ASSERT_EQ(queued(CommonEvents::ID_COE_EXPIRE), 1);
    cars.sellCar(first);
    EXPECT_EQ(queued(CommonEvents::ID_CAR_ACCIDENT_OTHER), 0);
    EXPECT_EQ(queued(CommonEvents::ID_COE_EXPIRE), 0);
    EXPECT_TRUE(life.lifestyle().recurringExpenses().empty());

    cars.buyCar(Car::TYPE_TOYOTA);
    EXPECT_EQ(queued(CommonEvents::ID_CAR_ACCIDENT_OTHER), 1);
}

TEST_F(CarsTest, onlyStressedDriversCauseAccidents)
{
    life.gameTimeline().startGame();
    cars.buyCar(Car::TYPE_TOYOTA);
    life.attributes().setAttribute(Attributes::STRESS, 19);
    cars.addAccidentPlayerDate();
    EXPECT_EQ(queued(CommonEvents::ID_CAR_ACCIDENT_PLAYER), 0);
    life.attributes().setAttribute(Attributes::STRESS, 100);
    cars.addAccidentPlayerDate();
    EXPECT_EQ(queued(CommonEvents::ID_CAR_ACCIDENT_PLAYER), 1);
}

}
