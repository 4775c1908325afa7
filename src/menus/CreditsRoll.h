#pragma once
#include "app/CutScene.h"

class Background;
class TextField;

// Everybody whose work is in the game, page by page, while its places drift by. A
// tap ends it early.
class CreditsRoll : public CutScene {
public:
    CreditsRoll();
    ~CreditsRoll() override;

    void show() override;

private:
    void showLogos();
    void showSection();
    void write();
    void leaveSection();
    void fade(const std::vector<std::shared_ptr<DisplayObject>>& parts, double alpha, const Next& next);
    void finish();
    void drift();

    std::shared_ptr<Background> _places;
    std::shared_ptr<Quad> _shade;
    std::shared_ptr<TextField> _title, _names, _roles;
    std::size_t _section = 0;
    int _frames = 0;
};
