#include "velos/VersionDisplay.h"

#include "base/Constants.h"
#include "stage/Fonts.h"

VersionDisplay::VersionDisplay()
    : TextField(50, 19, Constants::VERSION, Fonts::POETSEN, 17, 0xFFFFFF)
{
    setHAlign(RIGHT);
    setAutoScale(true);
    setPosition(Constants::STAGE_WIDTH - width() - 5, 2);
}
