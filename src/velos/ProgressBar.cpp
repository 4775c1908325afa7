#include "velos/ProgressBar.h"

#include "velos/RoundedQuad.h"

ProgressBar::ProgressBar(int width, int height)
{
    const double margin = height * 0.1;
    addChild(std::make_shared<RoundedQuad>(width, height, 2 * margin, 0))->setAlpha(0.6);
    _bar = addChild(std::make_shared<Quad>(width - 2 * margin, height - 2 * margin, 0xACD384));
    _bar->setVertexColor(2, 0x80BC50);
    _bar->setVertexColor(3, 0x80BC50);
    _bar->setPosition(margin, margin);
    _bar->setScaleX(0);
}

double ProgressBar::ratio() const
{
    return _bar->scaleX();
}

void ProgressBar::setRatio(double ratio)
{
    _bar->setScaleX(std::clamp(ratio, 0.0, 1.0));
}
