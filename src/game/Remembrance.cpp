#include "game/Remembrance.h"

#include "life/GameManager.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

#include <initializer_list>

namespace {

// 1 to 3, from a meter of 0 to 100.
int levelOf(int points)
{
    return points >= 75 ? 3 : points >= 40 ? 2 : 1;
}

int meter(Attributes::Id id)
{
    return life().attributes().getAttribute(id);
}

// A page is laid together from pictures as large as the stage.
void lay(Container& page, std::initializer_list<const char*> pictures)
{
    for (const char* picture : pictures)
        page.addChild(makePicture(picture));
}

struct Column {
    double left, top, width;
};
constexpr Column FIRST{2, 2, 120}, SECOND{205, 84, 100}, THIRD{308, 3, 168};

struct Notice {
    Column column;
    double portraitWidth; // 0: as it was drawn
    double portraitTop, nameSize, ageSize;
};

// Returns where the letters end.
double print(Container& page, const Column& column, double y, const std::string& words, double size)
{
    constexpr uint32_t INK = 0x534741;
    constexpr double FRAME = 12;
    const auto line = page.addChild(makeText(words, column.width - 2 * FRAME, size + 1, size, INK));
    line->setFontName(Fonts::CRIMSON);
    line->setPosition(column.left + FRAME, y);
    return y + line->textBounds().bottom();
}

void print(Container& page, const Notice& notice)
{
    constexpr double GAP = 1, OVERLAP = 2;
    const Column& column = notice.column;
    const Player& player = life().player();
    const auto portrait = page.addChild(
        makePicture(player.isMale() ? Textures::OBITUARY_PORTRAIT_MALE : Textures::OBITUARY_PORTRAIT_FEMALE));
    if (notice.portraitWidth > 0)
        portrait->setScale(notice.portraitWidth / portrait->width());
    portrait->setPosition(column.left + (column.width - portrait->width()) / 2, column.top + notice.portraitTop);
    const double y = portrait->y() + portrait->height() + GAP;
    const double below = print(page, column, y, player.name(), notice.nameSize);
    print(page, column, below - OVERLAP, "Age: " + std::to_string(player.age()), notice.ageSize);
}

}

std::shared_ptr<Container> Remembrance::drawFuneral()
{
    const auto picture = std::make_shared<Container>();
    const int level = levelOf(meter(Attributes::SOCIAL));
    lay(*picture, {Textures::FUNERAL_1});
    if (level >= 2)
        lay(*picture, {Textures::FUNERAL_2});
    if (level >= 3)
        lay(*picture, {Textures::FUNERAL_3});
    return picture;
}

std::shared_ptr<Container> Remembrance::drawObituary()
{
    const auto page = std::make_shared<Container>();
    lay(*page, {Textures::OBITUARY_BG});
    switch (levelOf((meter(Attributes::CAREER) + meter(Attributes::SOCIAL)) / 2)) {
    case 1:
        lay(*page, {Textures::OBITUARY_PORTRAIT_1, Textures::OBITUARY_FRAME_1A});
        print(*page, {SECOND, 40, 8, 15, 12});
        lay(*page, {Textures::OBITUARY_FRAME_2A, Textures::OBITUARY_PORTRAIT_2});
        break;
    case 2:
        print(*page, {FIRST, 53, 8, 18, 15});
        lay(*page, {Textures::OBITUARY_FRAME_1A});
        print(*page, {SECOND, 42, 8, 15, 13});
        lay(*page, {Textures::OBITUARY_FRAME_2B, Textures::OBITUARY_PORTRAIT_2});
        break;
    default:
        print(*page, {FIRST, 55, 8, 22, 19});
        lay(*page, {Textures::OBITUARY_FRAME_1B});
        print(*page, {SECOND, 46, 8, 15, 13});
        lay(*page, {Textures::OBITUARY_FRAME_2B});
        print(*page, {THIRD, 0, 5, 24, 22});
    }
    return page;
}
