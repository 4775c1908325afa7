#pragma once
#include "velos/Chart.h"

// What a whole is made of, clockwise from twelve o'clock. Nothing at all is a
// grey disc.
class PieChart : public Chart {
public:
    struct Slice {
        double value;
        int color = -1; // below 0: from the palette
        std::string label = {}; // written beside it, outside the circle
    };

    explicit PieChart(std::vector<Slice> data, double radius = 50, int outlineColor = -1);

    const std::vector<Slice>& data() const { return _data; }
    double dataTotal() const;
    void setColors(std::vector<uint32_t> colors) { _colors = std::move(colors); } // before it is drawn

    // Which slice lies under a pointer at twelve o'clock once the pie has been
    // turned clockwise by so much (radians); -1 when there is none.
    int getDataAtAngle(double angle) const;

protected:
    void plot(Drawing& drawing) const override;
    void onDrawComplete() override;

private:
    uint32_t colorOf(std::size_t index) const;

    std::vector<Slice> _data;
    double _radius;
    int _outlineColor;
    std::vector<uint32_t> _colors;
};
