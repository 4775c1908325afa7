#pragma once
#include "life/ILoadable.h"

#include <memory>
#include <vector>

class Car;

// The cars that the player owns, and the accidents that come with them.
class Cars : public ILoadable {
public:
    Cars();
    ~Cars() override;

    // When a certificate runs out, the owner pays (Car::payForCoeRenewal) or scraps.
    Car& buyCar(int type);
    void sellCar(int index); // somebody will have a word about it
    void scrapCar(int index);

    Car* getCar(int index) const;
    int getAllCarsValue() const;
    int numCarsOwn() const { return int(_cars.size()); }
    const std::vector<std::shared_ptr<Car>>& cars() const { return _cars; }

    void addSpouseCarContribution(); // a working spouse pays half
    void addAccidentPlayerDate(); // a stressed driver may have one in this episode

    // Each of the two happens once in a life.
    void accidentOtherHappened() { _isCarAccidentOtherOver = true; }
    void accidentPlayerHappened() { _isCarAccidentPlayerOver = true; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _nextCarIndex = 0;
    bool _isCarAccidentOtherOver = false;
    bool _isCarAccidentPlayerOver = false;
    std::vector<std::shared_ptr<Car>> _cars;
};
