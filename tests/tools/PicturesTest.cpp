#include "tools/pictures/Canvas.h"
#include "tools/pictures/Formula.h"
#include "tools/pictures/Packing.h"
#include "tools/pictures/Spelling.h"

#include <gtest/gtest.h>
#include <png.h>

#include <fstream>

namespace {

constexpr uint32_t RED = 0xFF0000FF; // opaque, as it lies in memory

Picture picture(const std::string& drawing, double width, double height, int leftEnd = 0, int rightEnd = 0)
{
    return {"p", width, height, leftEnd, rightEnd, drawing, "test"};
}

Canvas load(const std::string& file)
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    EXPECT_TRUE(png_image_begin_read_from_file(&image, file.c_str()));
    image.format = PNG_FORMAT_RGBA;
    Canvas canvas(int(image.width), int(image.height));
    EXPECT_TRUE(png_image_finish_read(&image, nullptr, canvas.pixels.data(), 0, nullptr));
    return canvas;
}

}

// A panel whose ends differ from its middle must not shine into the stretch.
TEST(Pictures, stretchedPicturesHaveEqualColumnsAroundTheirMiddle)
{
    const Canvas panel = paint(picture(
        "<rect width='5' height='4' fill='#f00'/><rect x='5' width='20' height='4' fill='#0f0'/>", 25, 4, 10, 12));
    ASSERT_EQ(panel.width, 10 + 1 + 12);
    EXPECT_EQ(panel.at(8, 3), RED);
    EXPECT_EQ(panel.at(9, 3), panel.at(10, 3));
    EXPECT_EQ(panel.at(11, 3), panel.at(10, 3));
}

TEST(Pictures, invisiblePixelsTakeTheNearestColourAndEdgesAreRepeated)
{
    const Picture dot = picture("<rect x='1' y='1' width='2' height='2' fill='#f00'/>", 4, 4);
    const Picture block = picture("<rect width='4' height='4' fill='#f00'/>", 4, 4);
    const std::string folder = testing::TempDir();
    const auto files = pack({"pictures-test", {dot, block}}, {paint(dot), paint(block)}, folder);
    ASSERT_EQ(files.size(), 1u);

    const Canvas sheet = load(folder + "/pictures-test.png");
    EXPECT_EQ(sheet.at(2, 2), RED & 0xFFFFFF);
    std::ifstream list(folder + "/pictures-test.xml");
    const std::string text(std::istreambuf_iterator<char>(list), {});
    int x = 0, y = 0;
    const size_t second = text.rfind("x=\"");
    ASSERT_EQ(std::sscanf(text.c_str() + second, "x=\"%d\" y=\"%d\"", &x, &y), 2);
    for (int step : {-2, -1, 0, 7, 8, 9})
        EXPECT_EQ(sheet.at(x + step, y + step), RED) << step;
}

TEST(Pictures, descriptionsCanCalculate)
{
    const Names names{{"w", "40"}, {"who", "aunt"}, {"red", "#ff0000"}};
    for (const auto& [said, meant] : std::vector<std::pair<std::string, std::string>>{
             {"{w / 2 - 3}", "17"},
             {"{-(w + 2) * 0.5}pt", "-21pt"},
             {"{who == 'aunt' ? 'old' : 'young'}", "old"},
             {"{pick(4, 'a', 'b', 'c')}", "b"},
             {"{dark(red, 1)} {cos(60)}", "#1a0a10 0.5"},
         })
        EXPECT_EQ(fillIn(said, names, "test"), meant);
    EXPECT_THROW(fillIn("{height}", names, "test"), std::exception);
}

TEST(Pictures, misspeltDescriptionsAreNamedWithTheirLine)
{
    const std::string file = testing::TempDir() + "/spelling.xml";
    const auto faultIn = [&](const std::string& line) -> std::string {
        std::ofstream(file) << "<art>\n<define name='tree' high='9'><rect height='{high}' width='{wide}'/></define>\n"
                            << line << "\n</art>";
        try {
            checkSpelling({Element::read(file)});
        } catch (const std::exception& fault) {
            return fault.what();
        }
        return "";
    };
    EXPECT_EQ(faultIn("<tree high='1' wide='2'/><rect x='{3}' fill='#fff'/>"), "");
    EXPECT_EQ(faultIn("<tre high='1'/>"), file + ":3: there is no <tre>");
    EXPECT_EQ(faultIn("<tree hihg='1'/>"), file + ":3: <tree> has no \"hihg\"");
    EXPECT_EQ(faultIn("<rect widht='1'/>"), file + ":3: <rect> has no \"widht\"");
}
