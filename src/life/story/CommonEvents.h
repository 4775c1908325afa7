/*
 * Gives code one checked name for each event id it uses: a misspelt constant stops the build,
 * while a misspelt string would just match no event. The constants are plain literals that live as
 * long as the program and turn into std::string where one is asked for. Acts shows the usual path:
 * it picks a constant by the state of the life, then returns it or hands it to the calendar with
 * addNextEvent(). The class has no state, so no order of calls matters.
 */
#pragma once

// The events that code names itself. The tables hold their pages under the same
// ids, and many events more that only tables name. Every ID_ in here is looked
// for by the table check.
class CommonEvents {
public:
    // No object is ever made; the class is only a scope, so that each use reads CommonEvents::ID_
    // and shows where the id comes from.
    CommonEvents() = delete;

    // The calendar, and the ends of acts and chapters.
    static constexpr const char* ID_RANDOM_EVENT = "random_event";
    // Ids match by their exact text, and the spelling is not uniform: underscores in this one,
    // capitals inside the word in "careerCrisis". Copy the value from here, do not derive it from
    // the constant's name.
    static constexpr const char* ID_MONTH_ENDED = "month_ended";
    // The value reads like a command but is an event id like the rest. Search the tables for the
    // value, since the constant's name does not lead to it.
    static constexpr const char* ID_LIFESTYLE_EXPENSES = "addLifestyleExpenses"; // on the morning after
    static constexpr const char* ID_YEAR_ENDED = "year_ended";
    static constexpr const char* ID_EPISODE_ENDED = "episode_ended";
    static constexpr const char* ID_CAREER_CRISIS = "careerCrisis";
    static constexpr const char* ID_ACT_1_ENDED = "act_1_ended";
    // Only the stem of an id: chapter 2 makes "endChapter2". Turn it into a std::string before
    // adding the number, because a literal plus an int moves the pointer: ID_END_CHAPTER + 3 would
    // read "Chapter".
    static constexpr const char* ID_END_CHAPTER = "endChapter"; // and the number of the chapter

    // The first days, and what explains the game.
    static constexpr const char* ID_INTRO_NEW = "introNew";
    static constexpr const char* ID_INTRO_RESUME = "introResume";
    static constexpr const char* ID_SET_SAVINGS = "setSavings";
    static constexpr const char* ID_SET_JOB = "setJob";
    static constexpr const char* ID_THOUGHT_BUBBLE_INFO = "thoughtBubbleInfo";
    static constexpr const char* ID_THOUGHTS_TUTORIAL = "thoughtsTutorial";
    static constexpr const char* ID_TIME_FAST = "timeFast";
    static constexpr const char* ID_TUTORIAL_CREDIT_CARD = "tutorialCreditCard";
    static constexpr const char* ID_TUTORIAL_INVEST = "tutorialInvest";

    // Money warnings, and the parents' help in the first month.
    static constexpr const char* ID_6_MONTHS_WARNING = "sixMonthsWarning";
    static constexpr const char* ID_PLAYER_OVERSPENT = "playerOverspent";
    static constexpr const char* ID_PLAYER_NO_OVERSPENT = "playerNoOverspent";

    // A monthly budget that is too high.
    static constexpr const char* ID_CHECK_FOOD_EXPENSE_NOTICE = "checkFoodExpenseNotice";
    // The "check" id and the one without it are two separate events, differing only in that word
    // and the capital after it. Mixing up the constants still compiles.
    static constexpr const char* ID_CHECK_TRANSPORT_EXPENSE_NOTICE = "checkTransportExpenseNotice";
    static constexpr const char* ID_CHECK_SHOPPING_EXPENSE_NOTICE = "checkShoppingExpenseNotice";
    static constexpr const char* ID_FOOD_EXPENSE_NOTICE = "foodExpenseNotice";
    static constexpr const char* ID_TRANSPORT_EXPENSE_NOTICE = "transportExpenseNotice";
    // Food and transport have one notice each, but shopping has two, and there is no plain
    // "shoppingExpenseNotice" here. Code that wants this notice has to choose between the two
    // first.
    static constexpr const char* ID_SHOPPING_EXPENSE_NOTICE_MALE = "shoppingExpenseNoticeMale";
    static constexpr const char* ID_SHOPPING_EXPENSE_NOTICE_FEMALE = "shoppingExpenseNoticeFemale";

