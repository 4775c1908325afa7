#pragma once
#include "stage/Container.h"

#include <string>
#include <vector>

class ToggleButton;

// Who pays for the hospital, as a picture: each piece that the player taps is
// explained beside it.
class ShieldDiagram : public Container {
public:
    static std::shared_ptr<ShieldDiagram> ofBill(); // which part of it the player pays
    static std::shared_ptr<ShieldDiagram> ofPlans(); // one upon the other

    enum Mark { GOOD, BAD, NEUTRAL };
    struct Condition {
        const char* words;
        Mark mark;
    };
    struct Piece {
        const char *picture, *selectedPicture;
        double x, y;
        const char* label;
        double labelSize;
        double labelTop; // where the shape is wide enough
        const char *title, *info; // none: there is nothing to tap
        std::vector<Condition> conditions{};
    };
    ShieldDiagram(std::vector<Piece> pieces, double column, Point hand);

private:
    void addPiece(std::size_t index);
    void choose(std::size_t index);
    void explain(const Piece& piece);
    double addCondition(const Condition& condition, double y); // returns its bottom

    const std::vector<Piece> _pieces;
    std::vector<std::shared_ptr<ToggleButton>> _buttons;
    std::shared_ptr<Container> _column; // beside the pieces
    double _columnWidth;
    std::shared_ptr<DisplayObject> _hand; // until the first tap
};
