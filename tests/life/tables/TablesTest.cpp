#include "life/questions/DialogParser.h"
#include "life/story/GameEventParser.h"
#include "life/tables/TableCheck.h"
#include "life/words/BillText.h"
#include "life/words/FinLitData.h"
#include "life/words/FlowText.h"
#include "life/words/MiscText.h"
#include "life/words/Warnings.h"
#include "tests/life/Life.h"

TEST(TypedTable, findsARecordByNameOrByItsKeys)
{
    const Table1K table = Table1K::parse("Integer\tString\t\tNumber\r\nID\tName\tNote\tPay\r\n"
                                         "2.9\tCook\tx\t38.52\r\n-2.9\tCook\ty\tmuch\r\n\t\tz\t\r\n");
    EXPECT_EQ(table.getPropertyById(0, "ID").integer(), 2);
    EXPECT_EQ(table.getPropertyByName("Cook", "ID").integer(), -2); // the later one
    EXPECT_EQ(table.getPropertyById(0, "Pay").number(), 38.52);
    EXPECT_FALSE(table.getPropertyById(0, "Note"));
    EXPECT_FALSE(table.getObjectById(3));
    // A single candidate is the answer, whatever the second key says.
    EXPECT_EQ(table.getProperty({{"ID", 2}, {"Name", std::string{"Baker"}}}, "Pay").number(), 38.52);
    EXPECT_FALSE(table.getObject({{"Name", std::string{"Baker"}}}));
}

struct ShippedTables : Life {};

TEST_F(ShippedTables, areWithoutFault)
{
    for (const TableCheck::Fault& fault : TableCheck::faults())
        ADD_FAILURE() << fault.text();
}

TEST_F(ShippedTables, aDamagedOneIsNamedWithLineAndCell)
{
    struct Case {
        std::string table, from, to, message;
    };
    const Case cases[]{
        {"Recurring", "incomeTax\t", "incomeTaxes\t",
            "Recurring.tsv, line 6, cell 0: there is no event \"incomeTaxes\""},
        {"Recurring", "MONTHLY", "MONTHLI", "Recurring.tsv, line 4, cell 4: nothing comes back \"MONTHLI\""},
        {"Fixed", "setJob\t1\t", "setJob\t6\t", "Fixed.tsv, line 10, cell 1: there is no chapter \"6\""},
        {"Ok", "\t260\t", "\t26O\t", "Ok.tsv, line 8, cell 6: \"26O\" is no number"},
        {"Ok", "STRESS, 10", "STRES, 10", "cell 4: nobody has a \"STRES\""},
        {"Scrubber", "\t5000\t", "\t500\t", "Scrubber.tsv, line 3: \"SetSavingsDialog\" leaves no choice of amounts"},
        {"Credits", "\n", "", "Credits.tsv: the table is missing"},
        {"Ok", "\t260\t", "\t", "Ok.tsv, line 8: 7 cells stand below a head of 8"},
        {"Ok", "\t260\t", "\t99999999999\t", "Ok.tsv, line 8, cell 6: no amount is as high as 99999999999"},
        {"Recurring", "\t2013\t7", "\t201\t7", "Recurring.tsv, line 4, cell 1: \"201\" is not between 2013 and 2046"},
        {"Fixed", "setJob\t1\t2013", "setJob\t1\t20134", "Fixed.tsv, line 10, cell 2: \"20134\" is not between"},
        {"Ok", "WalletInsuranceDialog\t\t\t\tskip(1)", "WalletInsuranceDialog\t\t\t\t",
            "Ok.tsv, line 3: \"OK\" of \"WalletInsuranceDialog\" leads nowhere"},
        {"Mcq", "skip(3)\tskip(1)", "skip(3)\t", "\"Choice 2\" of \"KidneyGiveDialog\" leads nowhere"},
    };
    const auto readTable = Outside::instance().readTable;
    for (const Case& damage : cases) {
        Outside::instance().readTable = [&](const std::string& table) {
            return table == damage.table ? replaceAll(readTable(table), damage.from, damage.to) : readTable(table);
        };
        const std::string message = TableCheck::message();
        EXPECT_TRUE(contains(message, damage.message)) << message;
    }
    Outside::instance().readTable = readTable;
}

TEST_F(ShippedTables, missNothingThatOnlyCodeNames)
{
    struct Case {
        std::string table;
        void (*parse)(const std::string& table, const std::string& text);
        std::string from, to, message;
    };
    const Case cases[]{
        {"EventDetails", GameEventParser::parseEventDetails, "\npayRaise\t", "\npayRise\t",
            "EventDetails.tsv: there is no event \"payRaise\""},
        {"BillText", BillText::parseLoadedData, "\nroad_tax\t", "\nroad_taxes\t",
            "BillText.tsv: there is no \"road_tax\""},
        {"Warnings", Warnings::parseLoadedData, "\nchooseOne\t", "\nchoseOne\t",
            "Warnings.tsv: there is no \"chooseOne\""},
        {"MiscText", MiscText::parseLoadedData, "\n\tInfant Care", "", "MiscText.tsv: \"kidCareWays\" needs 4 lines"},
    };
    for (const Case& damage : cases) {
        const std::string table = Outside::instance().readTable(damage.table);
        damage.parse(damage.table, replaceAll(table, damage.from, damage.to));
        EXPECT_TRUE(contains(TableCheck::message(), damage.message)) << damage.message;
        damage.parse(damage.table, table);
    }
}

TEST_F(ShippedTables, wordsWithValues)
{
    EXPECT_EQ(FlowText::getText(FlowText::YEARS, 1), "1 year");
    EXPECT_EQ(FlowText::getText(FlowText::YEARS, 10), "10 years");
    EXPECT_EQ(FlowText::getText("nothing"), "ID [nothing] could not be found.");
    EXPECT_EQ(MiscText::getText(MiscText::WALLET_NETWORTH, "$5"), "Net Worth: $5");
    EXPECT_EQ(MiscText::getIndexedText(MiscText::DISCLAIMER, 1), "I Accept");
    EXPECT_EQ(FinLitData::getAdvice("Buying a Car", FinLitData::AUNT).size(), 3u);
    EXPECT_EQ(FinLitData::getAdvice("Buying a Car", FinLitData::UNCLE).size(), 2u);
}

TEST_F(ShippedTables, everyDialogTableHasItsOwnColumns)
{
    const DialogData& bag = *DialogParser::getDialogData("KidSchoolBagDialog");
    EXPECT_EQ(bag.step(), 10);
    EXPECT_TRUE(bag.isCostCellEmpty());
    EXPECT_EQ(bag.onOk(), "addExpense(true, <kidName>'s School Bag), custom(), skip(1)");
    const DialogData& food = *DialogParser::getDialogData("SetFoodDialog");
    EXPECT_EQ(food.category3(), "Fine Dining");
    EXPECT_EQ(food.scrubberCircle(), "scrubber_circle_food");
    const DialogData& laptop = *DialogParser::getDialogData("KidLaptopDialog");
    EXPECT_EQ(laptop.fontSize(), 16);
    EXPECT_EQ(laptop.onChoice(1), "addExpense(true, <kidName>'s Laptop), skip(1)");
    EXPECT_FALSE(laptop.continueOnTrigger());
    EXPECT_EQ(DialogParser::getDialogData("MeetUncleDialog")->cost(), 100);
}
