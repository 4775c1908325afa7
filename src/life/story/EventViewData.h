#pragma once
#include "base/Constants.h"

#include <functional>
#include <string>
#include <vector>

class DialogData;

// One chat line: the player speaks on the left, the visitor on the right.
struct ChatData {
    std::string text;
    int direction = Constants::LEFT;
};

// One page of an event. Which fields it uses depends on its type.
struct EventPage {
    int type = 0;
    ChatData chat{};
    std::string className{}; // of a dialog or a flow: "YesNoDialog", "CarFlow"
    const DialogData* dialogData = nullptr; // the row of a table dialog
    int data = -1; // the child, the pet, the variant; -1 for none
    std::string functionId{};
    std::function<void()> function{}; // of a page that a scene built itself
};

// What an event shows, in order: where it happens, who visits, and its pages.
class EventViewData {
public:
    static constexpr int TYPE_CHAT = 1;
    static constexpr int TYPE_DIALOG = 2;
    static constexpr int TYPE_FLOW = 3;
    static constexpr int TYPE_FUNCTION = 4;

    explicit EventViewData(int background, int npc, int kidIndex = 0, std::string sound = {});

    void addChatData(std::string text, int direction);
    void addDialogPage(std::string className, const DialogData* row, int data);
    void addDialog(std::string className, int data = -1);
    void addFlow(std::string className, int data = -1);
    void addFunctionPage(std::string functionId, int data);
    void addFunction(std::function<void()> function);

    void setIsSad(bool isSad) { _isSad = isSad; }

    int background() const { return _background; }
    int npc() const { return _npc; }
    int kidIndex() const { return _kidIndex; } // the event's data: also a pet
    bool isSad() const { return _isSad; } // sad news: nobody smiles
    const std::string& sound() const { return _sound; } // empty for the usual one
    const std::vector<EventPage>& pages() const { return _pages; }

    int getPageType(int page) const; // -1 behind the last

    // Does what a function page is there for.
    void runFunction(int page) const;

private:
    int _background;
    int _npc;
    int _kidIndex;
    std::string _sound;
    bool _isSad = false;
    std::vector<EventPage> _pages;
};
