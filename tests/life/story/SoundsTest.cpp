#include "life/story/Sounds.h"
#include <gtest/gtest.h>

TEST(Sounds, aTableCellNamesAConstantOrAFile)
{
    EXPECT_EQ(Sounds::named("SFX_PARTY"), "Event_Party");
    EXPECT_EQ(Sounds::named("sfx_party"), "Event_Party");
    EXPECT_EQ(Sounds::named("ambient_school"), "Amb_SchoolCorridor");
    EXPECT_EQ(Sounds::named("Event_Party"), "Event_Party");
    EXPECT_EQ(Sounds::named(""), "");
}
