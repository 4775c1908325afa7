#include "life/save/SaveMigration.h"

#include "base/Constants.h"
#include "base/LocalRecords.h"
#include "life/save/SaveManager.h"
#include "tests/life/Life.h"

class SaveMigrationTest : public Life {
protected:
    SaveMigrationTest() { LocalRecords::use(std::make_unique<LocalRecordsInMemory>()); }

    static std::int64_t ms(int year, int month, int day) { return Date(year, month, day).milliseconds(); }

    // A life as the first releases wrote it, as far as later ones changed it.
    static Tree oldLife(const std::string& version)
    {
        const bool isFirstFormat = version < "1.0.4";
        const Tree flags = isFirstFormat ? Tree{{"0", true}, {"1", false}, {"2", true}} : Tree{true, false, true};
        const auto event = [](const char* id, std::int64_t date) {
            return Tree{{"gameEventId", id}, {"date", date}, {"isRandomEvent", false}, {"data", 0},
                {"isPassive", false}, {"recurringType", 0}};
        };
        return {
            {"version", version},
            {"info_type", 1},
            {"player", {{"name", "Stan"}, {"age", 27}}},
            {"gameTimeline",
                {{"chapterId", 2}, {"episode", 1}, {"episodesLeft", 3}, {"currentDate", ms(2020, 2, 1)},
                    {"episodeStartDate", ms(2020, 0, 1)}, {"episodeEndDate", ms(2020, 11, 31)},
                    {"gameEventSchedules",
                        {{"0", event("incomeTax", ms(2020, 6, 1))}, {"1", event("game_ended", ms(2024, 0, 1))}}}}},
            {"thoughts", {{"isDefaultThoughtsAllowed", true}, {"skipDefaultThoughts", 1}}},
            {"kids", {{"conceivingState", 0}, {"kids", {{"0", {{"kidIndex", 0}, {"kidState", 1}}}}}}},
            {"specialEvents", {{"accidentInsuranceDate", ms(2019, 0, 1)}}},
            {"lifestyle",
                {{"0", {{"id", "insurance0"}, {"amount", 50}}}, {"1", {{"id", "id_kid_primary0"}, {"amount", 300}}}}},
            {"creditCards",
                {{"creditCards0", {{"isFirstTimer", flags}}}, {"creditCards1", {{"isFirstTimer", flags}}},
                    {"creditCards2", {{"isFirstTimer", flags}}}}},
            {"loans",
                {{"carLoans",
                    {{"0", {{"loanPeriod", 60}, {"amountLeft", 10000.9}, {"installment", 300}}},
                        {"1", {{"loanPeriod", 60}, {"amountLeft", 0}, {"installment", 0}}}}}}},
        };
    }
};

TEST_F(SaveMigrationTest, bringsTheOldestSaveUpToDate)
{
    for (const char* version : {"1.0.2", "1.0.3", "1.0.4"}) {
        Tree save = oldLife(version);
        ASSERT_TRUE(SaveMigration::migrateData(save)) << version;
        const auto at = [&](const char* path) { return save.at(Tree::json_pointer(path)); };
        EXPECT_EQ(at("/version"), Constants::VERSION);
        EXPECT_EQ(at("/creditCards/creditCards1/isFirstTimer"), Tree::array({true, false, true}));
        EXPECT_EQ(at("/lifestyle/0/id"), "housing_insurance0");
        EXPECT_EQ(at("/lifestyle/1/amount"), 1);
        EXPECT_EQ(at("/gameTimeline/gameEventSchedules/0/date"), ms(2020, 6, 2));
        EXPECT_EQ(at("/gameTimeline/gameEventSchedules/1/gameEventId"), "act_1_ended");
        EXPECT_EQ(at("/gameTimeline/episodesLeft"), 1);
        EXPECT_EQ(at("/gameDate/yearOffset"), 0);
        EXPECT_EQ(at("/kids/kids/0/kidName"), "Kid");
        EXPECT_EQ(at("/thoughts/turnsLeft"), 1);
        EXPECT_EQ(at("/insurance/isAccidentUnlocked"), true);
        EXPECT_EQ(at("/isMigratedData"), true);
        EXPECT_EQ(at("/isTimed"), false);

        // And the result is a life that can be lived.
        life.reset();
        life.loadGame(save);
        EXPECT_EQ(life.GAME_START_YEAR(), 2013);
    }
}

TEST_F(SaveMigrationTest, countsTheMonthsThatACarLoanHasLeft)
{
    Tree save = oldLife("1.0.4");
    ASSERT_TRUE(SaveMigration::migrateData(save));
    const Tree& loans = save.at("loans").at("carLoans");
    EXPECT_EQ(loans.at("0").at("loanAmount"), 10000);
    EXPECT_EQ(loans.at("0").at("loanPeriod"), 34);
    EXPECT_EQ(loans.at("0").at("initialLoanAmount"), 17647); // 10000 / 34 * 60
    EXPECT_EQ(loans.at("1").at("loanPeriod"), 0) << "nothing left counts as paid off";
}

TEST_F(SaveMigrationTest, introducesPetsToALifeThatIsPastThem)
{
    for (const auto& [today, expected] :
        std::map<std::int64_t, Date>{{ms(2023, 5, 1), {2024, 0, 15}}, {ms(2024, 1, 1), {2024, 1, 2}}}) {
        Tree save = oldLife("2.0.1");
        save["gameDate"] = {{"yearOffset", 0}};
        save["gameTimeline"]["chapterId"] = 3;
        save["gameTimeline"]["currentDate"] = today;
        Random::life().script({0});
        ASSERT_TRUE(SaveMigration::migrateData(save));
        const Tree& events = save.at("gameTimeline").at("gameEventSchedules");
        EXPECT_EQ(events.at("2").at("gameEventId"), "petIntro");
        EXPECT_EQ(events.at("2").at("date"), expected.milliseconds());
    }
}

TEST_F(SaveMigrationTest, refusesWhatItDoesNotKnowOrCantUnderstand)
{
    Tree strangers[]{Tree{}, Tree::array(), Tree{{"version", 5}}, oldLife("0.9.0"), oldLife("2.3.5"), oldLife("")};
    for (Tree& save : strangers)
        EXPECT_FALSE(SaveMigration::migrateData(save));

    // Whatever single part of a save is damaged: an answer, never a crash.
    const Tree sound = oldLife("1.0.2");
    const Tree parts = sound.flatten();
    for (const auto& [path, value] : parts.items()) {
        for (const Tree& damage : {Tree{}, Tree("?"), Tree(1e300), Tree(-7), Tree::object()}) {
            Tree save = sound;
            save[Tree::json_pointer(path)] = damage;
            if (SaveMigration::migrateData(save))
                life.loadGame(save);
        }
    }
}
