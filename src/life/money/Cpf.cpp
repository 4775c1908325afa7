#include "life/money/Cpf.h"

#include "base/Money.h"
#include "life/money/Account.h"

namespace {

struct AgeBand {
    int lastAge;
    double employee; // taken off the salary; the employer adds the rest
    double ordinary, special, medisave;
};

constexpr AgeBand BANDS[] = {
    {35, 20, 23, 6, 8},
    {45, 20, 21, 7, 9},
    {50, 20, 19, 8, 10},
    {55, 19, 14, 10.5, 10.5},
    {60, 13, 12, 2.5, 10.5},
    {65, 7.5, 3.5, 2, 10.5},
    {1000, 5, 1, 1, 10.5},
};

const AgeBand& bandOf(int age)
{
    return *std::find_if(
        std::begin(BANDS), std::end(BANDS) - 1, [&](const AgeBand& band) { return age <= band.lastAge; });
}

}

double Cpf::getEmployeeContributionPercent(int age)
{
    return bandOf(age).employee;
}
double Cpf::getEmployerContributionPercent(int age)
{
    const AgeBand& band = bandOf(age);
    return band.ordinary + band.special + band.medisave - band.employee;
}
double Cpf::getOrdinaryAccountContributionPercent(int age)
{
    return bandOf(age).ordinary;
}
double Cpf::getSpecialAccountContributionPercent(int age)
{
    return bandOf(age).special;
}
double Cpf::getMedisaveAccountContributionPercent(int age)
{
    return bandOf(age).medisave;
}

int Cpf::getShare(int salary, double percent)
{
    return roundHalfUp(std::min(salary, CONTRIBUTION_WAGE_CEILING) * percent / 100);
}

int Cpf::getSalaryAfterCpf(int salary, int age)
{
    return salary - getShare(salary, getEmployeeContributionPercent(age));
}

void Cpf::compoundInterest(Account& account)
{
    const int ordinary = account.cpfOA(), special = account.cpfSA();
    // The first dollars earn a little more, and all of that goes to the special account.
    const int ordinaryPart = std::min(ordinary, ADDITIONAL_OA_CAP);
    const int extraBase = ordinaryPart + std::min(special, ADDITIONAL_COMBINED_CAP - ordinaryPart);
    const int extra = wholeDollars(extraBase * ADDITIONAL_INTEREST / 100);
    account.setCpfOA(wholeDollars(ordinary + ordinary * ORDINARY_ACCOUNT_INTEREST / 100));
    account.setCpfSA(wholeDollars(special + special * SPECIAL_ACCOUNT_INTEREST / 100) + extra);
}
