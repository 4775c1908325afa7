#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <memory>
#include <string>

// A dog or a cat: dear, and not cheap.
class Pet : public ILoadable, public std::enable_shared_from_this<Pet> {
public:
    static constexpr int TYPE_DOG = 0;
    static constexpr int TYPE_CAT = 1;
    static constexpr int FOOD_DRY = 0;
    static constexpr int FOOD_WET = 1;

    Pet() = default; // to load into
    // Moves in today, vaccinated; its whole life enters the calendar.
    Pet(int index, int type, const std::string& name, int gender, int foodType, const Date& dateBorn);

    int index() const { return _index; } // never given to another pet
    int type() const { return _type; }
    const std::string& name() const { return _name; }
    bool isMale() const;

    void updateFoodExpense(int foodType);
    void addLicenseEvent() const;
    void addVaccinationEvent(bool isVaccinatedNow = false);
    void vaccinate();
    void die();

    static int getAdoptionCost(int type);
    static int getVaccinationCost(int type);
    static int getFoodCost(int type, bool isWet, bool isBaseAmount = false); // a month
    static std::string getPetFoodButtonTitle(const std::string& label, int cost);

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void addDeathEvent() const;

    int _index = -1;
    int _type = TYPE_DOG;
    std::string _name;
    int _gender = 0;
    int _foodType = -1;
    int _yearLastVaccinated = 0;
    Date _dateBorn;
};
