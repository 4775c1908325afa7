#pragma once
#include "base/Constants.h"
#include "stage/DeviceServices.h"

#include <cstdlib>

// A network of friends that answers at once, as the test wishes, and remembers
// what it was asked:
//
//     Friends friends;
//     friends.refusal = "No network.";
class Friends {
    struct Network : SocialNetwork {
        explicit Network(Friends& friends)
            : friends(friends)
        {
        }
        bool isAvailable() const override { return true; }
        void init(const std::string&) override {}
        bool isLoggedIn() const override { return friends.isIn; }
        void login(const std::string&) override
        {
            friends.asked += "login ";
            if (!friends.refusal.empty())
                return loginFailedSignal.dispatch(true, friends.refusal);
            friends.isIn = true;
            loggedInSignal.dispatch();
        }
        void logout() override { friends.isIn = false; }
        bool hasPermission(const std::string& permission) const override
        {
            return friends.allowed.find(permission) != std::string::npos;
        }
        void requestPermissions(const std::string& permissions) override
        {
            friends.asked += "permission ";
            if (!friends.allows)
                return permissionsFailedSignal.dispatch();
            friends.allowed = permissions;
            permissionsGrantedSignal.dispatch();
        }
        void requestGraph(const std::string& path, const std::string&,
            const std::vector<std::pair<std::string, std::string>>& fields, const std::string&,
            std::function<void(std::optional<std::string>)> answer) override
        {
            friends.asked += path + " ";
            if (path == "me")
                return answer(friends.profile);
            for (const auto& [name, value] : fields)
                friends.post += name + ": " + value + "\n";
            answer(friends.takesPosts ? std::optional{"{}"} : std::nullopt);
        }
        std::string accessToken() const override { return "token"; }
        double accessTokenExpiry() const override { return 0; }
        void requestAdvertisingId(std::function<void(std::string)> answer) override { answer("ad"); }
        void logActivatedApp() override { friends.asked += "activated "; }
        bool hasComposer() const override { return friends.hasComposer; }
        void openComposer(
            const std::string& message, const Bitmap& picture, std::function<void(bool)> whenClosed) override
        {
            friends.post = message;
            friends.picture = picture;
            friends.whenClosed = std::move(whenClosed);
        }
        bool hasShareSheet() const override { return false; }
        void openShareSheet(const std::string&, const std::string&, const Bitmap&, std::function<void()>) override {}

        Friends& friends;
    };

public:
    Friends()
    {
        DeviceServices::instance().social = std::make_shared<Network>(*this);
        setenv("FERNWICK_FACEBOOK_APP_ID", "123", 1);
    }
    ~Friends()
    {
        unsetenv("FERNWICK_FACEBOOK_APP_ID");
        DeviceServices::instance().social = nullptr;
    }
    Friends(const Friends&) = delete;
    Friends& operator=(const Friends&) = delete;

    bool isIn = false, allows = true, takesPosts = true, hasComposer = true;
    std::string refusal, profile = R"({"name": "Mei"})";

    std::string asked, allowed, post;
    Bitmap picture;
    std::function<void(bool isPosted)> whenClosed; // the composer
};
