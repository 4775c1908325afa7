#include "flows/life/KidExpenseFlow.h"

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

struct Style {
    const char *name, *description;
};
struct Words {
    const char *header, *picture;
    Style styles[3]; // from plain to lavish
};

constexpr Words PREPARATIONS[]{
    {"PREGNANCY PACKAGE", "checkups",
        {{"No Frills", "Just the basic checkups, scans, and medicine"},
            {"Comfort Care", "Consult specialist gynaes, throw in additional medical tests, and pile up on vitamins"},
            {"Pregnancy in Style", "Private treatments with the best doctors in town, get the VIP treatment"}}},
    {"MATERNITY CLOTHES", "clothes",
        {{"Budget",
             "No one's going to be looking - just get the bare essentials. Heck, just wear the husband's T-shirts at "
             "home!"},
            {"Mid-Priced", "Comfort is key, get quality basics, and a good pair of pants is still worth the money!"},
            {"Luxury",
                "You can still look chic and trendy. You go for comfort and style and want to keep up with the latest "
                "fashion. You need something nice for those gala dinners!"}}},
    {"NURSERY DECORATION", "nursery",
        {{"Budget",
             "Just the bare minimum - A standard crib, soft bedding, changing table and some stick-on wall decals and "
             "picture frames from the local store"},
            {"Fun and Colorful",
                "Quality pieces of baby bedding and furniture to create a fun and joyful place to laugh and grow"},
            {"Dream Nursery",
                "You redesign the room and buy luxury baby furniture, big playmats, and get new wallpaper. Your "
                "nursery could be featured in a magazine!"}}},
    {"CHILD DELIVERY", "delivery",
        {{"Basic natural delivery",
             "4 bedder ward in a government hospital. Standard lab tests, X-rays, blood transfusion, antibiotics and "
             "medicines."},
            {"Comfort Delivery",
                "Private ward with prompt and better quality care. Standard lab tests, X-rays, blood transfusion, "
                "antibiotics and medicines."},
            {"Luxury Package",
                "The whole VIP treatment with specialist doctors and private nurses. You even get massages and a "
                "celebratory dinner after the delivery!"}}},
};

constexpr Words UPKEEPS[]{
    {"KID NECESSITIES", "necessities",
        {{"Budget Baby",
             "For all the milk, baby food, shoes, clothes and vitamins. Heck, we can breastfeed and use cloth diapers "
             "to save some money at the start!"},
            {"Baby Essentials",
                "You go for additional quality and comfort and occasionally splurge on that extra soft blanket or "
                "educational toy"},
            {"Golden Spoon Package",
                "Your baby can only have the best things in life. You buy premium milk powder, the most nutritious "
                "baby food, and award-winning toys."}}},
    {"KID'S ENRICHMENT ACTIVITIES", "enrichment",
        {{"Just the Basics", "Enroll in some basic classes at the local community centre!"},
            {"All-Rounder",
                "Deepen a skill in arts, music, or sports that trains discipline and grit. Plus the basic swimming "
                "and piano class!"},
            {"Renaissance Child",
                "Going the extra mile on top of the basics. Join brand-name classes or private tutors in martial "
                "arts, abacus, speech and drama, and the occasional art competition."}}},
    {"KID'S PRESCHOOL", "preschool",
        {{"Basic Kindie", "Get a good learning foundation at a community Kindergarten, uniform and books all in!"},
            {"Solid Foundations",
                "The preschool might be further away, but you like its focus on values. Smaller class sizes also mean "
                "that your child gets more personalized attention!"},
            {"Prep for the Nobel Prize",
                "Renowned methods that expose your child to higher-order development, taught by famed overseas "
                "montessori-trained educators, all with an early childhood degree."}}},
    {"KID'S PRIMARY SCHOOL", "primary",
        {{"Bare Necessities", "For school uniform and shoes, basic stationery and textbooks, and a small allowance."},
            {"Nicely Covered",
                "A great backpack to carry all the essentials! Matched with a cute lunchbox and a water bottle and "
                "daily pocket money."},
            {"Super Supplies",
                "High quality stationery and an ergonomic backpack, plus school bus service! You also give your child "
                "an extra allowance for discretionary spending and saving."}}},
};

const Words& wordsOf(const std::variant<KidDecisions::Preparation, KidDecisions::Upkeep>& what)
{
    const auto* upkeep = std::get_if<KidDecisions::Upkeep>(&what);
    return upkeep ? UPKEEPS[*upkeep] : PREPARATIONS[std::get<KidDecisions::Preparation>(what)];
}

// What friends who help have to say; the hospital's package is simply cheaper.
std::string thankFriends(KidDecisions::Preparation preparation, int saved)
{
    switch (preparation) {
    case KidDecisions::MATERNITY_CLOTHES:
        return "Lucky you! You get some second-hand maternity wear from your friends and save " + dollars(saved)
            + " from having to buy them yourself!";
    case KidDecisions::NURSERY: return "Your friends chip in with gifts and help! You save " + dollars(saved) + "!";
    default: return {};
    }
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
    constexpr double STYLE = 57, AMOUNT = 81, DESCRIPTION = 179, NOTE = 236;
    addFlowBg(wordsOf(_what).header);
    place(makePicture(std::string{"kid_"} + wordsOf(_what).picture), PICTURE, STYLE - 4);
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
    _description = addRow(DESCRIPTION, 58, 16);
    if (life().player().isSpouseWorking())
        addRow(NOTE, 18, 14, Constants::SUBTITLE_FONT_COLOR)->setText(Texts::getChat(Texts::SPOUSE_SPLIT_COST_INFO));
    addOkButton();
    write();
}

void KidExpenseFlow::addSlider(const Budget& budget)
{
    constexpr double Y = 127, KNOB_SIZE = 16, LABEL_SHIFT = 10;
    _slider = std::make_shared<ScrubberCustom>(
        AssetManager::instance().getTexture(std::string{"scrubber_circle_"} + wordsOf(_what).picture), budget.lowest,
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
    const Style& style = wordsOf(_what).styles[tier];
    const bool isMonthly = std::holds_alternative<KidDecisions::Upkeep>(_what);
    _style->setText(style.name);
    _description->setText(style.description);
    _amount->setText(dollars(_slider->value()) + (isMonthly ? " a month" : ""));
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
    const std::string thanks = thankFriends(preparation, saved);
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
