#include "life/person/SpecialEvents.h"

#include "life/GameManager.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/story/Story.h"

template <class Self, class Visit>
void SpecialEvents::forEach(Self& self, Visit visit)
{
    visit("isFirstFriendMarriedShown", self._isFirstFriendMarriedShown);
    visit("isFirstFriendSecondChildShown", self._isFirstFriendSecondChildShown);
    visit("gradTripDate", self._gradTripDate);
    visit("setHobbiesDate", self._setHobbiesDate);
    visit("wisdomToothDate", self._wisdomToothDate);
    visit("isFoodExpenseNoticeShown", self._isFoodExpenseNoticeShown);
    visit("isTransportExpenseNoticeShown", self._isTransportExpenseNoticeShown);
    visit("isShoppingExpenseNoticeShown", self._isShoppingExpenseNoticeShown);
    visit("isWisdomToothRemoved", self._isWisdomToothRemoved);
    visit("wisdomToothRejectedCount", self._wisdomToothRejectedCount);
    visit("isLegoSetBought", self._isLegoSetBought);
    visit("isLegolandVisited", self._isLegolandVisited);
    visit("isRetirementLifeCardUnlocked", self._isRetirementLifeCardUnlocked);
    visit("isFindAJobLifeCardUnlocked", self._isFindAJobLifeCardUnlocked);
    visit("isAdoptAPetLifeCardUnlocked", self._isAdoptAPetLifeCardUnlocked);
    visit("isDadDialysisThoughtUnlocked", self._isDadDialysisThoughtUnlocked);
    visit("isKidneyTransplantDone", self._isKidneyTransplantDone);
    visit("isDadAlive", self._isDadAlive);
    visit("isMumAlive", self._isMumAlive);
    visit("mournedUntil", self._mournedUntil);
}

bool SpecialEvents::isMumDying() const
{
    return _isMumAlive && Story::isToCome(CommonEvents::ID_MUM_PASS_AWAY_CUT_SCENE);
}

void SpecialEvents::mourn()
{
    constexpr int SEVEN_WEEKS = 49;
    _mournedUntil = today().plusDays(SEVEN_WEEKS);
}

bool SpecialEvents::isMourning() const
{
    return today() < _mournedUntil;
}

void SpecialEvents::reset()
{
    *this = {};
}

Tree SpecialEvents::save() const
{
    Tree tree = Tree::object();
    forEach(*this, [&](const char* name, const auto& value) { saveVariable(tree, name, value); });
    return tree;
}

void SpecialEvents::load(const Tree& tree)
{
    forEach(*this, [&](const char* name, auto& value) { value = loadVariable(tree, name, value); });
}
