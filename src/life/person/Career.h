#pragma once
#include "base/Signal.h"
#include "life/ILoadable.h"
#include "life/person/Occupation.h"

#include <optional>
#include <string>
#include <vector>

// The player's working life: the job, its pay, and how far up the ladder.
class Career : public ILoadable {
public:
    static constexpr const char* PROMOTION_CHANCE = "promotion chance";
    static constexpr const char* REPUTATION = "reputation";

    Signal<> jobUpdatedSignal;
    Signal<const std::string&> affectedSignal; // what a choice was good for
    Signal<> payRaiseSignal;
    Signal<bool /*early*/> promotedSignal;
    Signal<> salary80kPerAnnumSignal; // once in a life

    // The name is only for a job that is not on the list.
    void setJob(int occupationId, int rank, int salary, const std::optional<std::string>& occupationName = {});
    // From 1, or 0 to do nothing at all. Nobody is promoted in one.
    void setPartTimeJob(int id);
    static std::optional<std::string> getPartTimeJobTitle(int id); // none for an unknown one
    void payday();
    void performanceReview();

    int getBonusAmount() const;
    int getHourlyPay() const;
    int getTurnsGiven() const; // the less demanding the job, the more time for oneself

    void leaveJob();
    void retrench(int months); // and pays that many months
    void returnToJob();
    int getNewPay(); // draws what the next employer offers
    void foundNewJob();
    void addNextJobOfferEvent();
    void network() { _headhuntUnlocked = true; }

    std::vector<OccupationData> getOccupationListForSetJobDialog() const;

    const std::string& jobTitle() const { return _jobTitle; }
    int salary() const { return _salary; }
    void hackSalary(int amount) { _salary = amount; }
    bool isWorking() const { return _isWorking; }
    void setIsWorking(bool isWorking) { _isWorking = isWorking; }
    int yearsRetired() const { return _yearsRetired; }
    int newPay() const { return _newPay; }
    void setIsSalary80kPerAnnumEventTriggered(bool isTriggered) { _isSalary80kPerAnnumEventTriggered = isTriggered; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    struct Step;
    std::optional<Step> stepOfLadder(int rank) const;
    std::string titleOf(const Step& step) const;
    bool isPartTime() const;
    int raised() const;
    void promote(const Step& next, bool isEarly);
    void checkSalary80k();

    std::string _jobTitle;
    std::optional<std::string> _othersOccupationName;
    int _salary = 0;
    int _occupationId = 0;
    int _rank = 0;
    bool _isWorking = false;
    int _yearsExperience = -1; // the first review makes it 0
    bool _headhuntUnlocked = false;
    bool _isSalary80kPerAnnumEventTriggered = false;
    int _monthsRetired = 0;
    int _yearsRetired = 0;
    int _newPay = 0;
};
