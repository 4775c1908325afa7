/*
 * Builds the sheet that account forms are made of: a dark cover over the stage, a centred paper,
 * and fields, lists and buttons on it. Fields and lists take their place from placeForNext(),
 * which moves a running height down, so the order of the calls is the order on the paper. Requests
 * take their handler from whenGood(), which either goes on or tells the error. Showing the form
 * also puts the news ticker away, and hiding it brings the ticker back.
 */
#include "menus/AccountForm.h"

#include "app/LoadScreen2.h"
#include "app/MenuConfirmPopup.h"
#include "app/NewsTicker.h"
#include "app/Root.h"
#include "base/Constants.h"
#include "base/Date.h"
#include "base/Utils.h"
#include "life/words/Countries.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/Picker.h"
#include "velos/RoundedQuad.h"
#include "velos/StageNativeText.h"
#include "velos/TweenUtils.h"
#include "velos/Velos.h"

namespace {

// Shared by text fields and pickers, so that a prompt has the same grey in both.
constexpr uint32_t PROMPT_COLOR = 0x999999;
constexpr double FIELD_HEIGHT = 34, CAPTION_HEIGHT = 15, FONT_SIZE = 17;

}

AccountForm::AccountForm(const std::string& title, double width, double height)
    : _paper(std::make_shared<Container>())
    , _width(width)
    , _height(height)
    , _columnWidth(width - 2 * MARGIN)
{
    constexpr double ROUNDING = 32, TITLE_SIZE = 24;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.8);
    addChild(_paper)->setPosition((Stage::WIDTH - width) / 2, (Stage::HEIGHT - height) / 2);
    _paper->addChild(std::make_shared<RoundedQuad>(width, height, ROUNDING, Constants::PAPER_COLOR));
    _paper->addChild(makeText(title, width, TITLE_SIZE + 4, TITLE_SIZE, Constants::SCENE_FONT_COLOR))->setY(7);
}

void AccountForm::show()
{
    // Has to be asked before the ticker is hidden: hide() brings it back only if it was on the
    // stage when this form came.
    _hidNews = Root::newsTicker().stage();
    Root::newsTicker().hide();
    Popup::show();
    TweenUtils::bringIn(*_paper, 0, 9, 0.25);
}

void AccountForm::hide()
{
    // The flag is cleared as it is read, so a second hide() leaves the ticker alone.
    if (std::exchange(_hidNews, false))
        Root::newsTicker().show();
    Popup::hide();
}

void AccountForm::startColumn(double x, double width, double top)
{
    _columnX = x;
    _columnWidth = width;
    // The last field is not forgotten here, so the first field of the new column still follows the
    // last one of the old.
    _y = top;
}

double AccountForm::placeForNext(const std::string& caption)
{
    if (!caption.empty()) {
        const auto label = _paper->addChild(makeLabel(caption, _columnWidth, 13, Constants::SUBTITLE_FONT_COLOR));
        label->setPosition(_columnX + 2, _y);
        _y += CAPTION_HEIGHT;
    }
    // Returns the height for this row and moves on to the next. From the top at 40, a row without
    // a caption stands at 40 and the next at 82. With a caption, the caption takes 40, the row
    // stands at 55, and the next begins at 97.
    return std::exchange(_y, _y + ROW);
}

std::shared_ptr<StageNativeText> AccountForm::addField(const std::string& prompt, const std::string& caption)
{
    const auto plate = _paper->addChild(makePlate(_columnWidth, FIELD_HEIGHT));
    plate->setPosition(_columnX, placeForNext(caption));
    const auto field = std::make_shared<StageNativeText>();
    field->setFontSize(FONT_SIZE);
    field->setReturnKeyLabel("next");
    field->setDefaultInputColor(PROMPT_COLOR);
    field->setDefaultInput(prompt);
    field->setClearOnFocus(true);
    field->layOn(plate);
    field->reset();
    // Only the first field of a form has none to follow. Pickers don't enter this chain, so the
    // keyboard passes over them.
    if (_lastField)
        field->follow(_lastField);
    return _lastField = field;
}

