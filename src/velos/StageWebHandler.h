#pragma once
#include "base/Signal.h"

#include <memory>

class Button;
class DisplayObject;
class WebView;

// Turns the spinner while a page is on its way, and lets the player go back and
// forward only where there is a page.
class StageWebHandler : public Listener {
public:
    StageWebHandler(std::shared_ptr<WebView> webView, std::shared_ptr<DisplayObject> spinner,
        std::shared_ptr<Button> back, std::shared_ptr<Button> forward);

private:
    void onLocationChanged();
    void onLoaded();
    void onFrame();

    std::shared_ptr<WebView> _webView;
    std::shared_ptr<DisplayObject> _spinner;
    std::shared_ptr<Button> _back, _forward;
};
