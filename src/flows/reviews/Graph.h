#pragma once
#include "base/Constants.h"
#include "stage/Container.h"
#include "velos/ScrollHandler.h"

class GraphLabel;

// Money in and out, a column for each month or year: what came in stands on the
// line, what went out hangs below it. A tap on a bar tells its amount; a drag
// leads to the columns that have no room.
class Graph : public Container {
public:
    struct Column {
        std::string date;
        int income, expense;
    };

    Graph(double width, double height, double fontSize = Constants::CHART_FONT_SIZE);

    void drawCharts(std::vector<Column> columns); // in the place of those before

protected:
    static double getBarPosition(int index); // its middle on the content

    std::shared_ptr<Container> _content; // what scrolls
    ScrollHandler _scrolling;
    const double _width, _height;

private:
    double highestUsual() const;
    void drawScale(int maximum);
    void drawBars(int maximum);
    void onTouch(class TouchEvent& event);
    void showAmountAt(Point point);

    const double _fontSize;
    std::vector<Column> _columns;
    std::shared_ptr<Container> _scale, _window;
    std::shared_ptr<GraphLabel> _amount;
};
