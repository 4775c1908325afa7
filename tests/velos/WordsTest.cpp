#include "life/questions/DialogParser.h"
#include "life/script/ScriptParser.h"
#include "life/tables/TextTable.h"
#include "life/words/Texts.h"
#include "stage/Fonts.h"
#include "stage/Lettering.h"
#include "stage/TextField.h"
#include "tests/life/Life.h"

#include <map>
#include <regex>

namespace {

// Room for words, in points. They start at the size and may be written smaller
// down to the smallest.
struct Box {
    double width, height, size, smallest;

    bool holds(const std::string& words) const
    {
        for (double size = this->size; size >= smallest; --size) {
            const Rectangle room = TextField(width, height, words, Fonts::POETSEN, size).textBounds();
            if (room.width <= width + 0.01 && room.height <= height + 0.01)
                return true;
        }
        return false;
    }
};

std::string lines(const std::string& text)
{
    return replaceAll(text, "\\n", "\n");
}

// The words as they are at their longest: late in life, with names as wide as
// a player can type them.
std::string atTheirLongest(std::string text)
{
    const std::string NAME = "WWWWWWWWWW";
    static const std::vector<std::pair<std::string, std::string>> WORDS{
        {"<PlayerName>", NAME},
        {"<SpouseName>", NAME},
        {"<kidName>", NAME},
        {"<petName>", NAME},
        {"<kidHisOrHer>", "her"},
        {"<BoyOrGirl>", "Girl"},
        {"<PlayerSalary>", "100,000"},
        {"<PlayerOverspent>", "10,000"},
        {"<InflationPercentage>", "224"},
        {"<newSalary>", "$100,000"},
        {"<randomName>", "Natasha"},
        {"<randomMaleName>", "Dorian"},
        {"<randomFemaleName>", "Natasha"},
        {"<randomJob>", "job in the goverment"},
        {"<randomCelebration>", "annual get-together"},
        {"<currentCelebrationType>", "annual get-together"},
        {"<randomCountry>", "Japan"},
        {"<country>", "Japan"},
        {"<specialFriendName>", "Ben & Clara"},
        {"<friendName>", "Natasha"},
        {"<friendPossessiveTerm>", "their"},
        {"<daylineCard>", "Daily Card"},
        {"<greenleafCard>", "Lifestyle Card"},
        {"<skywardCard>", "Travel Card"},
        {"<kidneyTransplantDate>", "30 May 2035"},
        {"<currentHobbyTitle>", NAME},
        {"<hobbyTitle>", NAME},
        {"<jobTitle>", "Banking Executive"},
        {"<accidentDescription>", "a dislocated shoulder"},
        {"<item>", "Mobile Phone"},
        {"<percentage>", "20"},
        {"<saved>", "$10,000"},
        {"<amount>", "$1,000"},
        {"<spouseSplitCostInfo>", NAME + " pays half of it."},
        {"<cost>", "$100,000"},
        {"<data>", "year 2035"},
        {"<yearsSuffix>", "years"},
        {"<param0>", "$100,000"},
        {"<param1>", "$300,000"},
        {"<param2>", NAME},
    };
    for (const auto& [placeholder, word] : WORDS)
        text = replaceAll(text, placeholder, word);
    return text;
}

struct Words : Life {
    // Thirty years on, what cost $45 costs $152.
    Words() { goTo({2044, 11, 1}); }

