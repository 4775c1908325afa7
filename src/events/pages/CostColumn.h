#pragma once
#include "stage/Container.h"

class Blurb;

// One column of a bill: what it is for, the sum, and a line for each part of it.
// A bulb before a line says that a tap explains it.
class CostColumn : public Container {
public:
    struct Line {
        std::string title;
        int amount; // below 0 for what the player is given
        std::string explanation{}; // empty: the title says it all
    };

    // Beside another column it is ruled for as many lines as the longer of both.
    CostColumn(const std::string& header, int sum, const std::vector<Line>& lines, double width = 205,
        std::size_t mostLines = 0);

    void addResult(const std::string& title, int amount); // under the list: what it comes to

private:
    void addSum(const std::string& title, int amount, double y);
    void addLine(const Line& line, int index);

    const double _width, _lineHeight, _indent;
    const std::shared_ptr<Container> _rows; // the sand under the words
    std::shared_ptr<Blurb> _blurb;
};
