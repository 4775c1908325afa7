#include "online/GoogleAnalytics.h"

#include "stage/DeviceServices.h"

namespace {

struct Notes : WebAnalytics {
    std::string text;
    void start(const std::string&) override {}
    void trackView(const std::string& screen) override { text += screen; }
    void trackEvent(const std::string& category, const std::string& action, std::optional<int> value) override
    {
        text += category + "/" + action + (value ? "=" + std::to_string(*value) : "");
    }
};

}

TEST(GoogleAnalytics, reportsKnownEventsAndOnlyWhereThereIsAnId)
{
    const auto notes = std::make_shared<Notes>();
    DeviceServices::instance().webAnalytics = notes;
    const auto reported = [&](auto... event) {
        notes->text.clear();
        GoogleAnalytics::trackEventId(event...);
        return notes->text;
    };
    GoogleAnalytics::init();
    EXPECT_EQ(reported("save_game"), "") << "no id: off";
    setenv("FERNWICK_GA_ID_TEST", "UA-1", 1);
    GoogleAnalytics::init();
    unsetenv("FERNWICK_GA_ID_TEST");
    EXPECT_EQ(reported("complete_chapter", true, 2), "gameplay/complete-chapter=2");
    EXPECT_EQ(reported("share_car", false, 1), "share/car");
    EXPECT_EQ(reported("scratch_nose"), "");
    DeviceServices::instance().webAnalytics = nullptr;
}
