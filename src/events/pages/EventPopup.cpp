#include "events/pages/EventPopup.h"

#include "base/Log.h"
#include "events/SocialHandler.h"
#include "events/dialogs/PaymentDialog.h"
#include "events/dialogs/QuestionDialog.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/Flow.h"
#include "events/pages/PageRegistry.h"
#include "events/pages/SpeechBubble.h"
#include "life/story/Sounds.h"
#include "stage/Touch.h"
#include "velos/SoundManager.h"

#include <utility>

EventPopup::EventPopup(std::shared_ptr<const EventViewData> event)
    : _pages(std::move(event), host())
    , _speechBubble(std::make_shared<SpeechBubble>())
{
    _pages.pageSignal.add(this, &EventPopup::showPage);
    _speechBubble->addEventListener(TouchEvent::TOUCH, this, [this](Event& event) {
        if (static_cast<TouchEvent&>(event).touch().phase == Touch::BEGAN)
            _pages.next();
    });
}

EventPopup::~EventPopup() = default;

PageHost EventPopup::host()
{
    PageHost host;
    host.choosePayment = whileAlive(this, [this](const auto& payment) { askToPay(*this, payment); });
    host.warn = [](const std::string& message) { WarningDialog::warn(message); };
    host.request = whileAlive(this, [this](const std::string& request) { miscSignal().dispatch(request); });
    host.canShare = SocialHandler::isSupported();
    host.share = [](const auto& event, const auto& whenShared) { SocialHandler::shareEvent(event, {}, whenShared); };
    host.declineShare = &SocialHandler::rejectShare;
    host.playSound = [](const std::string& sound) { SoundManager::playSound(sound); };
    host.showAdvice = whileAlive(this, [this](const std::string& topic) {
        _isAdvised = true;
        FinLitAdvice::instance().show(topic);
    });
    return host;
}

void EventPopup::show()
{
    Popup::show();
    if (std::exchange(_isStarted, true)) {
        showPage();
        return;
    }
    if (const std::string& sound = _pages.event().sound(); !sound.empty()) {
        SoundManager::playSound(sound);
        _isAnnounced = true;
    }
    _pages.start();
}

void EventPopup::hide()
{
    clearPage();
    Popup::hide();
}

bool EventPopup::hasVisitor() const
{
    return _flow && _flow->hasVisitor();
}

bool EventPopup::coversTopTray() const
{
    return _flow && _flow->coversTopTray();
}

bool EventPopup::takesCorner() const
{
    return _flow && _flow->takesCorner();
}

void EventPopup::clearPage()
{
    if (std::exchange(_isAdvised, false))
        FinLitAdvice::instance().hide();
    _dialog.reset();
    _flow.reset();
    removeChildren();
}

// While somebody has hidden the event it may go on; what it has come to is shown
// when it returns.
void EventPopup::showPage()
{
    if (!stage())
        return;
    clearPage();
    if (_pages.isOver())
        hide();
    else if (_pages.question())
        showQuestion();
    else if (_pages.page().type == EventViewData::TYPE_CHAT)
        showChat();
    else
        showFlow();
}

void EventPopup::showChat()
{
    const ChatData& chat = _pages.page().chat;
    _speechBubble->init(chat.text, chat.direction);
    addChild(_speechBubble);
    playPageSound(true);
    _isNewDialogOrFlow = true;
}

void EventPopup::showQuestion()
{
    const auto dialog = QuestionDialog::make(_pages.question());
    if (_pages.question().get() != &dialog->question())
        return; // opening it has led on already
    _dialog = addChild(dialog);
    if (_isAdvised)
        dialog->makeRoomForAdvice();
    playPageSound(dialog->isSpoken());
}

void EventPopup::showFlow()
{
    const EventPage& page = _pages.page();
    const auto flow = PageRegistry::make(page.className, page.data);
    if (!flow) {
        logWarning("Event: there is no \"" + page.className + "\"");
        _pages.next();
        return;
    }
    _flow = flow;
    flow->closedSignal().addOnce(this, [this] { _pages.next(); });
    flow->miscSignal().add(this, [this](const std::string& request) { miscSignal().dispatch(request); });
    flow->addToThoughtSignal().add(this, [this] { addToThoughtSignal().dispatch(); });
    // Back from its first page leads to what was asked before it.
    flow->prevSignal.addOnce(this, [this, flow = flow.get()] {
        flow->closedSignal().removeAll(this);
        _pages.previous();
    });
    addChild(flow);
    playPageSound(flow->isCurrentlyDialogBubble());
}

void EventPopup::playPageSound(bool isBubble)
{
    const bool isChat = _speechBubble->parent() == this;
    if (!std::exchange(_isAnnounced, false) && visible() && (isChat || _isNewDialogOrFlow))
        SoundManager::playSound(isBubble ? Sounds::SFX_CHAT : Sounds::SFX_SLIDE);
    _isNewDialogOrFlow = false;
}
