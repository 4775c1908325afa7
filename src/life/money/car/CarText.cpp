#include "life/money/car/CarText.h"

#include "life/money/car/Car.h"

#include <iterator>

namespace {

struct Model {
    const char* brand;
    const char* name;
};

constexpr Model MODELS[]{
    {"Toyota", "Corolla Altis 1.6"},
    {"Volkswagen", "Beetle 1.2 TSI"},
    {"BMW", "520i"},
    {"Ferrari", "458 Spider"},
};

struct Line {
    const char* key;
    const char* title;
    const char* description;
};

constexpr Line LINES[]{
    {Car::OPEN_MARKET_VALUE, "Open Market Value",
        "The value of the car assessed by Singapore Customs during import including the purchase price, freight, "
        "insurance and handling"},
    {Car::COE, "Certificate of Entitlement",
        "With the supply of cars determined by a vehicle quota system, COE prices increase when demand goes up"},
    {Car::REGISTRATION_FEES, "Add. Registration Fees",
        "Tax calculated based on OMV that is paid to the government at the time of registration"},
    {Car::CUSTOM_DUTY, "Custom Duty", "The tax you pay to the government when you buy a car, including GST"},
    {Car::PREMIUM, "Premium", "The remaining costs that are marked up by the dealer or salesman"},
    {Car::TOTAL, "Total", ""},
    {Car::LOAN_INSTALLMENT, "Loan Installment", ""},
    {Car::INSURANCE, "Car Insurance", ""},
    {Car::SERVICING, "Servicing & Repairs", ""},
    {Car::ROAD_TAX, "Road Tax", ""},
    {Car::PETROL, "Petrol", ""},
    {Car::PARKING_ERP, "Parking & ERP", ""},
};

const Model* modelOf(int type)
{
    return type >= 0 && type < int(std::size(MODELS)) ? &MODELS[type] : nullptr;
}

}

std::string CarText::getName(int type)
{
    return getBrandName(type) + " " + getModelName(type);
}

std::string CarText::getBrandName(int type)
{
    const Model* model = modelOf(type);
    return model ? model->brand : "";
}

std::string CarText::getModelName(int type)
{
    const Model* model = modelOf(type);
    return model ? model->name : "";
}

std::string CarText::getTitle(const std::string& key)
{
    for (const Line& line : LINES) {
        if (key == line.key)
            return line.title;
    }
    return {};
}

std::string CarText::getDescription(const std::string& keyOrTitle)
{
    for (const Line& line : LINES) {
        if (keyOrTitle == line.key || keyOrTitle == line.title)
            return line.description;
    }
    return {};
}
