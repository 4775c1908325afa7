#pragma once
#include "stage/Container.h"

#include <functional>

class InAppBrowser;
class Quad;

// One page of the program that fills the screen: a menu, or the game itself.
class Scene : public Container {
public:
    // The name of its class, by which the statistics and the robot know it. The
    // game counts as another page in each chapter.
    explicit Scene(const std::string& className, const std::string& chapter = {});

    virtual void init() {} // it is on the stage now
    virtual void deinit() {} // before it leaves
    virtual void onDeactivate() {} // the player has gone elsewhere, with the game still open

protected:
    std::shared_ptr<Quad> addBackground(double alpha = 0.5); // darkens what lies below
    void trackGaView(const std::string& chapter = {});
    // A page of the web, over everything. Where its address isn't set, the player
    // hears that there is none. Unless the scene itself has left, it hears on which
    // page the player was at last.
    void openPage(
        const std::string& url, std::function<void(const std::string& lastUrl)> whenClosed = [](const auto&) {});
    // In the system's own browser or mail program, when the player agrees.
    static void askToOpen(const std::string& question, const std::string& url);

private:
    void closePage();

    std::shared_ptr<InAppBrowser> _page;
};
