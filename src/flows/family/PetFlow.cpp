#include "flows/family/PetFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/dialogs/WarningDialog.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/StageNativeText.h"
#include "velos/VeloEvent.h"

namespace {

constexpr const char* PICTURES[]{Textures::BTN_DOG, Textures::BTN_CAT}; // by type

std::string age(int months)
{
    return months < 12 ? FlowText::getText(FlowText::PET_AGE_MONTHS, months)
                       : FlowText::getText(FlowText::PET_AGE_YEARS, months / 12);
}

std::string nameOfFood(int foodType)
{
    return FlowText::getText(foodType == Pet::FOOD_DRY ? FlowText::PET_DRY_FOOD : FlowText::PET_WET_FOOD);
}

}

PetFlow::PetFlow()
{
    addVisitor(NpcId::ID_FRIEND_MICHELLE); // of the shelter
    update(KIND);
}

void PetFlow::buildPage(int page)
{
    _scroll.destroy(); // it may still roll
    if (page == DUTIES)
        return showDuties();
    addDialogBubble();
    switch (page) {
    case KIND: return showKinds();
    case FEELINGS: addText(FlowText::getText(FlowText::PET_FEELINGS), 15, 115, 17); break;
    case CANDIDATES: showCandidates(); break;
    case FOOD: return showFood();
    case NAME: showName(); break;
    case NAME_FOR_GOOD:
        addText(FlowText::getText(_shelter.candidate().gender == Player::GENDER_MALE ? FlowText::PET_NAME_MALE
                                                                                     : FlowText::PET_NAME_FEMALE,
                    _shelter.name()),
            15, 115, 18);
        break;
    case ADOPTED: showAdopted(); break;
    }
    addOkBackButtons();
}

void PetFlow::showKinds()
{
    constexpr double SCALE = 0.8, TILES = 48, SPACING = 24, PRICE_HEIGHT = 17;
    addText(FlowText::getText(FlowText::PET_KIND), 10, 36, 16);
    const double middle = _container->childAt(0)->width() / 2;
    for (const int type : {Pet::TYPE_DOG, Pet::TYPE_CAT}) {
        const auto button = makeButton(PICTURES[type], this, [this, type] {
            _shelter.choose(type, 0);
            goOn(DUTIES);
        });
        button->setScale(SCALE);
        button->setEnabled(!_shelter.candidates(type).empty());
        const double x = type == Pet::TYPE_DOG ? middle - SPACING / 2 - button->width() : middle + SPACING / 2;
        place(button, x, TILES);
        place(
            makeText(dollars(Pet::getAdoptionCost(type)), button->width(), PRICE_HEIGHT, 16, Constants::UI_FONT_COLOR),
            x, TILES + button->height());
    }
    addBackButton();
}

void PetFlow::showDuties()
{
    addFlowBg(FlowText::getText(FlowText::PET_DUTIES_TITLE));
    addLine(FlowText::getText(FlowText::PET_DUTIES_INTRO), LEFT, 62, WIDTH, 17, Constants::UI_FONT_COLOR);
    const auto duties = makeText(FlowText::getText(FlowText::PET_DUTIES), WIDTH, 150, 17);
    duties->setHAlign(TextField::LEFT);
    place(duties, LEFT, 92);
    addOkBackButtons();
}

// --- Which one

void PetFlow::showCandidates()
{
    constexpr double LARGEST = 0.65, SMALLEST = 0.4 * LARGEST, SPACING = 72, Y = 40, ROW_HEIGHT = 64, MARGIN = 18;
    const double width = _container->childAt(0)->width() - 2 * MARGIN, middle = width / 2;
    const auto window = std::make_shared<Container>();
    window->setClipRect(Rectangle{0, 0, width, ROW_HEIGHT});
    const auto catcher = window->addChild(std::make_shared<Quad>(width, ROW_HEIGHT, 0));
    catcher->setAlpha(0);
    const auto row = window->addChild(std::make_shared<Container>());
    const int count = int(_shelter.candidates(_shelter.type()).size());
    for (int i = 0; i < count; ++i) {
        const auto pet = row->addChild(makePicture(PICTURES[_shelter.type()]));
        pet->setTouchable(false);
        pet->setPivot(pet->width() / 2, pet->height() / 2);
        pet->setX(i * SPACING);
    }
    place(window, MARGIN, Y - ROW_HEIGHT / 2);
    addFacts(_container->childAt(0)->width() / 2 - 10, 72);
    addText(FlowText::getText(FlowText::PET_NAME_NOTE), 123, 15, 12, Constants::SUBTITLE_FONT_COLOR);

    meet(std::min(_candidate, count - 1));
    row->setPosition(middle - _candidate * SPACING, ROW_HEIGHT / 2);
    row->addEventListener(VeloEvent::NEW_CHILD_AT_CENTER, this,
        [this, row = row.get()](Event& event) { meet(row->childIndex(**event.data<DisplayObject*>())); });
    _scroll.init(CenterScrollHandler::HORIZONTAL, middle, *catcher, *row, SMALLEST, LARGEST);
}

