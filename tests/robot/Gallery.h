#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"
#include "tests/robot/Robot.h"

// The game's widgets on shelves, in every state, with the real pictures and the
// longest words that the game puts on them. Tests work them like a player.
class Gallery {
public:
    Gallery();
    ~Gallery();

    static Texture picture(const std::string& name);
    static void load(const std::vector<std::string>& folders); // once a run

    // An empty page, on which the next things are put.
    Container& newPage(const std::string& header = {});
    // The same with a street on it, as a question finds it.
    void newStreet(bool hasVisitor = true); // none for a decision that brings its own
    void newBank(); // as a calculator finds it
    template <class Widget>
    std::shared_ptr<Widget> put(std::shared_ptr<Widget> widget, double x, double y)
    {
        widget->setPosition(x, y);
        return _page->addChild(std::move(widget));
    }

    // Saves the page, to be looked at. Words that run over their box, or a
    // picture that isn't there, fail the test.
    void show(const std::string& name);

    Robot robot;

private:
    void newPlace(const std::string& background);

    std::shared_ptr<Container> _page;
};
