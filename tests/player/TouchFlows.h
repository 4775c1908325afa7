#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

class Character;
class Diary;
class Finger;

// The longer conversations of Flows, held on the screen.
class TouchFlows {
public:
    // Whatever is bought has to be paid, and warnings to be read: `settle` does both.
    TouchFlows(Character& character, Diary& diary, Finger& finger, std::function<void()> settle)
        : _character(character)
        , _diary(diary)
        , _finger(finger)
        , _settle(std::move(settle))
    {
    }

    // The page that is open now, which may have been refused an answer already. One
    // that is no decision gets an OK until it is gone.
    void answer(const std::string& className, int data, bool isAskedAgain);
    static bool has(const std::string& className); // of a decision

    // The big decisions: what Plans has chosen is done on the pages of its life card,
    // or in the wallet.
    // False where nobody knows these pages yet.
    bool play(const std::string& lifeCard, const std::vector<int>& choices);

private:
    using Conversation = void (TouchFlows::*)(int data);
    using Decision = void (TouchFlows::*)(const std::vector<int>& choices);
    static const std::map<std::string, Conversation>& conversations();

    void readOn();
    void listen(int) { readOn(); }
    void haveChild(int step);
    template <int PREPARATION>
    void prepareForChild(int data);
    template <int UPKEEP>
    void payForChild(int kid);
    void borrowTuitionFee(int);
    void learnProfile(int);
    void payTax(int);
    void renewCar(int);
    void insureAccidents(int);
    void insureHospital(int);
    void insureIllness(int);
    void insureLife(int);
    void adoptPet(int);

    template <int CARD>
    void applyForCard(int);
    template <int CARD>
    void payCard(int);

    void readUntil(const char* button, const std::function<void()>& answerPage);
    void marry(const std::vector<int>& choices);
    void buyHome(const std::vector<int>& choices);
    void buyCar(const std::vector<int>& choices);
    void sellHome(const std::vector<int>& choices);
    void sellCar(const std::vector<int>& choices);
    void sell(const std::function<bool()>& isSold);
    void wishForChild(const std::vector<int>&);
    void tradeShares(const std::vector<int>& choices);
    void seeVisitor(const std::vector<int>&) {} // who comes by because of the card

    Character& _character;
    Diary& _diary;
    Finger& _finger;
    const std::function<void()> _settle;
    bool _isAskedAgain = false;
};
