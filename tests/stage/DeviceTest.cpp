#include "stage/Device.h"
#include "tests/robot/Robot.h"

TEST(Device, opensOnlyHarmlessAddresses)
{
    Robot robot;
    for (const char* good : {"https://example.org", "HTTP://example.org", "mailto:mei@example.org"})
        EXPECT_TRUE(Device::openAddress(good)) << good;
    for (const char* bad : {"file:///etc/passwd", "javascript:alert(1)", "/bin/sh", ""})
        EXPECT_FALSE(Device::openAddress(bad)) << bad;
}
