#include "stage/FileUtil.h"
#include "tests/robot/Robot.h"

#include <csignal>
#include <fstream>
#include <sys/resource.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

struct Files : testing::Test {
    ~Files() override { fs::remove_all(home); }

    const fs::path home = fs::temp_directory_path() / ("fernwick-files-" + std::to_string(getpid()));
    const fs::path folder = home / "storage";
    Robot robot{960, 640, folder};
};

}

TEST_F(Files, areWrittenReadMovedAndBackedUp)
{
    EXPECT_TRUE(FileUtil::writeFile("notes/today", "a longer text"));
    EXPECT_TRUE(FileUtil::writeFile("notes/today", "Mei"));
    EXPECT_TRUE(FileUtil::appendFile("notes/today", " \xFF"));
    EXPECT_EQ(FileUtil::readFile("notes/today"), "Mei \uFFFD");
    EXPECT_EQ(FileUtil::readFileByte(FileUtil::getFile("notes/today")), "Mei \xFF");

    EXPECT_TRUE(FileUtil::backupFile("notes/today", "old/notes"));
    EXPECT_TRUE(FileUtil::appendFile("notes/today", ", Ling"));
    EXPECT_TRUE(FileUtil::backupFile("notes/today", "old/notes"));
    EXPECT_EQ(FileUtil::readFileByte("old/notes"), "Mei \xFF, Ling");
    EXPECT_EQ(FileUtil::getDirFiles("notes"), std::vector<fs::path>{});

    EXPECT_TRUE(FileUtil::writeFile("notes/today", "new"));
    EXPECT_TRUE(FileUtil::moveFile("notes/today", "old/notes"));
    EXPECT_EQ(FileUtil::readFile("old/notes"), "new");
    EXPECT_EQ(FileUtil::getDirFiles("old"), std::vector{folder / "old/notes"});
}

TEST_F(Files, lieNowhereElse)
{
    ASSERT_TRUE(FileUtil::writeFile("notes", "Mei"));
    std::ofstream(home / "diary") << "private";
    fs::create_symlink(home, folder / "link");
    for (const fs::path& diary :
        {fs::path{"../diary"}, fs::path{"old/../../diary"}, fs::path{"link/diary"}, home / "diary"}) {
        EXPECT_EQ(FileUtil::getFile(diary), "") << diary;
        EXPECT_EQ(FileUtil::readFile(diary), std::nullopt) << diary;
        EXPECT_FALSE(FileUtil::writeFile(diary, "Mei")) << diary;
        EXPECT_FALSE(FileUtil::moveFile("notes", diary)) << diary;
        EXPECT_FALSE(FileUtil::moveFile(diary, "notes")) << diary;
    }
    EXPECT_EQ(FileUtil::getDirFiles(".."), std::nullopt);
    EXPECT_EQ(fs::file_size(home / "diary"), 7u);
}

TEST_F(Files, stayAsTheyWereWhenSomethingFails)
{
    ASSERT_TRUE(FileUtil::writeFile("notes", "Mei"));
    EXPECT_EQ(FileUtil::readFile("nothing"), std::nullopt);
    EXPECT_FALSE(FileUtil::backupFile("nothing", "notes"));
    EXPECT_FALSE(FileUtil::backupFile("notes", "./notes"));

    std::signal(SIGXFSZ, SIG_IGN);
    rlimit before;
    getrlimit(RLIMIT_FSIZE, &before);
    const rlimit full{100, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    EXPECT_FALSE(FileUtil::appendFile("notes", std::string(5000, 'x')));
    setrlimit(RLIMIT_FSIZE, &before);
    EXPECT_EQ(FileUtil::getDirFiles(""), std::vector{folder / "notes"});
    EXPECT_EQ(FileUtil::readFile("notes"), "Mei");
}
