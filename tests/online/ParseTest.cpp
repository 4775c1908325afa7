#include "online/Parse.h"

#include "base/LocalRecords.h"

#include <gtest/gtest.h>

namespace {

// Keeps every text that is written to the device.
struct Disk : LocalRecordsInMemory {
    static inline std::string written;
    bool write(const std::string& record, const std::string& key, const std::string& text) override
    {
        written += text + "\n";
        return LocalRecordsInMemory::write(record, key, text);
    }
};

struct AccountOnTheDevice : testing::Test {
    AccountOnTheDevice()
    {
        Disk::written.clear();
        LocalRecords::use(std::make_unique<Disk>());
        Parse::signUp("Mei@Example.org", "Secret1", {{"email", "Mei@Example.org"}, {"name", "Mei"}}, hear);
    }
    ~AccountOnTheDevice() override { LocalRecords::use(std::make_unique<LocalRecordsInMemory>()); }

    Parse::Answer answer;
    Parse::Handler hear = [this](const Parse::Answer& given) { answer = given; };
};

}

TEST_F(AccountOnTheDevice, isOpenedOnceAndThenWithItsPasswordOnly)
{
    EXPECT_TRUE(answer.isGood);
    EXPECT_TRUE(Parse::isLoggedIn());
    EXPECT_EQ(Parse::getName(), "Mei");

    Parse::logout();
    EXPECT_FALSE(Parse::isLoggedIn());
    Parse::signUp("MEI@example.org", "Another1", {}, hear);
    EXPECT_EQ(answer.error, "Account already exists for this username.");
    Parse::signUp("other@example.org", "Another1", {{"email", "mei@example.org"}}, hear);
    EXPECT_EQ(answer.error, "Account already exists for this email address.");
    for (const char* password : {"secret1", "", "Another1"}) {
        Parse::login("mei@example.org", password, hear);
        EXPECT_EQ(answer.error, "Invalid username/password.");
    }
    EXPECT_FALSE(Parse::isLoggedIn());

    Parse::login("mei@EXAMPLE.org", "Secret1", hear);
    EXPECT_TRUE(answer.isGood);
    EXPECT_TRUE(Parse::isLoggedIn());
    EXPECT_EQ(Parse::getName(), "Mei");
    EXPECT_EQ(Disk::written.find("Secret1"), std::string::npos);
}

TEST_F(AccountOnTheDevice, keepsARecordForItsOwnerAlone)
{
    Parse::updateUser({{"location", "Singapore"}, {"name", nullptr}, {"password", "Secret2"}}, hear);
    EXPECT_TRUE(answer.isGood) << answer.error;
    Parse::getUser(hear);
    EXPECT_EQ(answer.record["location"], "Singapore");
    EXPECT_EQ(answer.record["email"], "mei@example.org");
    EXPECT_FALSE(answer.record.contains("name"));
    EXPECT_FALSE(answer.record.contains("password"));
    EXPECT_EQ(Disk::written.find("Secret2"), std::string::npos);

    ASSERT_TRUE(LocalRecords::instance().write("Parse", "sessionToken", "of yesterday"));
    Parse::updateUser({{"location", "Johor"}}, hear);
    EXPECT_EQ(answer.error, "Invalid session token");
    Parse::logout();
    Parse::updateUser({{"location", "Johor"}}, hear);
    EXPECT_EQ(answer.error, "Permission denied");
    Parse::getUser(hear);
    EXPECT_EQ(answer.error, "Object not found.");
}

TEST_F(AccountOnTheDevice, saysThatItCantSendAMail)
{
    Parse::requestPasswordReset("mei@example.org", hear);
    EXPECT_FALSE(answer.isGood);
    EXPECT_NE(answer.error.find("can't send a mail"), std::string::npos);
}
