#include "flows/insurance/ShieldDiagram.h"

#include "base/Constants.h"
#include "events/TutorialTap.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ToggleButton.h"
#include "velos/VeloEvent.h"

#include <utility>

namespace {

using Text = FlowText;

constexpr double WIDTH = 430;
constexpr double TITLE_SIZE = 22, CONDITION_SIZE = 14;

}

std::shared_ptr<ShieldDiagram> ShieldDiagram::ofBill()
{
    constexpr double SECOND = 53, THIRD = 150, RIGHT = 111, COLUMN = 236;
    return std::make_shared<ShieldDiagram>(
        std::vector<Piece>{
            {Textures::MEDISHIELD_PANEL_TOP, Textures::MEDISHIELD_PANEL_TOP_DOWN, 0, 0,
                Text::INTEGRATED_SHIELD_PANEL_ANNUAL_LIMIT, 18, 0, Text::INTEGRATED_SHIELD_ANNUAL_LIMIT_TITLE,
                Text::INTEGRATED_SHIELD_ANNUAL_LIMIT_INFO},
            {Textures::MEDISHIELD_PANEL_LEFT, Textures::MEDISHIELD_PANEL_LEFT_DOWN, 0, SECOND,
                Text::INTEGRATED_SHIELD_PANEL_CO_INSURANCE, 15, 0, Text::INTEGRATED_SHIELD_CO_INSURANCE_TITLE,
                Text::INTEGRATED_SHIELD_CO_INSURANCE_INFO},
            {Textures::MEDISHIELD_PANEL_RIGHT, Textures::MEDISHIELD_PANEL_RIGHT, RIGHT, SECOND,
                Text::INTEGRATED_SHIELD_PANEL_COVERED, 18, 0, nullptr, nullptr},
            {Textures::MEDISHIELD_PANEL_BOTTOM, Textures::MEDISHIELD_PANEL_BOTTOM_DOWN, 0, THIRD,
                Text::INTEGRATED_SHIELD_PANEL_DEDUCTIBLE, 18, 0, Text::INTEGRATED_SHIELD_DEDUCTIBLE_TITLE,
                Text::INTEGRATED_SHIELD_DEDUCTIBLE_INFO},
        },
        COLUMN, Point{150, 150});
}

std::shared_ptr<ShieldDiagram> ShieldDiagram::ofPlans()
{
    constexpr double SECOND = 63, THIRD = 120, COLUMN = 232;
    return std::make_shared<ShieldDiagram>(
        std::vector<Piece>{
            {Textures::MEDISHIELD_PYRAMID_TOP, Textures::MEDISHIELD_PYRAMID_TOP_DOWN, 66, 0,
                Text::INTEGRATED_SHIELD_PYRAMID_COMPANY, 13, 27, Text::INTEGRATED_SHIELD_COMPANY_TITLE,
                Text::INTEGRATED_SHIELD_COMPANY_INFO,
                {{Text::INTEGRATED_SHIELD_COMPANY_CONDITION, GOOD},
                    {Text::INTEGRATED_SHIELD_COMPANY_CONDITION_2, BAD}}},
            {Textures::MEDISHIELD_PYRAMID_MIDDLE, Textures::MEDISHIELD_PYRAMID_MIDDLE_DOWN, 33, SECOND,
                Text::INTEGRATED_SHIELD_PYRAMID_INDIVIDUAL, 17, 0, Text::INTEGRATED_SHIELD_INDIVIDUAL_TITLE,
                Text::INTEGRATED_SHIELD_INDIVIDUAL_INFO,
                {{Text::INTEGRATED_SHIELD_INDIVIDUAL_CONDITION, GOOD},
                    {Text::INTEGRATED_SHIELD_INDIVIDUAL_CONDITION_2, GOOD},
                    {Text::INTEGRATED_SHIELD_INDIVIDUAL_CONDITION_3, BAD}}},
            {Textures::MEDISHIELD_PYRAMID_BOTTOM, Textures::MEDISHIELD_PYRAMID_BOTTOM_DOWN, 0, THIRD,
                Text::INTEGRATED_SHIELD_PYRAMID_MEDISHIELD, 18, 0, Text::INTEGRATED_SHIELD_MEDISHIELD_TITLE,
                Text::INTEGRATED_SHIELD_MEDISHIELD_INFO,
                {{Text::INTEGRATED_SHIELD_MEDISHIELD_CONDITION, GOOD},
                    {Text::INTEGRATED_SHIELD_MEDISHIELD_CONDITION_2, BAD},
                    {Text::INTEGRATED_SHIELD_MEDISHIELD_CONDITION_3, NEUTRAL}}},
        },
        COLUMN, Point{130, 120});
}

