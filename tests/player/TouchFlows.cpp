#include "tests/player/TouchFlows.h"

#include "life/money/HousingText.h"
#include "life/person/LifeCards.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "tests/player/Finger.h"

#include <map>
#include <stdexcept>

void TouchFlows::answer(const std::string& className, int data)
{
    static const std::map<std::string, Conversation> CONVERSATIONS{};
    const auto conversation = CONVERSATIONS.find(className);
    if (conversation != CONVERSATIONS.end())
        (this->*conversation->second)(data);
    else
        readOn();
}

bool TouchFlows::play(const std::string& lifeCard, const std::vector<int>& choices)
{
    static const std::map<std::string, Decision> DECISIONS{
        {LifeCards::ID_HOUSE, &TouchFlows::buyHome},
        {LifeCards::ID_CAR, &TouchFlows::buyCar},
        {LifeCards::ID_RETIRE, &TouchFlows::seeVisitor},
        {LifeCards::ID_FIND_A_JOB, &TouchFlows::seeVisitor},
        {LifeCards::ID_PET, &TouchFlows::seeVisitor},
    };
    const auto decision = DECISIONS.find(lifeCard);
    if (decision == DECISIONS.end())
        return false;
    _finger.tap("btnLifeCards");
    while (!_finger.reaches(lifeCard))
        _finger.swipe();
    _finger.tap(lifeCard);
    (this->*decision->second)(choices);
    return true;
}

void TouchFlows::readUntil(const char* button, const std::function<void()>& answerPage)
{
    constexpr int LONGEST = 30;
    for (int page = 0; !_finger.reaches(button); ++page) {
        if (page == LONGEST)
            throw std::runtime_error(std::string{"No page has a \""} + button + "\".");
        answerPage();
    }
}

void TouchFlows::buyHome(const std::vector<int>& choices)
{
    const int type = choices.at(0), cashPercentage = choices.at(1);
    const bool isShared = choices.at(2);
    const std::string plan = FlowText::getText(FlowText::HOUSING_REPAYMENT_PLAN_TITLE);
    const std::string rate = FlowText::getText(FlowText::HOUSING_FIXED_RATE);
    _finger.tap(Textures::BTN_OK).tap(Textures::BTN_OK).tap(HousingText::getName(type));
    readUntil(Textures::BTN_YES, [&] {
        if (_finger.sees(plan))
            _finger.slideTo(cashPercentage).slideTo(0, 2);
        _finger.tap(_finger.reaches(rate) ? rate : Textures::BTN_OK);
    });
    _finger.tap(isShared ? Textures::BTN_YES : Textures::BTN_NO);
}

void TouchFlows::buyCar(const std::vector<int>& choices)
{
    constexpr const char* CARS[]{
        Textures::BTN_TOYOTA, Textures::BTN_VOLKSWAGEN, Textures::BTN_BMW, Textures::BTN_FERRARI};
    const bool isShared = choices.at(1);
    _finger.tap(CARS[choices.at(0)]);
    readUntil(Textures::BTN_YES, [&] { _finger.tap(Textures::BTN_OK); });
    _finger.tap(isShared ? Textures::BTN_YES : Textures::BTN_NO);
}

void TouchFlows::readOn()
{
    for (const char* button : {Textures::BTN_OK, Textures::BTN_OK_BIG, Textures::BTN_YES}) {
        if (_finger.reaches(button)) {
            _finger.tap(button);
            return;
        }
    }
    if (!_finger.followHint())
        _finger.tap(Textures::BTN_CLOSE);
}
