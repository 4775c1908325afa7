#pragma once
#include "velos/Popup.h"

class BackgroundUI;
class Expense;
class Quad;
class TextField;
class VeloButton;

// A decision that takes several pages: a home, a car, a policy. It shows one page
// at a time and goes on and back with the player's answers; what these cost and
// do is asked of the life. The same decision also runs as a calculator among the
// Money Tools, where there is no life to change.
//
// A flow builds its first page in its constructor, by `update`. Then it is opened
// with `show`, or is a page of an event.
class Flow : public Popup {
public:
    void show() override;
    void hide() override; // from any page, and as often as anybody likes
    bool isFlow() const override { return true; }
    bool hasVisitor() const override { return _hasVisitor; }
    bool coversTopTray() const override; // with a page that fills the screen

    bool takesCorner() const override { return _btnClose != nullptr; }

    bool isCurrentlyDialogBubble() const { return _frame == BUBBLE; }
    Signal<> prevSignal; // back to what the event asked before: send it, then hide

protected:
    // Everything on a page that fills the screen lies between these.
    static constexpr double LEFT = 25, RIGHT = 455, TOP = 55, WIDTH = RIGHT - LEFT;
    static constexpr int STATE_MONEY_TOOLS_LAST_PAGE = 99; // the calculator has done its work

    explicit Flow(bool isMoneyTools = false);

    void update(int state); // shows that page
    void goOn(int state); // shows it, and Back leads from there to this one
    void startOver(); // with the first page again
    virtual void buildPage(int state) = 0; // a frame first, then what lies on it
    virtual void onNext() { hide(); }
    virtual void onBack(); // from the first page, out of the flow
    virtual void playSound();

    int state() const { return _state; }
    bool isMoneyTools() const { return _isMoneyTools; }

    // The frame of a page: the whole screen, a panel, or somebody's speech bubble.
    BackgroundUI& addFlowBg(const std::string& header);
    void addPopup();
    void addDialogBubble();

    // Who the player talks to, on the right behind every page: one of NpcId.
    void addVisitor(int npc);

    // The answers under the page: the one that leads on stands on the right.
    std::shared_ptr<VeloButton> addOkBackButtons();
    std::shared_ptr<VeloButton> addButtons(const char* back, const char* next); // by their pictures
    std::shared_ptr<VeloButton> addButtons(const char* back, const std::shared_ptr<VeloButton>& next);
    std::shared_ptr<VeloButton> addOkButton(bool isBesideMoney = false);
    void addBackButton();
    void addYesNoButtons();
    void addCloseButton(); // in the corner of every page from now on
    void removeCloseButton(); // some pages can only be answered

    // Asks how, if there is a choice. Nothing happens until the money has moved;
    // what cannot be declined is owed in the end.
    void pay(const Expense& expense, std::function<void()> whenPaid, bool isUnavoidable = false);

    // Aunt, uncle and cousin look in on this page: a topic of FinLitAdvice. On the
    // first page they wait until the player sees it.
    void addAdvice(const char* topic);

    // What the player has, below a page that fills the screen; not in a calculator.
    // A couple decides together, unless it is about what one of them owns or owes.
    void addMoneyDisplay(const std::vector<const char*>& kinds, bool isCombined = true);

    // A line from the left, one that ends at the right, and a text across a panel
    // or bubble.
    TextField& addLine(const std::string& text, double x, double y, double width, double size, uint32_t color = 0);
    TextField& addAmount(const std::string& text, double right, double y, double size, uint32_t color = 0);
    TextField& addText(const std::string& text, double y, double height, double size, uint32_t color = 0);

    template <class Child>
    Child& place(const std::shared_ptr<Child>& child, double x, double y)
    {
        _container->addChild(child)->setPosition(x, y);
        return *child;
    }

    std::shared_ptr<Quad> _overlay; // unseen: keeps the finger off what lies below
    std::shared_ptr<Container> _container; // the page

private:
    enum Frame { NONE, SCREEN, PANEL, BUBBLE };

    void showAdvice();
    void removeAdvice();
    void addFrame(Frame frame, const std::shared_ptr<DisplayObject>& picture);
    std::shared_ptr<VeloButton> addButton(const std::shared_ptr<VeloButton>& button, void (Flow::*call)(), double side);

    const bool _isMoneyTools;
    int _state = 0;
    std::vector<int> _pagesBefore;
    Frame _frame = NONE;
    std::string _advice; // on this page: its topic
    std::shared_ptr<VeloButton> _btnClose;
    bool _hasVisitor = false;
};
