#pragma once
#include "base/Signal.h"
#include "stage/Bitmap.h"
#include "stage/Geometry.h"

#include <functional>
#include <memory>
#include <optional>

// What a phone may offer beyond the game's own means. The wrapper of a system
// hands in what it has; what is missing here is not supported, and the game
// then goes the other way that it has for each.

// A web page over the stage.
class WebView {
public:
    virtual ~WebView() = default;
    virtual void setViewPort(const Rectangle& pixels) = 0;
    virtual void setOnStage(bool shown) = 0;
    virtual void load(const std::string& url) = 0;
    virtual void back() = 0;
    virtual void forward() = 0;
    virtual bool canGoBack() const = 0;
    virtual bool canGoForward() const = 0;
    virtual std::string location() const = 0;

    Signal<> locationChangedSignal;
    Signal<> loadedSignal; // also when the page can't be had
};

// The system's own lists and questions.
class NativeDialogs {
public:
    virtual ~NativeDialogs() = default;
    // Answers with the row, or -1 when the player changed their mind.
    virtual void pick(const std::vector<std::string>& rows, int selected, std::function<void(int)> answer) = 0;
    // What is typed can't be read. Answers with the button (0 or 1) and the password.
    virtual void askForPassword(const std::string& title, const std::string& ok, const std::string& cancel,
        std::function<void(int, std::string)> answer)
        = 0;
    virtual void showMessage(const std::string& title, const std::string& message, const std::string& ok) = 0;
};

class PushNotifications {
public:
    virtual ~PushNotifications() = default;
    virtual void init(const std::string& appId, const std::string& projectNumber) = 0;
    virtual void setTags(const std::vector<std::pair<std::string, std::string>>& tags) = 0;

    // The "command" that came along; empty if none did. Both while the game
    // runs and when it was opened by the notification.
    Signal<std::string> receivedSignal;
};

// Notes that the phone shows at their time, also while the game is closed.
class LocalNotifications {
public:
    virtual ~LocalNotifications() = default;
    // Takes the place of the one with this id that is still to come.
    void schedule(int id, double time, const std::string& title, const std::string& message,
        const std::string& detail = {}, const std::string& action = {})
    {
        cancel(id);
        add(id, time, title, message, detail, action);
    }
    virtual void cancel(int id) = 0;
    virtual void cancelAll() = 0;

    Signal<std::string /*action*/> receivedSignal; // while the game runs
    Signal<std::string /*action*/> resumedSignal; // the player came back by it

private:
    virtual void add(int id, double time, const std::string& title, const std::string& message,
        const std::string& detail, const std::string& action)
        = 0;
};

class SocialNetwork {
public:
    virtual ~SocialNetwork() = default;
    virtual bool isAvailable() const = 0; // the network itself, on this phone
    virtual void init(const std::string& appId) = 0;
    virtual bool isLoggedIn() const = 0;
    virtual void login(const std::string& permissions) = 0;
    virtual void logout() = 0;
    virtual bool hasPermission(const std::string& permission) const = 0;
    virtual void requestPermissions(const std::string& permissions) = 0;
    // The answer is JSON, or nothing when it has failed; the path "me" asks for
    // the player's own profile.
    virtual void requestGraph(const std::string& path, const std::string& method,
        const std::vector<std::pair<std::string, std::string>>& parameters, const std::string& permission,
        std::function<void(std::optional<std::string>)> answer)
        = 0;
    virtual std::string accessToken() const = 0;
    virtual double accessTokenExpiry() const = 0; // milliseconds since 1970; 0 when there is none
    virtual void requestAdvertisingId(std::function<void(std::string)> answer) = 0; // empty: none
    virtual void logActivatedApp() = 0;
    virtual bool hasComposer() const = 0;
    virtual void openComposer(
        const std::string& message, const Bitmap& picture, std::function<void(bool isSent)> whenClosed)
        = 0;
    virtual bool hasShareSheet() const = 0;
    virtual void openShareSheet(
        const std::string& subject, const std::string& message, const Bitmap& picture, std::function<void()> whenClosed)
        = 0;

    Signal<> loggedInSignal;
    Signal<> loginCancelledSignal;
    Signal<bool /*show it*/, std::string /*message*/> loginFailedSignal;
    Signal<> permissionsGrantedSignal;
    Signal<> permissionsFailedSignal;
};

class WebAnalytics {
public:
    virtual ~WebAnalytics() = default;
    virtual void start(const std::string& trackingId) = 0;
    virtual void trackView(const std::string& screen) = 0;
    virtual void trackEvent(const std::string& category, const std::string& action, std::optional<int> value) = 0;
};

class MobileAnalytics {
public:
    virtual ~MobileAnalytics() = default;
    virtual void startSession(const std::string& key) = 0;
    virtual void stopSession() = 0;
};

struct DeviceServices {
    std::function<std::shared_ptr<WebView>()> makeWebView;
    std::shared_ptr<NativeDialogs> dialogs;
    std::shared_ptr<PushNotifications> push;
    std::shared_ptr<LocalNotifications> localNotifications;
    std::shared_ptr<SocialNetwork> social;
    std::shared_ptr<WebAnalytics> webAnalytics;
    std::shared_ptr<MobileAnalytics> mobileAnalytics;

    static DeviceServices& instance();
};
