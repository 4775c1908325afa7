#pragma once

// What family and friends give a player who shares a step of life with them.
class ShareRewards {
public:
    ShareRewards() = delete;

    // In percent.
    static constexpr int DISCOUNT_COUSIN = 20; // off the honeymoon
    static constexpr int DISCOUNT_BOSS = 20; // off the honeymoon, for a valued employee
    static constexpr int DISCOUNT_WEDDING_FRIENDS = 10;
    static constexpr int DISCOUNT_PREGNANCY_FRIEND = 25; // off the hospital's package
    static constexpr int DISCOUNT_RENOVATION = 10;

    static constexpr int CASH_SUPPLIES_FRIENDS = 1000; // for the child
    static constexpr int CASH_EXPENSES_FRIENDS = 1000; // for the home

    // Off the dealer's premium on a car: more for a player with many friends.
    static int getPremiumDiscount();

    static void showFriendsSupplies();
    static void addCashFriendsSupplies();
    static void addCashFriendsExpenses();
};
