#pragma once
#include "app/Scene.h"
#include "base/Timer.h"
#include "velos/ScrollHandler.h"

class Flow;

// The decisions of a life as calculators, for whoever has to decide in earnest.
// There is no life meanwhile: none is changed.
class MoneyToolsScene : public Scene {
public:
    MoneyToolsScene();

    Signal<> backSignal;

    void deinit() override;

private:
    struct Tool;
    static const Tool TOOLS[];

    void addList();
    void addRow(const char* words, const char* icon, std::function<void()> open);
    void open(const Tool& tool);
    void readAboutAdvisers();

    std::shared_ptr<Container> _list;
    ScrollHandler _scrolling;
    std::shared_ptr<Container> _bank; // behind the open tool
    std::shared_ptr<Flow> _tool;
    Timer _lookingIn; // whether the player really wants to know
};
