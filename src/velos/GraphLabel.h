#pragma once
#include "stage/Container.h"

class TextField;

// The amount of a bar in a chart, over the bar.
class GraphLabel : public Container {
public:
    GraphLabel();

    void setText(const std::string& text);

private:
    std::shared_ptr<TextField> _text;
};
