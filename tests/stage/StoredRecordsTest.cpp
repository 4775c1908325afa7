#include "stage/StoredRecords.h"

#include <csignal>
#include <filesystem>
#include <fstream>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

namespace fs = std::filesystem;

class Records : public testing::Test {
public:
    Records()
    {
        fs::remove_all(folder);
        fs::create_directories(folder);
    }
    ~Records() override { fs::remove_all(folder); }

    const fs::path folder = fs::temp_directory_path() / ("fernwick-records-" + std::to_string(getpid()));
    const std::string path = folder / "records.db";
};

TEST_F(Records, stayFromRunToRun)
{
    {
        StoredRecords records(path);
        EXPECT_TRUE(records.write("mute", "music", "o'ff; é"));
        EXPECT_TRUE(records.write("mute", "music", "off"));
        EXPECT_TRUE(records.write("mute", "sfx", ""));
        EXPECT_TRUE(records.remove("mute", "nothing") == false);
    }
    StoredRecords records(path);
    EXPECT_EQ(records.read("mute", "music"), "off");
    EXPECT_EQ(records.read("mute", "sfx"), "");
    EXPECT_TRUE(records.remove("mute", "sfx"));
    EXPECT_EQ(records.read("mute", "sfx"), std::nullopt);
}

TEST_F(Records, areReadByTheirOwnerOnly)
{
    const StoredRecords records(path);
    for (const std::string& file : {path, path + ".copy"})
        EXPECT_EQ(fs::status(file).permissions(), fs::perms::owner_read | fs::perms::owner_write) << file;
}

TEST_F(Records, surviveOneDamageAfterTheOtherInEitherFile)
{
    const std::string life(20000, 'x');
    EXPECT_TRUE(StoredRecords(path).write("simulator", "1", life));
    for (const std::string& damaged : {path, path + ".copy"}) {
        for (const int at : {0, 5000, 14000}) { // the head, the tree, the middle of the text
            std::fstream(damaged, std::ios::in | std::ios::out | std::ios::binary).seekp(at) << std::string(2000, '?');
            StoredRecords records(path);
            EXPECT_EQ(records.read("simulator", "1"), life) << damaged << " at " << at;
        }
    }
    EXPECT_TRUE(fs::exists(path + ".damaged1")) << "the bad file is kept";
}

TEST_F(Records, aFullDiskIsSaidAndChangesNothing)
{
    StoredRecords records(path);
    EXPECT_TRUE(records.write("simulator", "1", "young"));
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit before;
    getrlimit(RLIMIT_FSIZE, &before);
    rlimit full{100000, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    EXPECT_FALSE(records.write("simulator", "1", std::string(500000, 'x')));
    setrlimit(RLIMIT_FSIZE, &before);
    EXPECT_EQ(records.read("simulator", "1"), "young");
    EXPECT_TRUE(records.write("simulator", "1", "old"));
}

TEST_F(Records, whatWasReportedAsWrittenSurvivesBeingKilled)
{
    int pipes[2];
    ASSERT_EQ(pipe(pipes), 0);
    const pid_t child = fork();
    if (child == 0) {
        StoredRecords records(path);
        for (int i = 1;; ++i) {
            if (records.write("simulator", "age", std::to_string(i)) && write(pipes[1], &i, sizeof i) < 0)
                _exit(1);
        }
    }
    int last = 0;
    while (last < 20)
        ASSERT_EQ(read(pipes[0], &last, sizeof last), ssize_t(sizeof last));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    close(pipes[1]);
    while (read(pipes[0], &last, sizeof last) > 0) {}
    close(pipes[0]);
    EXPECT_GE(std::stoi(StoredRecords(path).read("simulator", "age").value_or("0")), last);
}