ShieldDiagram::ShieldDiagram(std::vector<Piece> pieces, double column, Point hand)
    : _pieces(std::move(pieces))
    , _columnWidth(WIDTH - column)
{
    constexpr double PROMPT = 60, PROMPT_HEIGHT = 60;
    for (std::size_t i = 0; i < _pieces.size(); ++i)
        addPiece(i);
    _column = addChild(std::make_shared<Container>());
    _column->setX(column);
    const std::string prompt = Text::getText(Text::INTEGRATED_SHIELD_TAP_PROMPT);
    _column->addChild(makeText(prompt, _columnWidth, PROMPT_HEIGHT, TITLE_SIZE))->setY(PROMPT);
    _hand = addChild(std::make_shared<TutorialTap>(""));
    _hand->setPosition(hand.x, hand.y);
}

void ShieldDiagram::addPiece(std::size_t index)
{
    constexpr double MARGIN = 4;
    const Piece& piece = _pieces[index];
    const auto picture = [](const char* name) { return AssetManager::instance().getTexture(name); };
    const auto button = addChild(std::make_shared<ToggleButton>(picture(piece.picture), picture(piece.selectedPicture),
        Text::getText(piece.label), Fonts::POETSEN, piece.labelSize, 0xFFFFFF));
    button->setPosition(piece.x, piece.y);
    button->title().setPosition(MARGIN, piece.labelTop);
    button->title().setWidth(button->upState().width() - 2 * MARGIN);
    button->title().setHeight(button->upState().height() - piece.labelTop);
    if (piece.info)
        button->addEventListener(VeloEvent::PRESSED, this, [this, index] { choose(index); });
    else
        button->setTouchable(false);
    _buttons.push_back(button);
}

void ShieldDiagram::choose(std::size_t index)
{
    if (const auto hand = std::exchange(_hand, nullptr))
        hand->removeFromParent();
    for (std::size_t i = 0; i < _buttons.size(); ++i)
        _buttons[i]->select(i == index);
    explain(_pieces[index]);
}

void ShieldDiagram::explain(const Piece& piece)
{
    constexpr double TITLE = 8, INFO = 36, ROOM = 120, SPACING = 8;
    _column->removeChildren();
    _column->addChild(makeLabel(Text::getText(piece.title), _columnWidth, TITLE_SIZE, Constants::UI_FONT_COLOR))
        ->setY(TITLE);
    const double size = piece.conditions.empty() ? 18 : 16;
    const auto info = _column->addChild(makeText(Text::getText(piece.info), _columnWidth, ROOM, size));
    info->setHAlign(TextField::LEFT);
    info->setVAlign(TextField::TOP);
    info->setY(INFO);
    double y = INFO + info->textBounds().bottom() + SPACING;
    for (const Condition& condition : piece.conditions)
        y = addCondition(condition, y) + SPACING;
}

double ShieldDiagram::addCondition(const Condition& condition, double y)
{
    constexpr double WORDS = 20, ROOM = 40;
    constexpr uint32_t COLORS[]{0x006837, 0xC1272D, 0};
    const auto words = _column->addChild(
        makeText(Text::getText(condition.words), _columnWidth - WORDS, ROOM, CONDITION_SIZE, COLORS[condition.mark]));
    words->setHAlign(TextField::LEFT);
    words->setVAlign(TextField::TOP);
    words->setPosition(WORDS, y);
    if (condition.mark != NEUTRAL)
        _column->addChild(makePicture(condition.mark == GOOD ? Textures::MEDISHIELD_TICK : Textures::MEDISHIELD_CROSS))
            ->setY(y + 1);
    return y + words->textBounds().bottom();
}
