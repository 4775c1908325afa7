#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"
#include "life/clock/ProgressSlots.h"

#include <array>
#include <optional>
#include <string>
#include <variant>
#include <vector>

// A life with a goal: to be free of debts, travelled and well off at 30.
class ChallengeData : public ILoadable {
public:
    static constexpr int CHALLENGES_NON = -1;
    static constexpr int CHALLENGES_FRESH_GRAD = 0;
    static constexpr int CHALLENGES_PHILANTHROPIST = 1;
    static constexpr int CHALLENGES_UNLUCKY_GUY = 2;
    static constexpr int CHALLENGES_TOTAL = 3;
    static constexpr int CRITERIA_FRESHGRAD_ACCUM_ASSETS = 100000;
    static constexpr int PROGRESSTYPE_PERCENT = 0;
    static constexpr int PROGRESSTYPE_SLOTS = 1;

    int challenge() const { return _challenge; }
    void setChallenge(int id) { _challenge = id; }

    // Without an id: of the challenge that is being played.
    std::string getTitle(int id = CHALLENGES_NON) const;
    std::string getDescription(int id = CHALLENGES_NON) const;
    std::string getPrizeDescription(int id = CHALLENGES_NON) const;
    std::string getThumbnailTextureName(int id = CHALLENGES_NON) const;

    // The goals; only the fresh graduate has any.
    using Progress = std::variant<double, ProgressSlots>;
    std::vector<std::string> getCriteria(int id = CHALLENGES_NON) const;
    std::vector<int> getProgressType(int id = CHALLENGES_NON) const;
    std::vector<Progress> getProgress(int id = CHALLENGES_NON) const;

    void travelled(const Date& date);
    ProgressSlots getTravelledSlotsFulfilled() const;

    bool checkEGC() const; // is every goal met?
    void completeChallenge();

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int chosen(int id) const { return id == CHALLENGES_NON ? _challenge : id; }
    int mostYears() const;
    ProgressSlots travelledPeriods(int years) const;
    double loanPaidOff() const;
    double savingsReached() const;

    int _challenge = CHALLENGES_NON;
    std::array<std::optional<Date>, 8> _travelledDates; // one a game year
};