    // The parents: father's illness, the kidney, both deaths.
    static constexpr const char* ID_DAD_DIALYSIS = "dadDialysis";
    // This id begins with the whole of "dadTreatmentInfo", so ids have to be compared in full: a
    // test of the beginning alone would take one event for the other.
    static constexpr const char* ID_DAD_TREATMENT_INFO_CUTSCENE = "dadTreatmentInfoCutScene";
    static constexpr const char* ID_DAD_TREATMENT_INFO = "dadTreatmentInfo";
    // Acts::getDialysisPaymentEvent() picks this one as soon as the father's insurance is found,
    // before any income is worked out.
    static constexpr const char* ID_DAD_DIALYSIS_PAYMENT_INSURANCE = "dadDialysisPaymentInsurance";
    // For the uninsured with more than 950 a head: 951 leads here.
    static constexpr const char* ID_DAD_DIALYSIS_PAYMENT = "dadDialysisPayment";
    // For the uninsured with 950 a head or less, so a household without any income lands here too.
    static constexpr const char* ID_DAD_DIALYSIS_PAYMENT_LOW_INCOME = "dadDialysisPaymentLowIncome";
    // Acts::beginSecondAct() queues this without a condition, and last, which brings it to the
    // front. It is not the thought itself, which is ID_DAD_DIALYSIS_THOUGHT.
    static constexpr const char* ID_DAD_DIALYSIS_THOUGHT_UNLOCKED = "dadDialysisThoughtUnlocked";
    // Where Acts::beginSecondAct() queues this one, it does so before its others, and so it is the
    // last of them to come.
    static constexpr const char* ID_DAD_INSURANCE_REGRET = "dadInsuranceRegret";
    static constexpr const char* ID_KIDNEY_TRANSPLANT = "kidneyTransplant";
    // The place is part of the id, after the stem that ID_KIDNEY_TRANSPLANT holds alone. All three
    // are events in their own right.
    static constexpr const char* ID_KIDNEY_TRANSPLANT_HOME = "kidneyTransplantHome";
    static constexpr const char* ID_KIDNEY_TRANSPLANT_HOSPITAL = "kidneyTransplantHospital";
    static constexpr const char* ID_DAD_CARDIAC_ARREST = "dadCardiacArrest";
    static constexpr const char* ID_DAD_PASS_AWAY = "dadPassAway";
    static constexpr const char* ID_DAD_PASS_AWAY_FAMILY = "dadPassAwayFamily";
    static constexpr const char* ID_DAD_PASS_AWAY_FRIENDS = "dadPassAwayFriends";
    static constexpr const char* ID_MUM_VISIT_AUCKLAND_AUNT = "mumVisitAucklandAunt";
    static constexpr const char* ID_MUM_LAST_WORDS = "mumLastWords";
    // The value ends in "CutScene" as the other two cutscene ids do, though their constants write
    // CUTSCENE as one word. A search for one spelling of the constant misses the other.
    static constexpr const char* ID_MUM_PASS_AWAY_CUT_SCENE = "mumPassAwayCutScene";
    static constexpr const char* ID_MUM_PASS_AWAY = "mumPassAway";
    static constexpr const char* ID_MUM_PASS_AWAY_FAMILY = "mumPassAwayFamily";
    static constexpr const char* ID_MUM_PASS_AWAY_FRIENDS = "mumPassAwayFriends";

    // The player's own health.
    static constexpr const char* ID_PLAYER_VISIT_DOCTOR = "playerVisitDoctor";
    static constexpr const char* ID_PLAYER_AFTER_EXAMINATION = "playerAfterExamination";
    static constexpr const char* ID_BIRTHDAY = "birthday";
    static constexpr const char* ID_FALL_SICK = "fallSick";
    static constexpr const char* ID_EXERCISE_ACCIDENT = "exerciseAccident";
    // The constant says TOOTH, the value "Toothache". The numbers here begin at 2, and no constant
    // of this class ends in 1.
    static constexpr const char* ID_CHECK_WISDOM_TOOTH_2 = "checkWisdomToothache2";
    static constexpr const char* ID_CHECK_WISDOM_TOOTH_3 = "checkWisdomToothache3";

    // Life cards that the story unlocks.
    static constexpr const char* ID_RETIRE_UNLOCKED = "retireUnlocked";
    // Acts::beginSecondAct() queues either this or ID_RETIRE_UNLOCKED, never both: this one for a
    // player without work.
    static constexpr const char* ID_FIND_A_JOB_UNLOCKED = "findAJobUnlocked";

    // Visits after a decision that was shared.
    static constexpr const char* ID_MARRIAGE_COUSIN = "marriageCousin";
    static constexpr const char* ID_MARRIAGE_BOSS = "marriageBoss";
    static constexpr const char* ID_MARRIAGE_FRIENDS = "marriageFriends";
    static constexpr const char* ID_PREGNANT_FRIEND = "pregnantFriend";
    static constexpr const char* ID_CHILD_FRIENDS = "childFriends";
    // The 2 is part of a fixed id, not a counter that code adds as it does for a chapter.
    static constexpr const char* ID_CHILD_FRIENDS_2 = "childFriends2";
    static constexpr const char* ID_CAR_FRIEND = "carFriend";
    static constexpr const char* ID_HOUSING_UNCLE = "housingUncle";
    static constexpr const char* ID_HOUSING_FRIENDS = "housingFriends";
    static constexpr const char* ID_FIND_NEW_JOB_COUSIN = "findNewJobCousin";

