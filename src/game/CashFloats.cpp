#include "game/CashFloats.h"

#include "app/CutScene.h"
#include "base/Utils.h"
#include "life/story/Sounds.h"
#include "stage/Fonts.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/AngelEffect.h"
#include "velos/PopupManager.h"
#include "velos/SoundManager.h"

#include <utility>

namespace {

// The one that is being told; none on any other day.
std::shared_ptr<CutScene> findScene()
{
    const Stage& stage = Stage::instance();
    for (int i = stage.numChildren() - 1; i >= 0; --i) {
        if (auto scene = std::dynamic_pointer_cast<CutScene>(stage.childAt(i)))
            return scene;
    }
    return nullptr;
}

}

CashFloats::CashFloats(double x, double bottom)
    : _x(x)
    , _bottom(bottom)
{
}

CashFloats::~CashFloats() = default;

bool CashFloats::Float::isRising() const
{
    return isWaiting || (label && label->isPlaying() && !label->isFading());
}

void CashFloats::change(int amount)
{
    if (amount > 0) {
        const bool isRising = _floats[GAIN].isRising();
        if (!isRising) {
            SoundManager::playSound(Sounds::SFX_EARN);
            _isLossNew = std::exchange(_hadGain, true);
        }
        add(GAIN, amount, true);
    } else if (amount < 0) {
        if (!_floats[LOSS].isRising())
            SoundManager::playSound(Sounds::SFX_PURCHASE);
        add(LOSS, amount, !std::exchange(_isLossNew, false));
    }
}

void CashFloats::usedSavings(int amount)
{
    if (amount <= 0)
        return;
    const bool isHeard = _floats[SAVINGS].isRising() || mustWait(SAVINGS);
    add(SAVINGS, -amount, true);
    if (!isHeard)
        SoundManager::playSound(Sounds::SFX_PURCHASE);
}

void CashFloats::add(Kind kind, int amount, bool isAddedUp)
{
    constexpr uint32_t COLORS[]{0x9BDE00, 0xE72222, 0x32BBFF};
    constexpr double WIDTH = 80; // up to the life cards
    Float& now = _floats[kind];
    if (now.isRising() && isAddedUp)
        amount += now.amount;
    now.amount = amount;
    now.label = std::make_unique<AngelEffect>(
        (amount > 0 ? "+" : "") + dollars(amount), Fonts::SHAG, 24, COLORS[kind], TextField::LEFT);
    now.label->feedback()->setWidth(WIDTH);
    now.label->feedback()->setGlow(kind == LOSS ? 0xFFF9E6 : 0, 0.9, 2); // on whatever is behind it
    const auto scene = findScene();
    now.isWaiting = mustWait(kind) || (scene && !scene->isLit());
    if (!now.isWaiting)
        start(kind);
}

bool CashFloats::mustWait(Kind kind) const
{
    return (kind > GAIN && _floats[GAIN].isRising()) || (kind > LOSS && _floats[LOSS].isRising());
}

void CashFloats::start(Kind kind)
{
    constexpr double SECONDS = 1.5, ABOVE_LOSSES = 38; // so that none covers the one that clears off
    Float& now = _floats[kind];
    now.isWaiting = false;
    if (kind == GAIN && !_floats[SAVINGS].isWaiting)
        _floats[SAVINGS] = {}; // which may still be there
    const double bottom = _bottom - (kind == LOSS ? 0 : ABOVE_LOSSES);
    const auto scene = findScene();
    now.label->init(scene ? static_cast<Container&>(*scene) : Stage::instance(), _x,
        bottom - now.label->feedback()->height(), SECONDS);
}

// Nobody takes last month's costs for those of the page that opens now: they are
// forgotten. What the page itself has cost is seen when it is gone.
void CashFloats::update()
{
    const PopupManager& popups = PopupManager::instance();
    const bool wasCovered = std::exchange(_isCovered, popups.hasFlow() || popups.hasPanel());
    if (_isCovered && !wasCovered)
        _floats = {};
    for (const Kind kind : {GAIN, LOSS, SAVINGS}) {
        if (_floats[kind].isWaiting && !_isCovered && !mustWait(kind)) {
            start(kind);
            SoundManager::playSound(kind == GAIN ? Sounds::SFX_EARN : Sounds::SFX_PURCHASE);
        }
    }
}
