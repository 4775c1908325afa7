#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <unistd.h>

namespace fs = std::filesystem;

// The very program that players get, started as they start it.
struct Release : testing::Test {
    const fs::path source = FERNWICK_SOURCE;
    const fs::path program = source / "build/release/src/fernwick";
    int status = -1;
    std::string said;

    void SetUp() override
    {
        if (!fs::exists(program))
            GTEST_SKIP() << "There is no release build.";
    }

    void run(const std::string& command)
    {
        FILE* pipe = popen((command + " 2>&1").c_str(), "r");
        ASSERT_TRUE(pipe);
        for (int letter; (letter = std::fgetc(pipe)) != EOF;)
            said += char(letter);
        status = pclose(pipe);
    }
};

TEST_F(Release, playsItsFirstMinute)
{
    run(program.string() + " --script " + (source / "tests/start/a-minute.txt").string());
    EXPECT_EQ(status, 0);
    EXPECT_EQ(said, "");
}

TEST_F(Release, saysInOneSentenceThatThereIsNoDisplay)
{
    run("SDL_VIDEODRIVER=dummy " + program.string());
    EXPECT_NE(status, 0);
    EXPECT_EQ(std::count(said.begin(), said.end(), '\n'), 1) << said;
    EXPECT_NE(said.find("no display"), std::string::npos) << said;
}

TEST_F(Release, saysWhatKeepsItFromStarting)
{
    const fs::path folder = fs::path(testing::TempDir()) / ("fernwick-damaged-" + std::to_string(getpid()));
    const fs::path data = folder / "data", whole = source / "build/data";
    const std::string start = (folder / "fernwick").string() + " --script /dev/null";
    fs::remove_all(folder);
    fs::create_directories(data);
    fs::copy(program, folder);
    fs::copy(source / "data/sysdata", data / "sysdata");
    for (const char* name : {"atlas", "textures"})
        fs::create_directory_symlink(whole / name, data / name);

    run(start);
    EXPECT_NE(status, 0);
    EXPECT_NE(said.find("data/fonts"), std::string::npos) << said;

    said.clear();
    fs::create_directory_symlink(whole / "fonts", data / "fonts");
    fs::remove(data / "sysdata/MiscText.tsv");
    run(start);
    EXPECT_NE(status, 0);
    EXPECT_NE(said.find("MiscText.tsv"), std::string::npos) << said;
    fs::remove_all(folder);
}
