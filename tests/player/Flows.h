#pragma once
#include <functional>
#include <map>
#include <string>

class Character;
class Diary;
class Expense;
class TaxBill;
class TuitionLoan;

// The longer conversations about money, held by somebody of simple character:
// with a bank, an estate agent, the hospital.
class Flows {
public:
    Flows(Character& character, Diary& diary, std::function<void(const std::string& eventId, int data)> play);

    // As the events name them; false for one that nobody here can hold.
    bool hold(const std::string& className, int data);
    static bool has(const std::string& className);

    static TuitionLoan planTuitionLoan(const Character& character);
    static std::string describe(const TaxBill& bill, bool isPaidAtOnce); // for the diary
    static std::string describe(const TuitionLoan& loan);
    static bool wantsAccidentInsurance(Character& character, Diary& diary);
    static int chooseWard(Character& character, Diary& diary); // -1: they stay with the national insurance
    // The sum somebody wants to be insured for, 0 for none; the diary knows it then.
    static int chooseIllnessCover(Character& character, Diary& diary);
    static int chooseLifeCover(Character& character, Diary& diary);

private:
    using Conversation = void (Flows::*)(int data);
    static const std::map<std::string, Conversation>& conversations();

    bool pay(const Expense& expense, bool isUnavoidable);

    void listen(int topic); // to somebody who explains the game
    void haveChild(int step);
    template <int PREPARATION>
    void prepareForChild(int data);
    template <int UPKEEP>
    void payForChild(int kid);

    void learnProfile(int);
    void borrowTuitionFee(int);
    void payTax(int);
    template <int CARD>
    void applyForCard(int);
    template <int CARD>
    void payCard(int);
    void insureAccidents(int);
    void insureHospital(int);
    void insureIllness(int);
    void insureLife(int);
    void renewCar(int);
    void adoptPet(int);
    void giveKidney(int);

    enum News { NONE, PREGNANCY, BIRTH };

    Character& _character;
    Diary& _diary;
    News _friendsKnow = NONE; // what they heard last
    std::function<void(const std::string& eventId, int data)> _play;
};