void PetFlow::meet(int candidate)
{
    _candidate = candidate;
    _shelter.choose(_shelter.type(), candidate);
    writeFacts();
}

void PetFlow::addFacts(double x, double y)
{
    _facts = std::make_shared<Container>();
    place(_facts, x, y);
    writeFacts();
}

void PetFlow::writeFacts()
{
    const PetAdoption::Candidate& pet = _shelter.candidate();
    _facts->removeChildren();
    addFact(FlowText::PET_FACT_NAME, _shelter.name());
    addFact(FlowText::PET_FACT_GENDER, pet.gender == Player::GENDER_MALE ? "Male" : "Female");
    addFact(FlowText::PET_FACT_AGE, age(pet.months));
}

void PetFlow::addFact(const char* caption, const std::string& fact)
{
    constexpr double SIZE = 15, LINE_HEIGHT = 17, CAPTION_WIDTH = 70, FACT_WIDTH = 98, SPACING = 6;
    const double y = _facts->numChildren() / 2 * LINE_HEIGHT;
    const auto name = _facts->addChild(makeLabel(FlowText::getText(caption), CAPTION_WIDTH, SIZE));
    name->setHAlign(TextField::RIGHT);
    name->setPosition(-CAPTION_WIDTH, y);
    _facts->addChild(makeLabel(fact, FACT_WIDTH, SIZE, Constants::UI_FONT_COLOR))->setPosition(SPACING, y);
}

// --- What it eats, and how it is called

void PetFlow::showFood()
{
    constexpr double TOP_OF_CHOICES = 58, SPACING = 6, SIZE = 12; // with the price in one line
    addText(FlowText::getText(FlowText::PET_FOOD), 10, 40, 17);
    double y = TOP_OF_CHOICES;
    for (const int food : {Pet::FOOD_DRY, Pet::FOOD_WET}) {
        const int cost = Pet::getFoodCost(_shelter.type(), food == Pet::FOOD_WET);
        const auto button = std::make_shared<ButtonGreen>(Pet::getPetFoodButtonTitle(nameOfFood(food), cost));
        button->title().setFontSize(SIZE);
        button->addEventListener(Event::TRIGGERED, this, [this, food] {
            _shelter.setFoodType(food);
            goOn(NAME);
        });
        place(button, (_container->childAt(0)->width() - button->width()) / 2, y);
        y += button->height() + SPACING;
    }
    addBackButton();
}

void PetFlow::showName()
{
    constexpr double FIELD_WIDTH = 190, FIELD_HEIGHT = 36, SIZE = 24;
    addText(FlowText::getText(FlowText::PET_NAME, _shelter.name()), 20, 40, 18);
    const auto paper = makePlate(FIELD_WIDTH, FIELD_HEIGHT);
    place(paper, (_container->childAt(0)->width() - FIELD_WIDTH) / 2, 75);
    _input = std::make_shared<StageNativeText>();
    _input->setFontSize(SIZE);
    _input->setMaxChars(PetAdoption::MAX_NAME_LENGTH);
    _input->setText(_shelter.name());
    _input->setOnReturnKey([this] { onNext(); });
    _input->layOn(paper);
}

void PetFlow::keepName()
{
    if (state() == NAME)
        _shelter.setName(_input->text());
}

void PetFlow::showAdopted()
{
    constexpr double SCALE = 0.75;
    addText(FlowText::getText(FlowText::PET_ADOPTED), 10, 38, 16);
    place(makePicture(PICTURES[_shelter.type()]), 22, 56).setScale(SCALE);
    addFacts(150, 56);
    addFact(FlowText::PET_FACT_FOOD, nameOfFood(_shelter.foodType()));
}

// --- The way through the pages

void PetFlow::onNext()
{
    keepName();
    if (state() != ADOPTED)
        return goOn(state() + 1);
    const std::string warning = _shelter.adopt();
    if (warning.empty())
        hide();
    else
        WarningDialog::warn(warning);
}

void PetFlow::onBack()
{
    keepName();
    Flow::onBack();
}