    void measure(const std::string& table, const std::string& id, const std::string& text, const Box& box)
    {
        const std::string words = Texts::parseCardTerms(Texts::parseInflatedAmount(atTheirLongest(lines(text))));
        if (std::smatch unknown; std::regex_search(words, unknown, std::regex{"<[A-Za-z0-9]+>"}))
            ADD_FAILURE() << table << ", " << id << ": nothing fills " << unknown.str();
        if (!box.holds(words))
            ADD_FAILURE() << table << ", " << id << ": too long for its box: " << words;
    }
};

// Lines in the box of a dialog.
int dialogLines(const std::string& id)
{
    static const std::map<std::string, int> OWN{
        {"LifeCardUnlockedDialog", 2},
        {"SetGradTripAmountDialog", 2},
        {"HolidayAmountDialog", 2},
        {"FamilyHolidayAmountDialog", 2},
        {"SetJobDialog", 3},
        {"SetJobInputDialog", 3},
        {"SetJobSalaryDialog", 3},
        {"WorkOvertimeDialog", 3},
        {"SetRegularSavingsAmountDialog", 3},
        {"DonationDialog", 3},
        {"ItemSpoilPersonalDialog", 3},
        {"SetHobbiesInputDialog", 3},
        {"SetHobbiesAmountDialog", 3},
        {"KidNamingDialog", 3},
        {"KidBirthdayDialog", 3},
        {"SetParentsAllowanceDialog", 3},
        {"MeetFriendsDialog", 3},
        {"KidCareDialog", 3},
        {"KidneyGiveConfirmDialog", 5},
        {"NetworkingEventDialog", 6},
        {"ExerciseAccidentClaimDialog", 6},
        {"KidConfinementLadyDialog", 6},
    };
    if (const auto own = OWN.find(id); own != OWN.end())
        return own->second;
    const DialogData* row = DialogParser::getDialogData(id);
    if (!row)
        return 4;
    for (const ScriptCall& call : ScriptParser::parseCell(row->beforeInit())) {
        if (call.name == "setTextLines")
            return int(toNumber(call.arguments.front()));
    }
    if (row->type() == "Mcq") {
        const auto choices = std::count(row->titles().begin(), row->titles().end(), '[');
        return choices < 3 ? 4 : choices == 3 ? 3 : 1;
    }
    return row->type() == "YesNoSpeech" ? 6 : contains(row->type(), "Scrubber") ? 3 : 4;
}

// Said by a visitor, in the narrower frame of a bubble.
bool isSpoken(const std::string& dialog)
{
    const DialogData* row = DialogParser::getDialogData(dialog);
    return row ? row->type() == "YesNoSpeech" : dialogLines(dialog) == 6;
}

// Where words stand, by a pattern of their ids.
struct Place {
    Box box;
    const char* ids;
};
using Places = std::vector<Place>;

const Box* boxOf(const std::string& id, const Places& places) // the first that fits
{
    const auto place = std::find_if(
        places.begin(), places.end(), [&](const Place& place) { return std::regex_match(id, std::regex{place.ids}); });
    return place == places.end() ? nullptr : &place->box;
}

const Places PAGES{
    {{418, 46, 32, 24},
        "carPickCarTitle|carAllTheCostsTitle|creditCard(Application|Payment|Statement)Title|housing(PickPlace|"
        "Household|AllCosts|RepaymentPlan|Summary)Title|incomeTax(Summary|Income|Reliefs|Payment)Title|"
        "invest(Products|Projections|mentProfile)Title|lifeReviewNetWorth|marriage(Proposal|Wedding|Honeymoon|"
        "Summary)Title|reviewFlowReviewAtTitle|stocks(BuySell|PriceChart)Title|tuitionFeeRepaymentTitle"},
    // Pages in a bubble: a title, the words under it, words above two buttons or an amount, words alone.
    {{232, 22, 20, 14},
        "accident(Major|Minor|Insurance|InsuranceConclude)Title|brokerage.*Header|brokerage(DidYouKnow|SrsAccount)"
        "Title|commonCompleted|creditCard(Beware|CashAdvance|LatePayment|Interest)Title|criticalIllness.*Title|"
        "housing(DreamHome|.*RateTitle|PellinHdbLoanTitle.*)|integratedShield(Title|SelectDesired)|lifeInsurance.*"
        "Title"},
    {{232, 80, 14, 14}, "brokerage.*Content|creditCard(Beware|CashAdvance|LatePayment|Interest)Content"},
    {{232, 40, 17, 14},
        "commonAnnualPremiumWillBe|criticalIllness(Term)?Options|"
        "housing(ChooseInterest|InterestConclude.|EligibleContent.|ProudOwner|RenovationIntro)|"
        "integratedShieldDeductInfo|lifeInsurance(Payment)?Options|sell(Car|House)(CurrentValue|SellNow|"
        "Summary.)|tuitionFee(Chat[2345]|DidYouKnow)|congratulations|splitCosts"},
    {{232, 60, 18, 14},
        "accidentInsuranceConcludeContent|creditCardPayMessage|sellCar(OutstandingLoan|InterestPenalty)"},
    {{232, 110, 18, 12}, "accident(M....|Insurance)Content"},
    {{232, 90, 17, 14},
        "criticalIllness.*Info.*|housingPellin.*Content.*|integratedShield(Info.*|"
        "UpgradeCoverage)|lifeInsurance.*(Info.*|NotOffered)|marriage.*Description."},
    {{232, 110, 18, 14},
        "accidentInsuranceBuy|brokerageInSimulation|carSaveTimeInfo|car.*Content|housing.*"
        "(Intro.*|Info.)|marriage(Intro|DidYouKnow)|sellhouse.*|stocks(Buy|Sell)Content|tuitionFee(Chat1|"
        "Interest(Info|Compute.))"},
    {{258, 40, 18, 14}, "coeExpiry(Renew|Scrap)Content"},
    {{258, 60, 18, 14}, "coeExpiry(Content|.*Conclude)"},
    {{258, 80, 18, 14}, "kid.*|.*ShareFacebook|marriage(NowMarried|Angbow)"},
    {{258, 23, 18, 14}, "marriageLifecardUnlocked"},
    {{264, 100, 18, 14}, "tutorial(LifeCardInfo|CreditCard.*)"},
    {{336, 95, 17, 17}, "tutorial(Attributes|Stress)Info"},
    {{180, 36, 17, 14}, "tutorialThoughtsIntro"},
    // Beside the picture of a hospital bill.
    {{184, 60, 22, 16}, "integratedShieldTapPrompt"},
    {{184, 22, 22, 16}, "integratedShield(AnnualLimit|CoInsurance|Deductible|Company|Individual|Medishield)Title"},
    {{184, 120, 16, 14}, "integratedShield.*Info"},
    {{184, 30, 13, 13}, "integratedShield.*Condition."},
    {{106, 17, 15, 12}, "integratedShieldPanel.*"},
    {{180, 32, 14, 14}, "integratedShield(Private|ClassA|ClassB1)Title"},
    // Labels in the left half of a page.
    {{240, 20, 18, 14},
        "creditCard(YouSpent|MinPayment|LastBalance|AvailableCredit|CreditLimit|PaymentAmount)|"
        "tuitionFee(InitialRepayment|OneTimeRepayment|LoanBalance|InterestPayments|ToRepay)|flow.*"},
    {{307, 22, 20, 20}, "incomeTax(ChargeableAmount|Payable|Rebates|NetPayable)"},
    {{75, 19, 17, 14}, "householdHeader.*CostTitle"},
};

const Places BUTTONS{
    {{120, 33, 18, 13},
        "accident(Minor|Major)Title|brokerage(Cdp|Equity)Title|creditCard(CashAdvance|LatePayment|Interest)Title|"
        "criticalIllness(EarlyStage|LateStage|RenewableTerm|LevelTerm)Title|coeExpiry(Renew|Scrap)Title|"
        "housingF.*Rate|lifeInsurance(Whole|Term|PayWholeLife|LimitedPay)Title|incomeTaxTotal(Income|Reliefs)|"
        "wallet(ViewStatement|CancelCard|PayBy.*|LifeInsurance)|paymentPayBy.*|claimInsurance|payNow"},
    {{138, 35, 17, 15}, "incomeTaxPay(Cash|Installment)"},
    {{76, 27, 16, 13}, "stocksPriceChart|creditCardWaiveTitle|wallet(Withdraw|Deposit|Edit|Buy|BuySell|Cancel)"},
    {{156, 39, 20, 16}, "title(Play|Back|NewGame|LoadGame|Credits|MainMenu|SaveGame|Resume|ManualSave|AutoSave)"},
};

const Places LABELS{
    {{258, 120, 17, 15}, "insuranceDisclaimer"},
    {{258, 60, 18, 14}, "popupTravelFallSick|walletAlreadyHave|popupCancelYour"},
    {{223, 20, 18, 18}, "walletLifestyleHeader"},
    {{125, 20, 18, 15}, "walletIncomeAfterCpf"},
    {{120, 20, 18, 15}, "walletExpenses"},
    {{155, 20, 18, 15}, "walletCashflow"},
    {{85, 22, 20, 17}, "walletDate|walletTransaction"},
    {{230, 22, 20, 17}, "walletItem"},
    {{430, 50, 22, 22}, "walletNetworth"},
};

// What a flow puts into its words, where that isn't an amount.
std::string flowValue(const std::string& id)
{
    static const std::map<std::string, std::string> VALUES{
        {"accidentInsuranceContent", "$19"},
        {"accidentMajorContent", "$100,000"},
        {"creditCardBewareContent", "<PlayerName>"},
        {"creditCardPayMessage", "Lifestyle Card"},
        {"housingIntro1", "<PlayerName>"},
        {"tuitionFeeChat1", "<PlayerName>"},
        {"kidBirthShareFacebook", "<kidName>"},
        {"kidSuppliesTitle", "<kidName>"},
        {"kidDeliverBoy", "Wed Nov 30 2044"},
        {"kidDeliverGirl", "Wed Nov 30 2044"},
        {"coeExpiryRenewConclude", "Volkswagen Beetle 1.2 TSI"},
        {"coeExpiryScrapConclude", "Volkswagen Beetle 1.2 TSI"},
        {"criticalIllnessStageTitle", "EARLY STAGE"},
        {"carInterestConcludeContent", "5 years"},
        {"sellhouseSellerStampDuty", "4 years"},
        {"reviewFlowReviewAtTitle", "50"},
        {"lifeReviewNetWorth", "$10,000,000"},
        {"marriageAngbow", "400,000"},
    };
    const auto value = VALUES.find(id);
    return value == VALUES.end() ? "$1,000,000" : value->second;
}

}

