#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

// What the story remembers: who was met, what was refused, who has died.
class SpecialEvents : public ILoadable {
public:
    // A date that the story has not set yet.
    static Date FUTURE_DATE() { return {3000, 0, 1}; }

    bool isFirstFriendMarriedShown() const { return _isFirstFriendMarriedShown; }
    void setIsFirstFriendMarriedShown(bool value) { _isFirstFriendMarriedShown = value; }
    bool isFirstFriendSecondChildShown() const { return _isFirstFriendSecondChildShown; }
    void setIsFirstFriendSecondChildShown(bool value) { _isFirstFriendSecondChildShown = value; }
    const Date& gradTripDate() const { return _gradTripDate; }
    void setGradTripDate(const Date& date) { _gradTripDate = date; }
    const Date& setHobbiesDate() const { return _setHobbiesDate; }
    void setSetHobbiesDate(const Date& date) { _setHobbiesDate = date; }
    const Date& wisdomToothDate() const { return _wisdomToothDate; }
    void setWisdomToothDate(const Date& date) { _wisdomToothDate = date; }
    bool isFoodExpenseNoticeShown() const { return _isFoodExpenseNoticeShown; }
    void setIsFoodExpenseNoticeShown(bool value) { _isFoodExpenseNoticeShown = value; }
    bool isTransportExpenseNoticeShown() const { return _isTransportExpenseNoticeShown; }
    void setIsTransportExpenseNoticeShown(bool value) { _isTransportExpenseNoticeShown = value; }
    bool isShoppingExpenseNoticeShown() const { return _isShoppingExpenseNoticeShown; }
    void setIsShoppingExpenseNoticeShown(bool value) { _isShoppingExpenseNoticeShown = value; }
    bool isWisdomToothRemoved() const { return _isWisdomToothRemoved; }
    void setIsWisdomToothRemoved(bool value) { _isWisdomToothRemoved = value; }
    int wisdomToothRejectedCount() const { return _wisdomToothRejectedCount; }
    void setWisdomToothRejectedCount(int count) { _wisdomToothRejectedCount = count; }
    bool isLegoSetBought() const { return _isLegoSetBought; }
    void setIsLegoSetBought(bool value) { _isLegoSetBought = value; }
    bool isLegolandVisited() const { return _isLegolandVisited; }
    void setIsLegolandVisited(bool value) { _isLegolandVisited = value; }
    bool isRetirementLifeCardUnlocked() const { return _isRetirementLifeCardUnlocked; }
    void setIsRetirementLifeCardUnlocked(bool value) { _isRetirementLifeCardUnlocked = value; }
    bool isFindAJobLifeCardUnlocked() const { return _isFindAJobLifeCardUnlocked; }
    void setIsFindAJobLifeCardUnlocked(bool value) { _isFindAJobLifeCardUnlocked = value; }
    bool isAdoptAPetLifeCardUnlocked() const { return _isAdoptAPetLifeCardUnlocked; }
    void setIsAdoptAPetLifeCardUnlocked(bool value) { _isAdoptAPetLifeCardUnlocked = value; }
    bool isDadDialysisThoughtUnlocked() const { return _isDadDialysisThoughtUnlocked; }
    void setIsDadDialysisThoughtUnlocked(bool value) { _isDadDialysisThoughtUnlocked = value; }
    bool isKidneyTransplantDone() const { return _isKidneyTransplantDone; }
    void setIsKidneyTransplantDone(bool value) { _isKidneyTransplantDone = value; }
    bool isDadAlive() const { return _isDadAlive; }
    void setIsDadAlive(bool value) { _isDadAlive = value; }
    bool isMumAlive() const { return _isMumAlive; }
    void setIsMumAlive(bool value) { _isMumAlive = value; }

    bool isMumDying() const; // she has said goodbye
    bool areParentsDead() const { return !_isDadAlive && !_isMumAlive; }
    void mourn(); // one of them
    bool isMourning() const;

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    // Every value with its name in the save, for reading and writing alike.
    template <class Self, class Visit>
    static void forEach(Self& self, Visit visit);

    bool _isFirstFriendMarriedShown = false;
    bool _isFirstFriendSecondChildShown = false;
    Date _gradTripDate = FUTURE_DATE();
    Date _setHobbiesDate = FUTURE_DATE();
    Date _wisdomToothDate = FUTURE_DATE();
    bool _isFoodExpenseNoticeShown = false;
    bool _isTransportExpenseNoticeShown = false;
    bool _isShoppingExpenseNoticeShown = false;
    bool _isWisdomToothRemoved = false;
    int _wisdomToothRejectedCount = 0;
    bool _isLegoSetBought = false;
    bool _isLegolandVisited = false;
    bool _isRetirementLifeCardUnlocked = false;
    bool _isFindAJobLifeCardUnlocked = false;
    bool _isAdoptAPetLifeCardUnlocked = false;
    bool _isDadDialysisThoughtUnlocked = false;
    bool _isKidneyTransplantDone = false;
    bool _isDadAlive = true;
    bool _isMumAlive = true;
    Date _mournedUntil; // long past for whoever has lost nobody
};
