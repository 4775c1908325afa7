#pragma once
#include "stage/Container.h"

class Quad;

// How much is loaded.
class ProgressBar : public Container {
public:
    ProgressBar(int width, int height);

    double ratio() const;
    void setRatio(double ratio); // 0 to 1

private:
    std::shared_ptr<Quad> _bar;
};
