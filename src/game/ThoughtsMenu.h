#pragma once
#include "life/person/Thoughts.h"
#include "velos/OverlayPopup.h"

// What is on the player's mind, as far as there is time for it: six to a page. A
// tap beside them puts it off.
class ThoughtsMenu : public OverlayPopup {
public:
    ThoughtsMenu();

    void show() override;
    bool coversTopTray() const override { return true; }

private:
    static constexpr int DECISIONS_PER_PAGE = 6;

    void showPage(int page);
    void addArrow(int page, bool isNext);
    void choose(std::size_t thought);

    std::vector<Thought> _thoughts;
    std::vector<std::string> _titles;
    std::shared_ptr<Container> _page;
};
