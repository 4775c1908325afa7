#include "world/SplitScreen.h"

#include "base/Constants.h"
#include "life/story/BackgroundId.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/Parts.h"
#include "world/Background.h"
#include "world/Npc.h"

void SplitScreen::change(int id)
{
    constexpr double BAR = 10, MIDDLE = (Stage::WIDTH - BAR) / 2;
    clear();
    if (id != ID_INSURANCE)
        return;
    setTouchable(false);
    addChild(std::make_shared<Quad>(BAR, Stage::HEIGHT))->setX(MIDDLE);
    const auto half = addChild(std::make_shared<Container>());
    half->setClipRect(Rectangle{MIDDLE + BAR, 0, MIDDLE, Stage::HEIGHT});
    half->addChild(makePicture(Background::getBackgroundTexture(BackgroundId::ID_BANK)));
    const auto officer = half->addChild(makePicture(Textures::npcIdle(NpcId::ID_LOAN_OFFICER)));
    const double width = officer->width(), x = Stage::WIDTH - width - Npc::getSpacing(NpcId::ID_LOAN_OFFICER);
    officer->setPosition(Npc::besideWords(x, width), Constants::AVATAR_GROUND - officer->height());
}