    // The family asks.
    static constexpr const char* ID_MUM_NAG_MARRIAGE = "mumNagMarriage";
    static constexpr const char* ID_AUNT_NAG_MARRIAGE = "auntNagMarriage";
    static constexpr const char* ID_AUNT_NAG_KIDS = "auntNagKids";
    static constexpr const char* ID_AUNT_NAG_HOUSE = "auntNagHouse";

    // Thoughts: what the player may do of their own accord.
    static constexpr const char* ID_EXERCISE = "exercise";
    static constexpr const char* ID_MEET_FRIENDS = "meetFriends";
    static constexpr const char* ID_UPGRADE_SKILLS = "upgradeSkills";
    // The value shares no word with the constant: a search of the tables for "holiday" would not
    // lead to this event.
    static constexpr const char* ID_HOLIDAY = "travel";
    static constexpr const char* ID_HOBBY_THOUGHT = "hobbyThoought";
    static constexpr const char* ID_WISDOM_TOOTH_THOUGHT = "wisdomToothacheThought";
    static constexpr const char* ID_DAD_DIALYSIS_THOUGHT = "dadDialysisThought";
    static constexpr const char* ID_DOG_ACTIVITY = "dogActivity";
    static constexpr const char* ID_CAT_ACTIVITY = "catActivity";
    static constexpr const char* ID_NEW_HOBBY = "newHobby";
    static constexpr const char* ID_PERFORM_HOBBY = "performHobby";
    // The constant stops at REMIND, while the value goes on to "Reminder".
    static constexpr const char* ID_CHECK_TRAVEL_REMIND = "checkTravelReminder";

    // Work.
    static constexpr const char* ID_PAY_RAISE = "payRaise";
    static constexpr const char* ID_PROMOTION = "promotion";
    static constexpr const char* ID_EARLY_PROMOTION = "earlyPromotion";
    static constexpr const char* ID_RETIRE = "retire";
    static constexpr const char* ID_FIND_NEW_JOB = "findNewJob";
    // Two letters more or less separate this from ID_FIND_NEW_JOB, and "findNewJobCousin" begins
    // with that one's whole id. Check which of the three is meant.
    static constexpr const char* ID_FOUND_NEW_JOB = "foundNewJob";

    // Loans and income tax.
    static constexpr const char* ID_COMPLETE_TUITION_LOAN = "completeTuitionLoan";
    static constexpr const char* ID_COMPLETE_HOUSING_LOAN = "completeHousingLoan";
    static constexpr const char* ID_COMPLETE_CAR_LOAN = "completeCarLoan";
    static constexpr const char* ID_INCOME_TAX_FLOW = "incomeTaxFlow";
    static constexpr const char* ID_INCOME_TAX_AUTO = "incomeTaxAuto";
    static constexpr const char* ID_INCOME_TAX_RELIEF = "incomeTaxRelief";

    // Credit cards.
    static constexpr const char* ID_CHECK_DAYLINE_CARD = "checkDaylineCard";
    // CREDIT is left out of the constant but stands in the value, unlike in the applications and
    // bills below, where both have it.
    static constexpr const char* ID_SKYWARD_CARD_OFFER = "skywardCreditCardOffer";
    static constexpr const char* ID_DAYLINE_CREDIT_CARD_APPLICATION = "daylineCreditCardApplication";
    static constexpr const char* ID_GREENLEAF_CREDIT_CARD_APPLICATION = "greenleafCreditCardApplication";
    static constexpr const char* ID_SKYWARD_CREDIT_CARD_APPLICATION = "skywardCreditCardApplication";
    // Each card has its own application and bill id, written out in full. A further card needs its
    // own constants here and pages under the same ids in the tables.
    static constexpr const char* ID_DAYLINE_CREDIT_CARD_BILL = "daylineCreditCardBill";
    static constexpr const char* ID_GREENLEAF_CREDIT_CARD_BILL = "greenleafCreditCardBill";
    static constexpr const char* ID_SKYWARD_CREDIT_CARD_BILL = "skywardCreditCardBill";

