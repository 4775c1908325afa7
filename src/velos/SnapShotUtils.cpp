#include "velos/SnapShotUtils.h"

#include "stage/Drawing.h"
#include "stage/Stage.h"

Texture SnapShotUtils::snap(const Drawing& drawing, double scale)
{
    const Rectangle area = drawing.bounds();
    if (scale == 0)
        scale = Stage::instance().contentScale() <= 1 ? 1 : 2;
    return Texture(drawing.paint(int(area.right()), int(area.bottom()), 1), scale);
}

Bitmap SnapShotUtils::snapStage(double scale)
{
    return Stage::instance().snapshot(scale);
}
