#include "app/SaveFeedback.h"

#include "app/LoadScreen2.h"
#include "base/Timer.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"

namespace {

struct Toast : Listener {
    std::shared_ptr<Container> strip = std::make_shared<Container>();
    std::shared_ptr<TextField> text;
    Timer hiding;
    bool isSeen = false;

    Toast()
    {
        constexpr double HEIGHT = 20, MARGIN = 10;
        strip->addChild(std::make_shared<Quad>(Stage::WIDTH, HEIGHT))->setAlpha(0.6);
        text = strip->addChild(std::make_shared<TextField>(Stage::WIDTH - 2 * MARGIN, HEIGHT, "", Fonts::POETSEN, 18));
        text->setX(MARGIN);
        text->setAutoScale(true);
        strip->setTouchable(false);
        strip->setY(227); // between the questions and the meters: over nobody's eyes
        strip->addEventListener(Event::ENTER_FRAME, this, &Toast::onFrame);
    }

    // What has come up in the same moment goes first: a loading bar, the card of a chapter.
    void onFrame()
    {
        if (!isSeen) {
            isSeen = !isCovered();
            hiding.start();
        }
        strip->setVisible(isSeen && !LoadScreen2::instance().isUp()); // its coin turns just there
    }

    // The buttons in the corner lie above it too, and cover nothing.
    bool isCovered() const
    {
        const Stage& stage = Stage::instance();
        const Rectangle place = strip->bounds();
        for (int i = stage.childIndex(*strip) + 1; i < stage.numChildren(); ++i) {
            const DisplayObject& above = *stage.childAt(i);
            const Rectangle common = above.bounds().intersection(place);
            if (above.visible() && !common.isEmpty() && common.width == place.width)
                return true;
        }
        return false;
    }
};

}

void SaveFeedback::show(int type, const std::string& message)
{
    static Toast& toast = *new Toast;
    toast.text->setText(type == LOAD ? "Data Loaded!"
            : type == SAVE           ? "Data Saved!"
            : type == AUTO_SAVE      ? "Data Auto-Saved!"
                                     : "Error: " + message);
    toast.hiding.reset(2);
    toast.hiding.setOnComplete([type, message] {
        if (type == ERROR && toast.isCovered()) // by the wallet, say
            show(type, message);
        else
            toast.strip->removeFromParent();
    });
    toast.hiding.start();
    toast.isSeen = false;
    toast.strip->setVisible(true);
    Stage::instance().addChild(toast.strip);
}
