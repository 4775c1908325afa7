#include "life/story/Textures.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "tests/robot/Gallery.h"
#include "velos/BackgroundUI.h"
#include "velos/Counter.h"
#include "velos/DisplayLabel.h"
#include "velos/GraphLabel.h"
#include "velos/List.h"
#include "velos/ProgressBar.h"
#include "velos/Row.h"
#include "velos/ScaledSprites.h"
#include "velos/Smiley.h"
#include "velos/StaticClip.h"
#include "velos/VersionDisplay.h"
#include "velos/WalletConstants.h"

TEST(Tables, looks)
{
    Gallery gallery;
    gallery.put(std::make_shared<BackgroundUI>("Your Share of the Housing Loan"), 0, 0);
    const auto row = [&](double y, int padding, uint32_t color, double fontSize, uint32_t fontColor,
                         const std::vector<Row::Cell>& cells) {
        gallery.put(std::make_shared<Row>(430, 30, padding, color, Fonts::POETSEN, fontSize, fontColor), 25, y)
            ->init(cells);
    };
    using W = WalletConstants;
    row(60, 10, W::HEADER_BG_COLOR, 20, W::HEADER_FONT_COLOR,
        {RowStringData{"Date", 85, "left"}, RowStringData{"Item", 230, "left"}, RowStringData{"Amount", 85, "left"}});
    row(90, 10, W::DEFAULT_BG_COLOR, 18, W::DEFAULT_FONT_COLOR,
        {RowStringData{"01/06/2014", 85, "left"}, RowStringData{"Muhammad Firdaus's Junior College Fees", 230, "left"},
            RowStringData{"-$1,250,000", 85, "left"}});
    row(120, 5, W::DEFAULT_BG_COLOR, 18, W::DEFAULT_FONT_COLOR,
        {RowTextureData{Gallery::picture("btn_wallet"), 40}, RowTextureData{{}, 40},
            RowTextureData{Gallery::picture(Textures::ICON_TICK), 60, "right"},
            RowStringData{"Spouse Housing Contribution", 200, "right"}, RowStringData{"$99", 80}});
    row(150, 10, W::FOOTER_BG_COLOR, 18, W::FOOTER_FONT_COLOR, {RowStringData{"Balance:  -$12,345,678", 400, "right"}});

    for (int i = 0; i < 5; ++i)
        gallery.put(std::make_shared<Smiley>(), 30 + i * 34, 190)->update(i * 20 + 10);
    gallery.put(std::make_shared<Counter>(), 210, 190)->update(7);
    gallery.put(std::make_shared<Counter>(), 230, 190)->update(128);
    gallery.put(std::make_shared<Counter>(30, 30), 250, 185)->update(12);
    const auto graphLabel = gallery.put(std::make_shared<GraphLabel>(), 290, 190);
    graphLabel->setText("-$12,345,678");
    for (int i = 0; i < 3; ++i)
        gallery.put(std::make_shared<ProgressBar>(120, 20), 30 + i * 130, 225)->setRatio(i * 0.5);
    const auto label
        = gallery.put(std::make_shared<DisplayLabel>(120, 20, "Nur Aisyah Binte Abdul Rahman", 16, 0x333333), 30, 255);
    label->addBackground(0xF7BA69);
    gallery
        .put(std::make_shared<StaticClip>(
                 std::vector{Gallery::picture("tutorial_hand1"), Gallery::picture("tutorial_hand2")}),
            180, 250)
        ->setCurrentFrame(2);
    gallery.put(std::make_shared<VersionDisplay>(), 425, 2);
    gallery.show("tables");
}

