#include "game/ProfileInfo.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/person/Career.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double WIDTH = 80, MARGIN = 3;

}

ProfileInfo::ProfileInfo()
{
    constexpr double TALLEST = 60, SIZE = 15;
    _plate = addChild(std::make_shared<RoundedQuad>(WIDTH, TALLEST, 16));
    _plate->setAlpha(0.75);
    _text = addChild(makeText("", WIDTH - 2 * MARGIN, TALLEST, SIZE));
    _text->setVAlign(TextField::BOTTOM);
    _text->setPosition(MARGIN, -MARGIN - TALLEST);
    setTouchable(false);
    update();
}

void ProfileInfo::update()
{
    const Career& career = life().career();
    setVisible(career.isWorking() && !career.jobTitle().empty());
    _text->setText(career.jobTitle() + "\n" + dollars(career.salary()) + "/mth");
    const double height = _text->textBounds().height + 2 * MARGIN;
    _plate->redraw(WIDTH, height);
    _plate->setY(-height);
}
