#include "velos/StageWebHandler.h"

#include "stage/Button.h"
#include "stage/DeviceServices.h"

#include <numbers>

StageWebHandler::StageWebHandler(std::shared_ptr<WebView> webView, std::shared_ptr<DisplayObject> spinner,
    std::shared_ptr<Button> back, std::shared_ptr<Button> forward)
    : _webView(std::move(webView))
    , _spinner(std::move(spinner))
    , _back(std::move(back))
    , _forward(std::move(forward))
{
    _back->setEnabled(false);
    _forward->setEnabled(false);
    _spinner->addEventListener(Event::ENTER_FRAME, this, &StageWebHandler::onFrame);
    _webView->locationChangedSignal.add(this, &StageWebHandler::onLocationChanged);
    _webView->loadedSignal.add(this, &StageWebHandler::onLoaded);
}

void StageWebHandler::onLocationChanged()
{
    _spinner->setVisible(true);
}

void StageWebHandler::onLoaded()
{
    _spinner->setVisible(false);
    _spinner->setRotation(0);
}

void StageWebHandler::onFrame()
{
    constexpr double TURN = 10 * std::numbers::pi / 180;
    if (_spinner->visible())
        _spinner->setRotation(_spinner->rotation() + TURN);
    _back->setEnabled(_webView->canGoBack());
    _forward->setEnabled(_webView->canGoForward());
}