std::shared_ptr<StageNativeText> AccountForm::addEmailField(const std::string& prompt, const std::string& caption)
{
    const auto field = addField(prompt, caption);
    field->setRestrict("^ ");
    return field;
}

std::shared_ptr<StageNativeText> AccountForm::addPasswordField(const std::string& prompt, const std::string& caption)
{
    const auto field = addField(prompt, caption);
    field->setRestrict("^ ");
    field->setDisplayAsPassword(true);
    return field;
}

std::shared_ptr<Picker> AccountForm::addPicker(
    const std::string& prompt, std::vector<std::string> items, const std::string& firstLook, const std::string& caption)
{
    const auto box = std::make_shared<Container>();
    box->addChild(makePlate(_columnWidth, FIELD_HEIGHT));
    const auto arrow = box->addChild(std::make_shared<Image>(Velos::getTexture(Velos::ARROW_DROPDOWN)));
    arrow->setPosition(_columnWidth - arrow->width() - 8, (FIELD_HEIGHT - arrow->height()) / 2);
    const auto picker = _paper->addChild(Picker::make(Fonts::POETSEN, FONT_SIZE, box));
    picker->setPosition(_columnX, placeForNext(caption));
    picker->setDataProvider(std::move(items));
    picker->setFirstLook(firstLook);
    picker->setInitialText(prompt, PROMPT_COLOR);
    picker->init();
    return picker;
}

std::shared_ptr<Picker> AccountForm::addCountryPicker(const std::string& prompt, const std::string& caption)
{
    return addPicker(prompt, Countries::list(), "Singapore", caption);
}

std::shared_ptr<Picker> AccountForm::addBirthYearPicker(const std::string& caption)
{
    constexpr int YOUNGEST = 5, OLDEST = 84, USUAL = 24;
    const int year = Date::today().year();
    std::vector<std::string> years;
    // Goes from the youngest to the oldest, so the latest year comes first. If today were in 2024,
    // the list would run from 2019 down to 1940, with 2000 as its first look.
    for (int age = YOUNGEST; age <= OLDEST; ++age)
        years.push_back(std::to_string(year - age));
    return addPicker("Birth Year", std::move(years), std::to_string(year - USUAL), caption);
}

std::shared_ptr<VeloButton> AccountForm::addSendButton(const std::string& title, std::function<void()> send)
{
    const auto button = _paper->addChild(std::make_shared<ButtonGreen>(title));
    // Placed by its right and lower edges, so a longer title makes the button grow to the left and
    // the margin stays.
    button->setPosition(_width - MARGIN - button->width(), _height - MARGIN / 2 - button->height());
    // The function is already bound to the derived form by the template in the header.
    button->addEventListener(Event::TRIGGERED, this, std::move(send));
    return button;
}

std::shared_ptr<VeloButton> AccountForm::addBackButton(const std::string& title)
{
    const auto button = _paper->addChild(std::make_shared<ButtonBlue>(title));
    button->setPosition(MARGIN, _height - MARGIN / 2 - button->height() - 3);
    // Going back only hides the form; nothing is sent and no field is cleared.
    button->addEventListener(Event::TRIGGERED, this, &AccountForm::hide);
    return button;
}

void AccountForm::warn(const std::string& text)
{
    Root::confirmPopup().tell(text);
}

Parse::Handler AccountForm::whenGood(std::function<void()> goOn, std::function<std::string(const std::string&)> explain)
{
    // The inner function holds a plain pointer to the form, which doesn't keep it alive, hence
    // whileAlive(). The two callbacks are copied into it, so a caller may pass temporaries.
    // Without an explain function the answer's own error is shown, formatted as a sentence.
    return whileSpinning(whileAlive(this, [=, this](const Parse::Answer& answer) {
        if (answer.isGood)
            goOn();
        else
            warn(explain ? explain(answer.error) : Utils::formatSentence(answer.error));
    }));
}