    // Children.
    static constexpr const char* ID_KID_RESULT = "kidResult";
    static constexpr const char* ID_KID_MATERNITY_CLOTHES = "kidMaternityClothes";
    static constexpr const char* ID_KID_NURSERY_DECORATING = "kidNurseryDecorating";
    static constexpr const char* ID_KID_BORN = "kidBorn";
    // There is no plain "kidCare" to fall back on: the caller has to settle on this one or
    // ID_KID_CARE_FEMALE.
    static constexpr const char* ID_KID_CARE_MALE = "kidCareMale";
    static constexpr const char* ID_KID_CARE_FEMALE = "kidCareFemale";
    static constexpr const char* ID_KID_CARE_ASK_MUM = "kidCareAskMum";
    static constexpr const char* ID_KID_CONFINEMENT_AUNT = "kidConfinementAunt";
    static constexpr const char* ID_KID_NEW_BAG = "kidNewBag";
    static constexpr const char* ID_KID_GOES_JC = "kidGoesJc";
    static constexpr const char* ID_KID_GOES_POLY = "kidGoesPoly";
    static constexpr const char* ID_KID_GOES_UNI_LOCAL = "kidGoesUniLocal";
    static constexpr const char* ID_KID_GOES_UNI_AUSSIE = "kidGoesUniAussie";
    static constexpr const char* ID_KID_GOES_UNI_AMERICA = "kidGoesUniAmerica";
    // Semester ids exist for Aussie and America only. The local university has its "goes" event
    // but no counterpart here, so a semester id cannot be formed for all three alike.
    static constexpr const char* ID_KID_UNI_AUSSIE_SEMESTER = "kidUniAussieSemester";
    static constexpr const char* ID_KID_UNI_AMERICA_SEMESTER = "kidUniAmericaSemester";
    static constexpr const char* ID_KID_LEGO_SET = "kidLegoSet";

    // Pets.
    static constexpr const char* ID_PET_ADOPT = "petAdopt";
    static constexpr const char* ID_PET_LICENSE_FEE = "petLicenseFee";
    static constexpr const char* ID_PET_VACCINATION = "petVaccination";
    static constexpr const char* ID_PET_SICK = "petSick";
    static constexpr const char* ID_PET_DEATH_CUTSCENE = "petDeathCutScene";
    static constexpr const char* ID_PET_DEATH = "petDeath";

    // Cars.
    static constexpr const char* ID_NEW_CAR = "newCar";
    static constexpr const char* ID_SOLD_CAR = "soldCar";
    static constexpr const char* ID_COE_EXPIRE = "coeExpire";
    static constexpr const char* ID_CAR_ACCIDENT_OTHER = "carAccidentOther";
    static constexpr const char* ID_CAR_ACCIDENT_PLAYER = "carAccidentPlayer";

    // Insurance.
    static constexpr const char* ID_ACCIDENT_INSURANCE = "accidentInsurance";
    // RecurringExpense has ids of its own, and ID_ACCIDENT_INSURANCE exists in both classes. There
    // it is looked up among the expenses, here it names an event, so keep the class in front.
    static constexpr const char* ID_INTEGRATED_SHIELD_INSURANCE = "integratedShieldInsurance";
    static constexpr const char* ID_INTEGRATED_SHIELD_UPDATE_NOTICE = "integratedShieldUpdateNotice";
    static constexpr const char* ID_CRITICAL_ILLNESS_UPDATE_NOTICE = "criticalIllnessUpdateNotice";
    static constexpr const char* ID_CRITICAL_ILLNESS_INSURANCE = "criticalIllnessInsurance";
    static constexpr const char* ID_LIFE_INSURANCE = "lifeInsurance";

    // Shares.
    static constexpr const char* ID_INVEST_PROFILE = "investProfile";
    static constexpr const char* ID_MAKE_TRANSACTION = "makeTransaction";
    static constexpr const char* ID_TRANSACTION_ERROR_BUY = "transactionErrorBuy";
    static constexpr const char* ID_TRANSACTION_ERROR_SELL = "transactionErrorSell";
    // INVESTMENT in the constant is shortened to "invest" in the value, here and in the one for
    // after the crash.
    static constexpr const char* ID_INVESTMENT_PRECRASH = "investPrecrash";
    static constexpr const char* ID_INVESTMENT_POSTCRASH = "investPostcrash";
    // The span ends the id in small letters, "1d" to "1y", while the constants write it in
    // capitals. An id put together from a span has to use the small ones.
    static constexpr const char* ID_UPDATE_STOCK_HISTORY_1D = "updateStockHistory1d";
    static constexpr const char* ID_UPDATE_STOCK_HISTORY_1W = "updateStockHistory1w";
    static constexpr const char* ID_UPDATE_STOCK_HISTORY_1M = "updateStockHistory1m";
    static constexpr const char* ID_UPDATE_STOCK_HISTORY_1Y = "updateStockHistory1y";
};
