#include "flows/reviews/ChallengeProgressFlow.h"

#include "life/GameManager.h"
#include "life/clock/ChallengeData.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

#include <algorithm>

namespace {

constexpr double BAR_WIDTH = 357, BAR_LEFT = (Stage::WIDTH - BAR_WIDTH) / 2, LABEL_SIZE = 18;

}

ChallengeProgressFlow::ChallengeProgressFlow()
{
    update(0);
}

void ChallengeProgressFlow::buildPage(int)
{
    constexpr double CAPTION = 25, GOAL = 69;
    addFlowBg("CHALLENGE PROGRESS");
    const ChallengeData& challenge = life().challenges();
    const std::vector<std::string> goals = challenge.getCriteria(ChallengeData::CHALLENGES_FRESH_GRAD);
    const std::vector<ChallengeData::Progress> progress = challenge.getProgress(ChallengeData::CHALLENGES_FRESH_GRAD);
    double y = TOP;
    for (std::size_t i = 0; i < goals.size(); ++i, y += GOAL) {
        if (i > 0)
            place(makePicture(Textures::SEPARATOR), LEFT, y - 10);
        const auto trough = makePicture(Textures::PROGRESSBAR_BG);
        const double left = (Stage::WIDTH - trough->width()) / 2;
        addLine(goals[i], left, y, trough->width(), LABEL_SIZE);
        place(trough, left, y + CAPTION);
        if (const auto* periods = std::get_if<ProgressSlots>(&progress[i]))
            showPeriods(*periods, y + CAPTION);
        else
            showShare(std::get<double>(progress[i]), y + CAPTION);
    }
    addOkButton();
}

void ChallengeProgressFlow::showShare(double reached, double y)
{
    const double shown = std::clamp(reached, 0.0, 1.0);
    if (shown > 0)
        addBar(BAR_LEFT, y, BAR_WIDTH * shown, shown == 1 ? "COMPLETED" : "");
}

// One after the other, up to the first that was missed.
void ChallengeProgressFlow::showPeriods(const ProgressSlots& periods, double y)
{
    const double width = BAR_WIDTH / periods.length();
    for (std::size_t i = 0; i < periods.slots.size(); ++i) {
        if (!periods.slots[i].empty())
            addBar(BAR_LEFT + double(i) * width, y, width, periods.slots[i]);
    }
}

// Round at both ends, however short it is.
void ChallengeProgressFlow::addBar(double x, double y, double width, const std::string& label)
{
    constexpr double MARGIN = 2.5, SEAM = 0.5;
    const auto start = makePicture(Textures::PROGRESSBAR_EDGE), end = makePicture(Textures::PROGRESSBAR_EDGE);
    const auto middle = makePicture(Textures::PROGRESSBAR_MIDDLE);
    const double round = start->width(), straight = std::max(width - 2 * round, 0.0);
    middle->setWidth(straight + 2 * SEAM);
    end->setScaleX(-1);
    place(middle, x + round - SEAM, y + MARGIN);
    place(start, x, y + MARGIN);
    place(end, x + straight + 2 * round, y + MARGIN);
    if (!label.empty())
        place(makeText(label, straight, LABEL_SIZE + 4, LABEL_SIZE, 0xFFFFFF), x + round, y);
}
