#pragma once
#include "life/ILoadable.h"

#include <string>
#include <vector>

// Falling sick and getting well: the less healthy, the more often.
class Illness : public ILoadable {
public:
    static constexpr int ACUTE_ILLNESS_MINOR_STROKE = 0;
    static constexpr int ACUTE_ILLNESS_MINOR_HEART_ATTACK = 1;
    static constexpr int ACUTE_ILLNESS_PNEUMONIA = 2;
    static constexpr int ACUTE_ILLNESS_PARTIAL_KIDNEY_FAILURE = 3;
    static constexpr int ACUTE_ILLNESS_OSTEOPOROSIS = 4;
    static constexpr int ACUTE_ILLNESS_CATARACTS = 5;

    bool rollIll() const; // does the player fall sick this turn?
    void gotIll();
    void nextTurn();
    std::string getChapterIllness(int chapterId) const;

    int getRandomAcuteIllness() const; // one that was not yet cured, if there is any
    void curedMinorIllness();
    void curedAcuteIllness(int id);
    void gaveKidney(); // to the father, once both have been visited in the hospital
    void ignoredAcuteIllness(int id) { _acuteIllnessPreviousUncured = id; }

    int noSickCountdown() const { return _noSickCountdown; } // turns
    void setNoSickCountdown(int turns) { _noSickCountdown = turns; }

    static std::string GetAcuteName(int id);
    static int GetAcuteCost(int id);
    static int GetAcuteDuration(int id);
    static std::string GetRandomSymptom(int id);

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _noSickCountdown = 0;
    int _recoverCountdown = 0; // 0 while nothing has to heal
    int _acuteIllnessPreviousUncured = -1;
    std::vector<int> _acuteIllnessCuredHistory;
};
