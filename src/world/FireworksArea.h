#pragma once
#include "base/Timer.h"
#include "stage/Container.h"

// Fireworks over a part of the stage: ten bursts a second, each somewhere else.
class FireworksArea : public Container {
public:
    FireworksArea(double width, double height, double inset = 25); // none begins nearer to the edge

    void start();
    void stop(); // at once

private:
    void burst();

    const double _width, _height, _inset;
    std::vector<std::shared_ptr<Container>> _bursts; // used in turn
    std::size_t _next = 0;
    Timer _timer;
};
