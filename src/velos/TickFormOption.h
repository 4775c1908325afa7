#pragma once
#include "velos/FormOption.h"

class Image;

// An answer with a tick: one of several that the player can choose from.
class TickFormOption : public FormOption {
public:
    TickFormOption(int index, double width, int fontSize);

    void select(bool isSelected) override;

protected:
    void moveButton(double x, double y) override;

private:
    std::shared_ptr<Image> _tick;
};
