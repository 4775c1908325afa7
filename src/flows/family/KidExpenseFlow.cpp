#include "flows/family/KidExpenseFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/SocialHandler.h"
#include "events/dialogs/WarningDialog.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/money/Expense.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/DialogText.h"
#include "life/words/FlowText.h"
#include "life/words/Texts.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScrubberCustom.h"

#include <algorithm>
#include <utility>

namespace {

// What a child needs: its words in DialogText, and its picture. The words are a
// header, three ways to do it from plain to lavish, each with a name and a
// description, and maybe what is said when friends help.
struct Need {
    const char *words, *picture;

    std::string header() const { return DialogText::getText(words); }
    std::string name(int tier) const { return DialogText::getText(words, 1 + 2 * tier); }
    std::string description(int tier) const { return DialogText::getText(words, 2 + 2 * tier); }
    std::string thanks(int saved) const
    {
        constexpr int LAST = 7;
        const bool isHelped = DialogText::numTexts(words) > LAST;
        return isHelped ? replaceAll(DialogText::getText(words, LAST), "<saved>", dollars(saved)) : "";
    }
};

constexpr Need PREPARATIONS[]{{"KidPregnancyCostsFlow", "checkups"}, {"KidMaternityClothesFlow", "clothes"},
    {"KidNurseryDecoratingFlow", "nursery"}, {"KidDeliveryFlow", "delivery"}};

constexpr Need UPKEEPS[]{{"KidNecessitiesFlow", "necessities"}, {"KidEnrichmentActivitiesFlow", "enrichment"},
    {"KidPreschoolFlow", "preschool"}, {"KidPrimarySchoolFlow", "primary"}};

const Need& needOf(const std::variant<KidDecisions::Preparation, KidDecisions::Upkeep>& what)
{
    const auto* upkeep = std::get_if<KidDecisions::Upkeep>(&what);
    return upkeep ? UPKEEPS[*upkeep] : PREPARATIONS[std::get<KidDecisions::Preparation>(what)];
}

}

KidExpenseFlow::KidExpenseFlow(KidDecisions::Preparation preparation)
    : _what(preparation)
{
    update(0);
}

KidExpenseFlow::KidExpenseFlow(KidDecisions::Upkeep upkeep, int kidIndex)
    : _what(upkeep)
    , _kid(std::max(0, kidIndex))
{
    update(0);
}

void KidExpenseFlow::buildPage(int)
{
    constexpr double PICTURE = 84, BESIDE = 160, MARGIN = 32;
    constexpr double STYLE = 54, AMOUNT = 77, DESCRIPTION = 182, NOTE = 238;
    addFlowBg(needOf(_what).header());
    place(makePicture(std::string{"kid_"} + needOf(_what).picture), PICTURE, STYLE - 3);
    const auto addRow = [this](double y, double height, double size, uint32_t color = 0) {
        const auto text = makeText("", Stage::WIDTH - 2 * MARGIN, height, size, color);
        place(text, MARGIN, y);
        return text;
    };
    _style = makeLabel("", Stage::WIDTH - MARGIN - BESIDE, 22);
    place(_style, BESIDE, STYLE);
    _amount = makeLabel("", Stage::WIDTH - MARGIN - BESIDE, 30);
    place(_amount, BESIDE, AMOUNT);
    const auto* upkeep = std::get_if<KidDecisions::Upkeep>(&_what);
    addSlider(upkeep ? KidDecisions::getBudget(*upkeep, _kid)
                     : KidDecisions::getBudget(std::get<KidDecisions::Preparation>(_what)));
    _description = addRow(DESCRIPTION, 54, 15);
    if (life().player().isSpouseWorking())
        addRow(NOTE, 18, 14, Constants::SUBTITLE_FONT_COLOR)->setText(Texts::getChat(Texts::SPOUSE_SPLIT_COST_INFO));
    addOkButton();
    write();
}

