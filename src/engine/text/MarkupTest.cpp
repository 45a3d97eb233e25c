#include "engine/text/Markup.h"

namespace Engine {
namespace {

MarkedText Read(std::string_view markup)
{
    MarkedText text;
    text.ReadMarkup(markup);
    return text;
}

TEST(Markup, UnknownAndBrokenTagsShowAsWritten)
{
    for (const char* text : {"<b>粗</b>", "1 < 2 > 0", "<color=#12>a", "<size=big>", "<size=>", "<size=nan>",
                             "<sprite=-1>", "<sprite=1x>", "<sprite=>", "<color=red", "<", "<>", "</noparse>"})
        EXPECT_EQ(Read(text).WithoutTags(), text);
    EXPECT_EQ(Read("<<color=red>紅</color></size>>").WithoutTags(), "<紅>");
}

TEST(Markup, ClosingATagRestoresTheFormerValue)
{
    const MarkedText text = Read("a<color=#ff0000>b<color=#00ff0080><size=10>c</color>d</size></color>e");
    ASSERT_EQ(text.characters.size(), 5u);
    EXPECT_EQ(text.characters[0].color, std::nullopt);
    EXPECT_EQ(text.characters[2].color, Color::FromBytes(0, 255, 0, 128));
    EXPECT_EQ(text.characters[3].color, Color::FromBytes(255, 0, 0));
    EXPECT_EQ(text.characters[3].size.At(40), 10);
    EXPECT_EQ(text.characters[4].color, std::nullopt);
    EXPECT_EQ(text.characters[4].size.At(40), 40);
}

TEST(Markup, SizeTagsTakeAbsoluteRelativeOrPercentageValues)
{
    const std::pair<const char*, float> cases[] = {
        {"<size=48>a", 48}, {"<size=-4>a", 36}, {"<size=+4>a", 44}, {"<size=75%>a", 30}, {"<size=1.5em>a", 60}};
    for (const auto& [markup, size] : cases)
        EXPECT_FLOAT_EQ(Read(markup).characters.at(0).size.At(40), size) << markup;
}

TEST(Markup, ALinksPositionAndLengthAreCountedWithoutTags)
{
    EXPECT_THAT(Read("請看<link=\"terms\"><color=red>條款</color></link>和<link=7><sprite=0>錢").links,
                testing::ElementsAre(TextLink{"terms", 2, 2}, TextLink{"7", 5, 2}));
}

TEST(Markup, EscapedTextShowsTagsAsOrdinaryText)
{
    for (const std::string name : {"<size=900>", "</noparse><size=900>x", "</noparse></noparse>",
                                   "</NOPARSE><sprite=0>", "<</noparse>/noparse>", "</noparse", "size=900", ""}) {
        const MarkedText text = Read("<" + EscapeMarkup(name) + "><color=red>!");
        EXPECT_EQ(text.WithoutTags(), "<" + name + ">!");
        EXPECT_TRUE(text.characters.back().color) << name;
    }
}

} // namespace
} // namespace Engine
