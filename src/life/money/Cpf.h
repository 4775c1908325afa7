#pragma once

class Account;

// The rules of the Central Provident Fund: how much of a salary goes into which
// of its three accounts, and what those earn in a year. Percentages throughout.
class Cpf {
public:
    Cpf() = delete;

    static constexpr int CONTRIBUTION_WAGE_CEILING = 5000; // a month
    static constexpr double ORDINARY_ACCOUNT_INTEREST = 2.5;
    static constexpr double SPECIAL_ACCOUNT_INTEREST = 4;
    static constexpr double ADDITIONAL_INTEREST = 1;
    static constexpr int ADDITIONAL_COMBINED_CAP = 60000;
    static constexpr int ADDITIONAL_OA_CAP = 20000;

    static double getEmployeeContributionPercent(int age);
    static double getEmployerContributionPercent(int age); // on top of the salary
    static double getOrdinaryAccountContributionPercent(int age);
    static double getSpecialAccountContributionPercent(int age);
    static double getMedisaveAccountContributionPercent(int age);

    // What a salary pays into an account, in dollars.
    static int getShare(int salary, double percent);
    static int getSalaryAfterCpf(int salary, int age);
    static void compoundInterest(Account& account);
};
