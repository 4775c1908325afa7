#include "velos/ScrubberColorBar.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/ScrubberCustom.h"

ScrubberColorBar::ScrubberColorBar(double fraction, int zone, const std::string& title)
    : _title(title)
{
    constexpr const char* PICTURES[]
        = {Textures::SCRUBBER_BAR_ORANGE, Textures::SCRUBBER_BAR_GREEN, Textures::SCRUBBER_BAR_PINK};
    const auto bar = addChild(std::make_shared<Image>(AssetManager::instance().getTexture(PICTURES[zone])));
    const double height = bar->height();
    _barWidth = bar->width();
    _clipWidth = _barWidth * fraction;
    const Rectangle clip{0, 0, _clipWidth + 1, height}; // a point under the next zone, so that no gap shows
    setClipRect(clip);
    // The first zone shows its left end, the last one its right end.
    constexpr double ROUND_END = 10;
    if (zone == ScrubberCustom::GREEN)
        bar->setX(-ROUND_END);
    if (zone == ScrubberCustom::PINK)
        bar->setX(clip.width - _barWidth);

    constexpr double EDGE = 1.5;
    const auto addEdge = [&](double x, uint32_t color, double alpha) {
        const auto edge = addChild(std::make_shared<Quad>(EDGE, height, color));
        edge->setX(x);
        edge->setAlpha(alpha);
    };
    if (zone != ScrubberCustom::ORANGE)
        addEdge(0, 0xFFFFFF, 0.6);
    if (zone != ScrubberCustom::PINK)
        addEdge(_clipWidth - EDGE, 0, 0.4);

    constexpr double MARGIN = 3, TITLE_HEIGHT = 22;
    if (title.empty() || _clipWidth <= 2 * MARGIN)
        return;
    const auto text = addChild(
        std::make_shared<TextField>(_clipWidth - 2 * MARGIN, TITLE_HEIGHT, title, Fonts::POETSEN, 14, 0xFFFFFF));
    text->setPosition(MARGIN, (height - TITLE_HEIGHT) / 2 - 2);
    text->setAlpha(0.6);
    text->setAutoScale(true);
    text->setTouchable(false);
}
