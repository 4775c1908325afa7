#pragma once
#include "stage/DeviceServices.h"

// A web page that goes where the test wishes.
struct WebPage : WebView {
    void setViewPort(const Rectangle& pixels) override { area = pixels; }
    void setOnStage(bool shown) override { isShown = shown; }
    void load(const std::string& url) override { go(url); }
    void back() override { at.pop_back(); }
    void forward() override {}
    bool canGoBack() const override { return at.size() > 1; }
    bool canGoForward() const override { return false; }
    std::string location() const override { return at.back(); }
    void go(const std::string& url)
    {
        at.push_back(url);
        locationChangedSignal.dispatch();
    }

    Rectangle area;
    bool isShown = false;
    std::vector<std::string> at;
};
