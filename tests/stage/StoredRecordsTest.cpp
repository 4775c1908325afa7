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
    Records() { fs::remove_all(folder); }
    ~Records() override { fs::remove_all(folder); }

    static void damage(const fs::path& file, int at)
    {
        std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(at) << std::string(2000, '?');
    }

    const fs::path folder = fs::temp_directory_path() / ("fernwick-records-" + std::to_string(getpid()));
    const fs::path file = folder / "simulator=1%2Fslot0", copy = file.string() + ".copy";
    StoredRecords records{folder};
    const std::string life = [] {
        std::string text;
        for (int day = 0; text.size() < 20000; ++day)
            text += std::to_string(day) + ";";
        return text;
    }();
};

TEST_F(Records, stayFromRunToRunForTheirOwnerOnly)
{
    EXPECT_TRUE(records.write("mute", "music", "o'ff; é"));
    EXPECT_TRUE(records.write("mute", "music", "off"));
    EXPECT_TRUE(records.write("mute", "../sfx", ""));
    EXPECT_FALSE(records.remove("mute", "nothing"));
    for (const auto& entry : fs::directory_iterator(folder))
        EXPECT_EQ(entry.status().permissions(), fs::perms::owner_read | fs::perms::owner_write) << entry.path();

    StoredRecords later(folder);
    EXPECT_EQ(later.read("mute", "music"), "off");
    EXPECT_EQ(later.read("mute", "../sfx"), "");
    EXPECT_TRUE(later.remove("mute", "../sfx"));
    EXPECT_EQ(later.read("mute", "../sfx"), std::nullopt);
}

TEST_F(Records, surviveOneDamageAfterTheOtherInEitherFile)
{
    ASSERT_TRUE(records.write("simulator", "1/slot0", life));
    const std::function<void(const fs::path&)> faults[]{
        [](const fs::path& one) { damage(one, 0); },
        [](const fs::path& one) { damage(one, 14000); },
        [](const fs::path& one) { fs::resize_file(one, 300); },
        [](const fs::path& one) { fs::resize_file(one, std::uintmax_t(1) << 43); },
        [](const fs::path& one) { fs::remove(one); },
    };
    for (const fs::path& one : {file, copy}) {
        for (const auto& fault : faults) {
            fault(one);
            EXPECT_EQ(records.read("simulator", "1/slot0"), life) << one;
        }
    }
}

TEST_F(Records, surviveDamageInBothFilesAtOnce)
{
    ASSERT_TRUE(records.write("simulator", "1/slot0", life));
    damage(file, 100);
    damage(file, 17000);
    damage(copy, 9000);
    EXPECT_EQ(records.read("simulator", "1/slot0"), life);
    damage(file, 5000);
    damage(copy, 5000);
    EXPECT_NE(records.read("simulator", "1/slot0").value_or(""), "") << "what is left can be put aside";
}

// Between the two files of a save another window may look at the slot.
TEST_F(Records, aLookUndoesNoSave)
{
    const fs::path older = folder / "older";
    ASSERT_TRUE(records.write("simulator", "1/slot0", "a shorter life"));
    fs::copy_file(file, older);
    ASSERT_TRUE(records.write("simulator", "1/slot0", life));
    fs::rename(older, file);
    EXPECT_EQ(records.read("simulator", "1/slot0"), "a shorter life");
    EXPECT_GT(fs::file_size(copy), life.size());
}

// Copied back by somebody else, perhaps without its copy.
TEST_F(Records, thatBelongToSomebodyElseAreSeenAndStay)
{
    ASSERT_TRUE(records.write("simulator", "1/slot0", life));
    EXPECT_FALSE(records.isClosed("simulator", "1/slot0"));
    fs::remove(copy);
    fs::permissions(file, fs::perms::none);
    fs::permissions(folder, fs::perms::all);
    const pid_t child = fork();
    if (child == 0) {
        constexpr uid_t NOBODY = 65534;
        const bool isPlayer = getuid() != 0 || setuid(NOBODY) == 0;
        _exit(isPlayer && records.isClosed("simulator", "1/slot0") && !records.read("simulator", "1/slot0")
                    && !records.write("simulator", "1/slot0", "another life") && !records.remove("simulator", "1/slot0")
                ? 0
                : 1);
    }
    int status = -1;
    waitpid(child, &status, 0);
    EXPECT_EQ(status, 0);
    fs::permissions(file, fs::perms::owner_all);
    EXPECT_EQ(records.read("simulator", "1/slot0"), life);
}

TEST_F(Records, areSavedAgainAsSoonAsTheDiskAllowsIt)
{
    std::ofstream(folder) << "in the way";
    EXPECT_FALSE(records.write("simulator", "1/slot0", "young"));
    fs::remove(folder);
    EXPECT_TRUE(records.write("simulator", "1/slot0", "young"));

    fs::remove(file);
    fs::create_directories(file / "in the way");
    EXPECT_EQ(records.read("simulator", "1/slot0"), "young");
    EXPECT_TRUE(records.write("simulator", "1/slot0", "old"));
    EXPECT_EQ(records.read("simulator", "1/slot0"), "old");
}

TEST_F(Records, aFullDiskIsSaidAndChangesNothing)
{
    ASSERT_TRUE(records.write("simulator", "1/slot0", "young"));
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit before;
    getrlimit(RLIMIT_FSIZE, &before);
    rlimit full{100000, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    EXPECT_FALSE(records.write("simulator", "1/slot0", std::string(500000, 'x')));
    setrlimit(RLIMIT_FSIZE, &before);
    EXPECT_EQ(records.read("simulator", "1/slot0"), "young");
    EXPECT_TRUE(records.write("simulator", "1/slot0", "old"));
}

TEST_F(Records, whatWasReportedAsWrittenSurvivesBeingKilled)
{
    int pipes[2];
    ASSERT_EQ(pipe(pipes), 0);
    const pid_t child = fork();
    if (child == 0) {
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
    EXPECT_GE(std::stoi(records.read("simulator", "age").value_or("0")), last);
}