// Names every line that a player would see cut off.
TEST_F(Words, fitTheirBoxes)
{
    ASSERT_GT(Lettering::width("W", Fonts::POETSEN, 14), 0) << "There are no fonts yet: build the target \"art\".";
    const auto rows
        = [](const std::string& table) { return tableRows(Outside::instance().readTable(table), LineBreaks::KEEP); };
    std::string id; // further texts stand below it
    for (const TableRow& row : rows("ChatText")) {
        id = row[0].empty() ? id : row[0];
        measure("ChatText", id, row[1], {227, 6 * 16, 14, 14});
        measure("ChatText", id + " (alternate)", row[2], {227, 6 * 16, 14, 14});
    }
    for (const TableRow& row : rows("DialogText")) {
        id = row[0].empty() ? id : row[0];
        for (std::size_t i = 1; i < row.cells.size(); ++i)
            measure("DialogText", id, row[i], {isSpoken(id) ? 232.0 : 258.0, dialogLines(id) * 20.0, 18, 14});
    }
    for (const TableRow& row : rows("FlowText")) {
        id = row[1].empty() ? id : row[1];
        for (const Places* places : {&PAGES, &BUTTONS}) {
            if (const Box* box = boxOf(id, *places))
                measure("FlowText", id, replaceAll(row[2], "<param0>", flowValue(id)), *box);
        }
    }
    for (const TableRow& row : rows("MiscText")) {
        id = row[0].empty() ? id : row[0];
        for (const Places* places : {&LABELS, &BUTTONS}) {
            if (const Box* box = boxOf(id, *places))
                measure("MiscText", id, row[1], *box);
        }
    }
    for (const TableRow& row : rows("InvestProducts")) {
        measure("InvestProducts", row[0], row[0], {340, 28, 26, 20});
        measure("InvestProducts", row[0], row[1], {340, 68, 15, 14});
    }
    for (const TableRow& row : rows("InsuranceProducts"))
        measure("InsuranceProducts", row[0], row[1], {340, 170, 15, 12});
    for (const TableRow& row : rows("InvestmentProfileQuestions")) {
        measure("InvestmentProfileQuestions", row[0], row[0] + ". " + row[1], {400, 80, 18, 18});
        for (const int answer : {2, 4, 6})
            measure("InvestmentProfileQuestions", row[0], row[std::size_t(answer)], {375, 16, 14, 14});
    }
    for (const TableRow& row : rows("InvestmentProfileResults"))
        measure("InvestmentProfileResults", row[0], row[1], {400, 120, 18, 16});
    for (const TableRow& row : rows("Credits")) {
        measure("Credits", row[2], row[2], {row[3].empty() ? 480.0 : 210.0, 22, 20, 20});
        measure("Credits", row[2], row[3], {240, 22, 20, 20});
    }
    for (const TableRow& row : rows("FinLitAdvice")) {
        for (const int adviser : {1, 2, 3})
            measure("FinLitAdvice", row[std::size_t(adviser)], row[std::size_t(adviser)], {254, 175, 18, 16});
    }
}