void KidExpenseFlow::addSlider(const Budget& budget)
{
    constexpr double Y = 120, KNOB_SIZE = 16, LABEL_SHIFT = 10;
    _slider = std::make_shared<ScrubberCustom>(
        AssetManager::instance().getTexture(std::string{"scrubber_circle_"} + needOf(_what).picture), budget.lowest,
        budget.plainUpTo, budget.decentUpTo, budget.highest, budget.step, budget.start, KNOB_SIZE, LABEL_SHIFT);
    _slider->setPrefix("$");
    _slider->setShowValuesWithCommas(true);
    _slider->addEventListener(Event::CHANGE, this, &KidExpenseFlow::write);
    place(_slider, (Stage::WIDTH - _slider->barWidth()) / 2.0, Y);
}

void KidExpenseFlow::write()
{
    constexpr uint32_t COLORS[]{Constants::ORANGE, Constants::GREEN, Constants::PINK};
    const int tier = _slider->getCurrentPartition();
    const Need& need = needOf(_what);
    const bool isMonthly = std::holds_alternative<KidDecisions::Upkeep>(_what);
    _style->setText(need.name(tier));
    _description->setText(need.description(tier));
    const std::string amount = dollars(_slider->value());
    _amount->setText(isMonthly ? FlowText::getText(FlowText::AMOUNT_MONTHLY, amount) : amount);
    _amount->setColor(COLORS[tier]);
}

void KidExpenseFlow::onNext()
{
    if (_isDone)
        return;
    if (const auto* upkeep = std::get_if<KidDecisions::Upkeep>(&_what))
        settle(*upkeep);
    else
        buy(std::get<KidDecisions::Preparation>(_what));
}

// --- Once

void KidExpenseFlow::buy(KidDecisions::Preparation preparation)
{
    const bool isPregnancyShared = SocialHandler::isLastShared(SocialHandler::EVENT_PREGNANT);
    const double discount = KidDecisions::getDiscount(preparation, isPregnancyShared);
    const int saved = _slider->value() - KidDecisions::getCost(_slider->value(), discount);
    const std::string thanks = needOf(_what).thanks(saved);
    if (discount == 0 || thanks.empty())
        return pay(preparation, isPregnancyShared);
    life().attributes().reference(Attributes::SOCIAL);
    WarningDialog::warn(thanks).closedSignal().addOnce(
        this, [this, preparation, isPregnancyShared] { pay(preparation, isPregnancyShared); });
}

// Whoever can't even pay the least has no other way out than to owe it.
void KidExpenseFlow::pay(KidDecisions::Preparation preparation, bool isPregnancyShared)
{
    const bool isUnavoidable = _slider->value() == _slider->min();
    Flow::pay(
        KidDecisions::getExpense(preparation, _slider->value(), isPregnancyShared),
        [this, preparation] {
            if (std::exchange(_isDone, true))
                return;
            if (preparation == KidDecisions::DELIVERY)
                seeTheChild();
            else
                hide();
        },
        isUnavoidable);
}

void KidExpenseFlow::seeTheChild()
{
    Outside::Scene scene;
    scene.name = "BirthCutScene";
    scene.background = BackgroundId::ID_HOSPITAL;
    scene.npc = NpcId::ID_PARTNER;
    scene.sound = Sounds::SFX_BIRTH;
    scene.whenBlack = whileAlive(this, [this] { hide(); });
    Outside::instance().playScene(scene);
}

// --- Every month

void KidExpenseFlow::settle(KidDecisions::Upkeep upkeep)
{
    _isDone = true;
    KidDecisions::setUpkeep(upkeep, _kid, _slider->value());
    const bool isNewborn = upkeep == KidDecisions::NECESSITIES && _kid == life().kids().getNumKids() - 1;
    if (isNewborn && SocialHandler::isLastShared(SocialHandler::EVENT_CHILD)) {
        KidDecisions::inviteFriends();
        SocialHandler::forgetShare(); // they come once
    }
    hide();
}
