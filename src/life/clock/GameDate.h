#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

// The day on which a life begins: 1 June 2014. Games of the first releases
// began a year earlier and keep their calendar.
class GameDate : public ILoadable {
public:
    static constexpr int BASE_START_YEAR = 2013;
    static constexpr int BASE_START_MONTH = 5;
    static constexpr int BASE_START_DATE = 1;
    static constexpr int YEAR_OFFSET = 1;

    int GAME_START_YEAR() const { return BASE_START_YEAR + _yearOffset; }
    int GAME_START_MONTH() const { return BASE_START_MONTH; }
    int GAME_START_DATE() const { return BASE_START_DATE; }
    Date GAME_START_DATE_OBJECT() const { return {GAME_START_YEAR(), BASE_START_MONTH, BASE_START_DATE}; }

    // The years by which the dates in the game's tables, written for 2013, are late.
    int yearOffset() const { return _yearOffset; }
    int getBaseStartYear() const { return BASE_START_YEAR; }

    // From this year on it is too late to give the father a kidney.
    int kidneyTransplantDeadline() const { return GAME_START_YEAR() + 21; }

    void reset() override { _yearOffset = YEAR_OFFSET; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _yearOffset = 0;
};
