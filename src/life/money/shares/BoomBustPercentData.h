#pragma once

// How far above its start the share price stands in each month of a cycle. The
// three cycles, of 9, 10 and 11 years, follow the same path at their own pace.
class BoomBustPercentData {
public:
    BoomBustPercentData() = delete;

    static constexpr int CYCLE_ID_9_YEARS = 9;
    static constexpr int CYCLE_ID_10_YEARS = 10;
    static constexpr int CYCLE_ID_11_YEARS = 11;

    // Any other id follows the cycle of 9 years.
    static int getRandomCycleId();
    static int getCycleLengthInMonths(int id);
    static double getPercent(int id, int month);
    static int getRandomPrecrashIndex(int id);
    static int getRandomPostcrashIndex(int id);
};
