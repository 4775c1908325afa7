#include "game/ProfileInfo.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/person/Career.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

ProfileInfo::ProfileInfo()
{
    constexpr double WIDTH = 80, HEIGHT = 40, MARGIN = 3;
    addChild(std::make_shared<RoundedQuad>(WIDTH, HEIGHT, 16))->setAlpha(0.75);
    _text = addChild(makeText("", WIDTH - 2 * MARGIN, HEIGHT - 2, 15));
    _text->setPosition(MARGIN, 1);
    setTouchable(false);
    update();
}

void ProfileInfo::update()
{
    const Career& career = life().career();
    setVisible(career.isWorking() && !career.jobTitle().empty());
    _text->setText(career.jobTitle() + "\n" + dollars(career.salary()) + "/mth");
}
