#include "menus/LifeDreamPopup.h"

#include "base/Text.h"
#include "life/GameManager.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/DatePicker.h"
#include "velos/FigureSlider.h"
#include "velos/MonthScrubber.h"
#include "velos/Parts.h"
#include "velos/StageNativeText.h"
#include "velos/ToggleButton.h"
#include "velos/VeloEvent.h"

namespace {

constexpr double MARGIN = 25, SECOND_COLUMN = 215, FIELDS_TOP = 84, INTERVAL_TOP = 134;

}

LifeDreamPopup::LifeDreamPopup(LifeDream& dream)
    : _dream(dream)
    , _paper(std::make_shared<Container>())
{
    constexpr double HEADER = 22, HEADER_TOP = 6, BOTTOM = 16;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.5);
    addChild(_paper);
    const auto frame = _paper->addChild(makePicture(Textures::POPUP_BUCKETLIST));
    _paper->setPosition((Stage::WIDTH - frame->width()) / 2, (Stage::HEIGHT - frame->height()) / 2);
    const double width = frame->width() - 2 * MARGIN;
    const std::string title = dream.title.empty() ? "Your Life Dream" : dream.title;
    _paper->addChild(makeText(title, width, HEADER + 4, HEADER, 0xFFFFFF))->setPosition(MARGIN, HEADER_TOP);
    addDate();
    addCost();
    addInterval();
    const auto ok = _paper->addChild(makeButton(Textures::BTN_OK, this, &LifeDreamPopup::onOk));
    ok->setPosition((frame->width() - ok->width()) / 2, frame->height() - BOTTOM - ok->height());
}

void LifeDreamPopup::addDate()
{
    constexpr int LAST_YEAR = 2075;
    const Date someday{2030, 0, 1};
    const auto caption = _paper->addChild(makeLabel("Targeted\nCompletion Date:", 160, 14));
    caption->setHeight(34);
    caption->setPosition(MARGIN, FIELDS_TOP - 38);
    const auto field = _paper->addChild(makePicture(Textures::FIELD_BUCKETLIST));
    field->setPosition(MARGIN, FIELDS_TOP);
    _date = _paper->addChild(std::make_shared<DatePicker>(field->width(), _dream.date.value_or(someday), Fonts::POETSEN,
        18, 0, 10, DateDropdownDevice::Years{life().GAME_START_YEAR(), LAST_YEAR}));
    _date->setPosition(MARGIN, FIELDS_TOP + 7);
    _date->init();
}

void LifeDreamPopup::addCost()
{
    constexpr int MOST_DIGITS = 9; // whatever is typed is an amount
    _paper->addChild(makeLabel("Cost:", 160, 14))->setPosition(SECOND_COLUMN, FIELDS_TOP - 20);
    const auto field = _paper->addChild(makePicture(Textures::FIELD_BUCKETLIST));
    field->setPosition(SECOND_COLUMN, FIELDS_TOP);
    _cost = std::make_shared<StageNativeText>();
    _cost->setFontSize(18);
    _cost->setRestrict("0-9");
    _cost->setMaxChars(MOST_DIGITS);
    _cost->invite();
    if (_dream.date)
        _cost->setText(std::to_string(_dream.cost));
    _cost->layOn(field);
}

void LifeDreamPopup::addInterval()
{
    constexpr int TEN_YEARS = 120;
    AssetManager& assets = AssetManager::instance();
    _recurs = _paper->addChild(std::make_shared<ToggleButton>(
        assets.getTexture(Textures::TOGGLE_NON_RECURRING), assets.getTexture(Textures::TOGGLE_RECURRING)));
    _recurs->setPosition(MARGIN, INTERVAL_TOP);
    _months = _paper->addChild(
        std::make_shared<FigureSlider>("Recurring Interval:", 350, FigureSlider::Scale{1, TEN_YEARS, 1, _dream.months},
            [this](int months) { return _recurs->isSelected() ? MonthScrubber::getValueToText(months) : ""; }));
    _months->setPosition(MARGIN, INTERVAL_TOP + 42);
    _recurs->addEventListener(VeloEvent::TOGGLE, this, [this] {
        _months->setEnabled(_recurs->isSelected());
        _months->setValue(_months->value()); // it is written only if it counts
    });
    _recurs->select(_dream.isRecurring);
}

void LifeDreamPopup::onOk()
{
    _dream.date = _date->selectedDate();
    _dream.cost = int(toNumber(_cost->typed()));
    _dream.isRecurring = _recurs->isSelected();
    _dream.months = _months->value();
    hide();
}