TEST(ScaledSprites, looks)
{
    Gallery gallery;
    const auto show
        = [&](const char* name, double x, double y) { return gallery.put(ScaledSprites::getSprite(name), x, y); };
    show(ScaledSprites::WALLET_FRAME, 0, 0);
    show(ScaledSprites::POPUP, 5, 30);
    show(ScaledSprites::LIFECARD_BG, 310, 30);
    show(ScaledSprites::LIFECARDS_DECK, 0, 250);
    show(ScaledSprites::INCOME_BAR, 320, 200);
    show(ScaledSprites::TIMELINE, 10, 5);
    show(ScaledSprites::TIMELINE_EMPTY, 220, 5);
    show(ScaledSprites::HEADERBAR_LIFESTYLE, 5, 215);
    gallery.show("frames-1");
    gallery.newPage();
    show(ScaledSprites::POPUP_BIG, 5, 5);
    show(ScaledSprites::DIALOG_BUBBLE, 305, 5)->setWidth(170);
    show(ScaledSprites::SPEECH_BUBBLE, 5, 200)->setWidth(160);
    show(ScaledSprites::ADVICE_BAR, 90, 230);
    show(ScaledSprites::BTN_DROPDOWN, 240, 180);
    gallery.show("frames-2");
}

TEST(Tables, cellsStandSideBySide)
{
    Gallery gallery;
    Row row(430, 30, 10);
    row.init({RowStringData{"", 85}, RowStringData{"", 230}, RowStringData{"", 85}, RowTextureData{{}, 20},
        RowTextureData{Gallery::picture("popup"), 50, "left", "tall"}});
    const std::vector<double> lefts{0, 10, 95, 325, 410, 430};
    for (std::size_t i = 0; i < lefts.size(); ++i)
        EXPECT_EQ(row.childAt(int(i))->x(), lefts[i]);
    const auto* slot = dynamic_cast<Container*>(row.childByName("tall_parent"));
    ASSERT_TRUE(slot);
    EXPECT_NEAR(slot->childByName("tall")->height(), 30, 1e-9);
}

TEST(Tables, rowsOpenAndMakeRoom)
{
    struct OpeningRow : ListRow {
        OpeningRow()
            : ListRow(true)
        {
            addChild(std::make_shared<Quad>(100, 20));
            _heights = {20, 50};
        }
        void handleTouch() override
        {
            ListRow::handleTouch();
            static_cast<List*>(parent())->rearrange();
        }
    };
    Gallery gallery;
    const auto list = gallery.put(std::make_shared<List>(), 50, 50);
    for (int i = 0; i < 4; ++i)
        list->addRow(std::make_shared<OpeningRow>());
    list->init();
    const auto tops = [&] {
        return std::vector{list->childAt(0)->y(), list->childAt(1)->y(), list->childAt(2)->y(), list->childAt(3)->y()};
    };
    EXPECT_EQ(tops(), (std::vector<double>{0, 20, 40, 60}));
    gallery.robot.tap(60, 75);
    EXPECT_EQ(tops(), (std::vector<double>{0, 20, 70, 90}));
    list->childAt(2)->setVisible(false);
    list->rearrange();
    EXPECT_EQ(list->childAt(3)->y(), 70);
    list->deinit();
    gallery.robot.tap(60, 55);
    EXPECT_EQ(list->childAt(1)->y(), 20);
}

TEST(Tables, smallThingsKeepToTheirBounds)
{
    Gallery gallery;
    const auto face = gallery.put(std::make_shared<Smiley>(), 100, 100);
    for (const auto& [value, name] :
        {std::pair{19, "attribute_depressed"}, {20, "attribute_sad"}, {59, "attribute_neutral"},
            {79, "attribute_happy"}, {80, "attribute_sunshine"}, {100, "attribute_sunshine"}}) {
        face->update(value);
        EXPECT_TRUE(gallery.robot.sees(name)) << value;
    }
    StaticClip clip({Gallery::picture("tutorial_hand1"), Gallery::picture("tutorial_hand2")});
    clip.setCurrentFrame(9);
    EXPECT_EQ(clip.currentFrame(), 2);
    clip.setCurrentFrame(0);
    EXPECT_EQ(clip.currentFrame(), 1);
    EXPECT_EQ(StaticClip({}).currentFrame(), 0);
    ProgressBar bar(100, 20);
    bar.setRatio(1.5);
    EXPECT_EQ(bar.ratio(), 1);
    bar.setRatio(-0.2);
    EXPECT_EQ(bar.ratio(), 0);
}
