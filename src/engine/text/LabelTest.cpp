#include "engine/text/Label.h"

#include "engine/canvas/LineGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/testing/DrawingTest.h"
#include "engine/text/GlyphAtlas.h"

namespace Engine {
namespace {

using LabelTest = DrawingTest;

TEST_F(LabelTest, GlyphEdgesStaySharpAtEveryScale)
{
    const auto label = Put<Label>(WholeScreen);
    Set(label, {{"text", "一"}, {"fontSize", "40"}, {"align", "center"}});

    float firstThickness = 0;
    for (const float scale : {1.0f, 0.5f, 6.0f}) {
        label->GetRect()->SetScale(scale);
        const Bitmap picture = Renderer::Snapshot();
        float thickness = 0;
        int greyPixels = 0;
        for (int row = 0; row < 100; ++row) {
            const float ink = picture.Pixel(50, row).r;
            thickness += ink / scale;
            greyPixels += ink > 0.1f && ink < 0.9f;
        }
        firstThickness = firstThickness > 0 ? firstThickness : thickness;
        EXPECT_LE(greyPixels, 2) << scale;
        EXPECT_NEAR(thickness, firstThickness, 0.4f) << scale;
    }
    EXPECT_NEAR(firstThickness, 5.2f, 0.6f);
}

TEST_F(LabelTest, PreparingALongTextIsSpreadOverSeveralCalls)
{
    const auto label = Put<Label>(WholeScreen);
    Set(label, {{"text", "鬱麤龘靐齉爨籲鸞驫灩豔鑿釁鬮黷讞躡鱺轡羈"}, {"fontSize", "4"}});
    const GlyphAtlas& atlas = GlyphAtlas::Shared();

    EXPECT_FALSE(label->PrepareMesh());
    const std::size_t some = atlas.GlyphCount();
    while (!label->PrepareMesh()) {
    }
    const std::size_t all = atlas.GlyphCount();
    EXPECT_LT(some, all);
    label->GetMesh();
    EXPECT_EQ(atlas.GlyphCount(), all);
}

TEST_F(LabelTest, OutlineAndShadowLieBehindTheGlyph)
{
    Set(Put<Label>(WholeScreen),
        {{"text", "■"}, {"fontSize", "50"}, {"align", "center"}, {"outline", "5 #f00"}, {"shadow", "0 -15 0 #00f"}});

    EXPECT_TRUE(ScreenShows(
        {{{50, 50}, Color::White}, {{72, 50}, Red}, {{50, 28}, Red}, {{50, 15}, Blue}, {{50, 85}, Color::Black}}));
}

TEST_F(LabelTest, MarkupChangesTheColourButKeepsTheLabelsOpacity)
{
    const auto label = Put<Label>(WholeScreen);
    Set(label, {{"text", "■<color=#00ff00>■</color><sprite=0><sprite=9>"},
                {"fontSize", "20"},
                {"color", "#ff000080"},
                {"sprites", "ui/icons/stop"}});

    EXPECT_TRUE(ScreenShows({{{10, 50}, {0.5f, 0, 0}},
                             {{30, 50}, {0, 0.5f, 0}},
                             {{52, 50}, {0.5f, 0.5f, 0.5f}},
                             {{76, 50}, Color::Black}}));

    label->SetVisibleCharacters(1);
    label->SetColor(Blue);
    EXPECT_TRUE(ScreenShows({{{10, 50}, Blue}, {{30, 50}, Color::Black}, {{52, 50}, Color::Black}}));
}

TEST_F(LabelTest, ChangesToCharacterVerticesLastUntilTheTextChanges)
{
    const auto label = Put<Label>(WholeScreen);
    Set(label, {{"text", "■ \n■"}, {"fontSize", "20"}, {"align", "left top"}});
    Renderer::Snapshot();

    const std::span<TextCharacter> characters = label->Characters();
    ASSERT_EQ(characters.size(), 4u);
    EXPECT_TRUE(characters[1].isWhiteSpace);
    EXPECT_EQ(characters[3].line, 1);
    for (Vector3& vertex : characters[0].vertices)
        vertex.x += 60;
    characters[0].colors.fill(Red);
    label->SetText("■ \n■");
    EXPECT_TRUE(ScreenShows({{{10, 88}, Color::Black}, {{70, 88}, Red}}));

    label->SetText("■");
    EXPECT_TRUE(ScreenShows({{{10, 88}, Color::White}, {{70, 88}, Color::Black}}));
}

TEST_F(LabelTest, TheHeightGrowsWithTheNumberOfLines)
{
    const auto column = Put<Column>({0, 0, 40, 100});
    const auto label = Node::New("", column->GetNode())->Add<Label>();
    Set(label, {{"fontSize", "10"}, {"lineSpacing", "1.5"}, {"text", "一"}});
    EXPECT_NEAR(label->GetRect()->Height(), 12, 0.01f);

    label->SetText("一二三四五");
    EXPECT_NEAR(label->GetRect()->Height(), 27, 0.01f);
    EXPECT_EQ(label->PreferredSize().x, 50);
}

TEST_F(LabelTest, FindsTheLinkUnderAScreenPoint)
{
    const auto label = Put<Label>({20, 0, 40, 100});
    Set(label, {{"text", "一二<link=terms>三四五</link>六"}, {"fontSize", "10"}, {"align", "left top"}});

    EXPECT_EQ(label->LinkAt({45, 94}), (TextLink{"terms", 2, 3}));
    EXPECT_TRUE(label->LinkAt({25, 80}));
    for (const Vector2 beside : {Vector2{35, 94}, Vector2{35, 80}, Vector2{25, 50}, Vector2{65, 94}})
        EXPECT_FALSE(label->LinkAt(beside)) << beside;
}

TEST_F(LabelTest, FormatsNumbersAndCanShowTagsAsText)
{
    const auto label = Put<Label>(WholeScreen);
    label->SetNumber(INT64_MIN);
    EXPECT_EQ(label->Text(), "-9223372036854775808");
    label->SetFormat("{0:2} {0} {0:000}", 2.5f);
    EXPECT_EQ(label->Text(), "2.50 2.5 003");

    label->SetText("<size=90>a");
    EXPECT_EQ(label->Length(), 1);
    label->SetMarkup(false);
    EXPECT_EQ(label->TextWithoutTags(), "<size=90>a");
}

TEST_F(LabelTest, RefusesInvalidSettings)
{
    const auto label = Put<Label>(WholeScreen);
    for (const auto& setting :
         {std::pair{"align", "centre"}, {"outline", "4"}, {"shadow", "0 0 x #000"}, {"overflow", "…"}})
        EXPECT_THROW(Set(label, {setting}), FieldError) << setting.first;
}

} // namespace
} // namespace Engine
