#pragma once
#include "life/story/Pages.h"
#include "velos/Popup.h"

class Flow;
class QuestionDialog;
class SpeechBubble;

// Shows the pages of an event, one after the other, until it is over. What the
// pages say and do is decided by the life: see Pages and Question.
class EventPopup : public Popup {
public:
    explicit EventPopup(std::shared_ptr<const EventViewData> event);
    ~EventPopup() override;

    void show() override; // again, too, after it was hidden: where it was
    void hide() override;
    bool isFlow() const override { return _flow != nullptr; }
    bool hasVisitor() const override;
    bool coversTopTray() const override;
    bool takesCorner() const override;

    // What is being asked, for whoever plays by himself.
    Pages& pages() { return _pages; }

private:
    PageHost host();
    void showPage();
    void clearPage();
    void showChat();
    void showQuestion();
    void showFlow();
    void playPageSound(bool isBubble);

    Pages _pages;
    std::shared_ptr<SpeechBubble> _speechBubble;
    std::shared_ptr<QuestionDialog> _dialog;
    std::shared_ptr<Flow> _flow;
    bool _isStarted = false;
    bool _isAdvised = false;
    bool _isAnnounced = false; // by a sound of the event's own, which stands for the first page's
    bool _isNewDialogOrFlow = true; // nothing but words since the last sound of a page
};
