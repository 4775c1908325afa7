#pragma once
#include "stage/Container.h"

#include <vector>

class PieChart;
class SpinDisk;
class Texture;

// All that the player owns, or owes, as a pie that a finger turns. The bubble over
// it names the slice that lies under its pointer.
class NetWorthPie : public Container {
public:
    static constexpr double RADIUS = 93.5;

    struct Slice {
        const char* label; // of MiscText
        const char* icon;
        int value; // below 0 it lowers the total, but has no slice
    };

    NetWorthPie(std::string title, std::vector<Slice> slices);

private:
    void build(const Texture& pie);
    void addIcons();
    void turn(double degrees);
    void nameSlice(int index); // -1: there is none

    const std::string _title;
    const std::vector<Slice> _slices;
    std::shared_ptr<PieChart> _chart;
    std::shared_ptr<SpinDisk> _disk;
    std::vector<std::shared_ptr<DisplayObject>> _icons; // none on a thin slice
    std::shared_ptr<Container> _bubble;
};
