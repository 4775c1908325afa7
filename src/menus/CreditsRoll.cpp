#include "menus/CreditsRoll.h"

#include "life/story/BackgroundId.h"
#include "life/story/Textures.h"
#include "life/words/Credits.h"
#include "stage/Device.h"
#include "stage/Image.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/TweenUtils.h"
#include "world/Background.h"

namespace {

constexpr double BEFORE = 0.75, TO_READ = 5, FADE = 0.5; // seconds
constexpr double TITLE_HEIGHT = 30, LIST_HEIGHT = 220, GAP = 20;

std::shared_ptr<TextField> makeList()
{
    constexpr double SIZE = 20;
    const auto list = makeText("", Stage::WIDTH, LIST_HEIGHT, SIZE, 0xFFFFFF);
    list->setAutoScale(false); // both lists have to keep the same lines
    list->setVAlign(TextField::TOP);
    return list;
}

}

CreditsRoll::CreditsRoll()
    : _places(std::make_shared<Background>(false))
    , _shade(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))
    , _title(makeText("", Stage::WIDTH, TITLE_HEIGHT, 28, 0xFFAA00))
    , _names(makeList())
    , _roles(makeList())
{
    _fadeTime = 1;
    _shade->setAlpha(0.3);
    _roles->setHAlign(TextField::LEFT);
}

CreditsRoll::~CreditsRoll()
{
    Device::instance().keepAwake(false);
}

void CreditsRoll::show()
{
    Device::instance().keepAwake(true); // nobody touches it for two minutes
    CutScene::show();
    start({}, false);
    addChild(_places);
    addChild(_shade);
    for (const auto& words : {_title, _names, _roles}) {
        words->setGlow(0, 0.8, 3); // some places are bright
        addChild(words)->setAlpha(0);
    }
    addEventListener(Event::ENTER_FRAME, this, &CreditsRoll::drift);
    fadeIn([this] { showLogos(); });
}

void CreditsRoll::showLogos()
{
    constexpr double DARKER = 0.5;
    addTouch([this] { finish(); }, false);
    const auto logos = addChild(makePicture(Textures::CREDITS));
    logos->setAlpha(0);
    const auto leave = [this, logos] {
        TweenUtils::addAlphaTween(nullptr, *_shade, DARKER, FADE);
        fade({logos}, 0, [this] { showSection(); });
    };
    pause(BEFORE, [=, this] { fade({logos}, 1, [=, this] { pause(TO_READ, leave); }); });
}

void CreditsRoll::showSection()
{
    if (_section == Credits::sections().size())
        return activateManualTouch();
    write();
    pause(BEFORE, [this] {
        fade({_title, _names, _roles}, 1, [this] { pause(TO_READ, [this] { leaveSection(); }); });
    });
}

void CreditsRoll::write()
{
    constexpr double SPACING = 5, RAISED = 20;
    const Credits::Section& section = Credits::sections()[_section];
    std::string names, roles;
    bool hasRoles = false;
    for (const auto& [name, role] : section.people) {
        names += name + "\n";
        roles += role + "\n";
        hasRoles |= role.find_first_not_of(' ') != std::string::npos;
    }
    _title->setText(section.title);
    _names->setText(names);
    _names->setHAlign(hasRoles ? TextField::RIGHT : TextField::CENTER);
    _names->setX(0);
    _roles->setText(roles);
    if (hasRoles) { // both columns together stand in the middle
        const double width = _names->textBounds().width, both = width + GAP + _roles->textBounds().width;
        _roles->setX((Stage::WIDTH - both) / 2 + width + GAP);
        _names->setX(_roles->x() - GAP - Stage::WIDTH);
    }
    if (_title->alpha() == 0) { // one that goes on stays where it is
        const double height = TITLE_HEIGHT + SPACING + _names->textBounds().height;
        _title->setY((Stage::HEIGHT - height) / 2 - RAISED);
    }
    for (const auto& list : {_names, _roles})
        list->setY(_title->y() + TITLE_HEIGHT + SPACING);
}

void CreditsRoll::leaveSection()
{
    const std::vector<Credits::Section>& sections = Credits::sections();
    std::vector<std::shared_ptr<DisplayObject>> leaving{_names, _roles};
    ++_section;
    if (_section == sections.size() || sections[_section].title != _title->text())
        leaving.push_back(_title);
    fade(leaving, 0, [this] { showSection(); });
}

void CreditsRoll::fade(const std::vector<std::shared_ptr<DisplayObject>>& parts, double alpha, const Next& next)
{
    for (const auto& part : parts)
        TweenUtils::addAlphaTween(nullptr, *part, alpha, FADE);
    pause(FADE, next);
}

// The step that runs is replaced by this one: no other page comes.
void CreditsRoll::finish()
{
    fadeOut([this] { hide(); });
}

void CreditsRoll::drift()
{
    constexpr int FRAMES_A_PLACE = 300;
    constexpr double SLOWLY = 0.1;
    constexpr std::array PLACES{BackgroundId::ID_HDB, BackgroundId::ID_CBD, BackgroundId::ID_NIGHT,
        BackgroundId::ID_OFFICE, BackgroundId::ID_BANK, BackgroundId::ID_MARINA, BackgroundId::ID_HOME,
        BackgroundId::ID_HOSPITAL};
    _places->update(SLOWLY);
    if (++_frames % FRAMES_A_PLACE == 0)
        _places->changeBg(PLACES[std::size_t(_frames / FRAMES_A_PLACE) % PLACES.size()], false);
}
