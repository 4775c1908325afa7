#pragma once
#include "base/Timer.h"
#include "stage/Container.h"

class Button;
class StageWebHandler;
class WebView;

// Shows a web page over the game, above a bar to go back, forward and home. It
// makes room for whatever comes up over it.
// Where the device has no web view the page opens in the system's browser.
// Either way the caller gets one answer: never before the constructor returns.
class InAppBrowser : public Container {
public:
    // Only http and https are opened; any other address is closed at once.
    InAppBrowser(const std::string& url, std::function<void()> onClose);
    ~InAppBrowser() override;

    void destroy(); // closes it, if that has not happened yet
    const std::string& lastUrl() const { return _lastUrl; } // the page on which it was closed

private:
    std::shared_ptr<Button> addButton(const char* picture);
    void fitPage();
    void onFrame();
    void close();

    std::shared_ptr<WebView> _webView;
    std::unique_ptr<StageWebHandler> _handler;
    std::function<void()> _onClose;
    std::string _lastUrl;
    Rectangle _page; // pixels of the window
    Timer _closing;
};
