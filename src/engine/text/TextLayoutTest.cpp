#include "engine/text/TextLayout.h"

#include "core/Utf8.h"

namespace Engine {
namespace {

// Arrange() uses the font size 10. A Chinese character is then 10 wide, a line is 12 high, and baselines are 15 apart.
class TextLayoutTest : public testing::Test {
protected:
    void Arrange(std::string_view markup, TextFrame frame)
    {
        frame.lineSpacing = 1.5f;
        text.Set(markup, {.fontSize = 10});
        layout.Arrange(text, frame);
    }

    // Returns the characters that are shown, with "|" between the lines.
    std::string Shown() const
    {
        std::string shown;
        for (const TextLine& line : layout.Lines()) {
            if (line.shownEnd == line.first && line.end > line.first && !line.hasEllipsis)
                break;
            if (line.first > 0)
                shown += '|';
            for (int i = line.first; i < line.shownEnd; ++i)
                if (text.Characters()[i].width > 0)
                    Utf8::Append(shown, text.Marked().characters[i].code);
            if (line.hasEllipsis)
                shown += "…";
        }
        return shown;
    }

    ShapedText text;
    TextLayout layout;
};

TEST_F(TextLayoutTest, LinesBreakOnlyWhereTheLanguageAllows)
{
    const std::pair<const char*, const char*> cases[] = {
        {"一二三四五六", "一二三四|五六"},     {"一二三四。五", "一二三|四。五"},
        {"一二三「四」", "一二三|「四」"},     {"一二三……", "一二|三……"},
        {"一二 rhythm", "一二 |rhythm"},       {"一二三<sprite=0>12", "一二三|\uFFFC12"},
        {"一\n\n二\r\n三\n", "一||二|三|"},    {"WWWWWW", "WWWW|WW"},
        {"一二三四  五六", "一二三四  |五六"}, {"", ""},
    };
    for (const auto& [markup, lines] : cases) {
        Arrange(markup, {.size = {42, 100}});
        EXPECT_EQ(Shown(), lines);
    }
    Arrange("一二", {.size = {0, 0}});
    EXPECT_EQ(Shown(), "一|二");
}

TEST_F(TextLayoutTest, AParagraphsLastLineIsNotASingleCharacter)
{
    const std::pair<const char*, const char*> cases[] = {
        {"一二三四五六七八九", "一二三四五六|七八九"},
        {"一二三四五六七八。\n一", "一二三四五六|七八。|一"},
        {"一二三四五六七 Combo。", "一二三四五六七 |Combo。"},
        {"一 rhythms rhythm。", "一 rhythms |rhythm。"},
    };
    for (const auto& [markup, lines] : cases) {
        Arrange(markup, {.size = {82, 100}});
        EXPECT_EQ(Shown(), lines);
    }
    Arrange("一二三四五", {.size = {42, 100}});
    EXPECT_EQ(Shown(), "一二三|四五");
    EXPECT_EQ(layout.Lines()[0].width, 30);
    Arrange("一二三四五六", {.size = {42, 100}});
    EXPECT_EQ(Shown(), "一二三四|五六");
}

TEST_F(TextLayoutTest, KerningDoesNotCloseTheGapBetweenWords)
{
    for (const char* words : {"T I", "1 2", "A T", "一 二"}) {
        text.Set(words, {.fontSize = 100});
        EXPECT_GE(text.Characters()[1].width, 25) << words;
    }
}

TEST_F(TextLayoutTest, ATextFitsIntoAFrameOfItsMeasuredSize)
{
    for (const char* markup : {"Lv.38 晚風 ", "<cspace=-0.3em>一・二</cspace>三", "報酬<size=40>5</size>倍！\nAVA"}) {
        text.Set(markup, {.fontSize = 31, .letterSpacing = 0.07f});
        const Vector2 size = TextLayout::Measure(text, TextFrame::Endless, 1.45f);
        layout.Arrange(text, {.size = size, .overflow = TextOverflow::Ellipsis, .smallestScale = 0.5f});
        EXPECT_FALSE(layout.IsCutOff()) << markup;
        EXPECT_EQ(layout.Scale(), 1) << markup;
    }
    text.Set("<cspace=-0.3em>一二</cspace>三\n<size=20>四", {.fontSize = 10});
    EXPECT_NEAR(TextLayout::Measure(text, 100, 1.5f).x, 24, 0.01);
    EXPECT_NEAR(TextLayout::Measure(text, 100, 1.5f).y, 12 + 3 + 24, 0.01);
}

TEST_F(TextLayoutTest, AlignmentIgnoresTrailingSpacesOfWrappedLines)
{
    Arrange("一二三四 五六", {.size = {44, 100}, .alignment = {1, 1}});
    EXPECT_FLOAT_EQ(layout.Places()[3].right, 44);
    EXPECT_FLOAT_EQ(layout.Places()[5].left, 24);
    EXPECT_FLOAT_EQ(layout.Lines()[0].Top(), 100);
    EXPECT_FLOAT_EQ(layout.Lines()[1].Top(), 85);

    Arrange("一二", {.size = {100, 100}, .alignment = {0.5f, 0.5f}});
    EXPECT_FLOAT_EQ(layout.Places()[0].left, 40);
    EXPECT_FLOAT_EQ(layout.Lines()[0].Bottom(), 44);
}

TEST_F(TextLayoutTest, ATextThatDoesNotFitIsCutOff)
{
    const std::pair<TextFrame, const char*> cases[] = {
        {{.size = {40, 30}, .overflow = TextOverflow::Ellipsis}, "一二三四|五六七…"},
        {{.size = {40, 5}, .overflow = TextOverflow::Ellipsis}, "一二三…"},
        {{.size = {45, 99}, .wrap = false, .overflow = TextOverflow::Ellipsis}, "一二三…"},
        {{.size = {45, 99}, .wrap = false, .overflow = TextOverflow::Cut}, "一二三四"},
        {{.size = {40, 30}, .overflow = TextOverflow::Cut}, "一二三四|五六七八"},
        {{.size = {45, 5}, .wrap = false}, "一二三四五六七八九"},
    };
    for (const auto& [frame, shown] : cases) {
        Arrange("一二三四五六七八九", frame);
        EXPECT_EQ(Shown(), shown);
    }
}

TEST_F(TextLayoutTest, TextShrinksToFitDownToItsSmallestScale)
{
    Arrange("一二三四五", {.size = {40, 20}, .smallestScale = 0.5f});
    EXPECT_NEAR(layout.Scale(), 0.8, 0.01);
    EXPECT_EQ(Shown(), "一二三四五");

    Arrange("一二三四五六七八九十",
            {.size = {40, 20}, .wrap = false, .overflow = TextOverflow::Ellipsis, .smallestScale = 0.5f});
    EXPECT_EQ(layout.Scale(), 0.5f);
    EXPECT_EQ(Shown(), "一二三四五六七…");
}

TEST_F(TextLayoutTest, FindsTheNearestCaretToAPoint)
{
    for (const char* markup : {"", "ab 一二三四五\n\nc", "a\n", "a  "}) {
        Arrange(markup, {.size = {42, 100}, .alignment = {0.5f, 1}});
        for (int index = 0; index <= text.Length(); ++index) {
            const TextCaret caret = layout.CaretAt(index);
            EXPECT_EQ(layout.NearestCaret(caret.bottom + Vector2{0.2f, caret.height / 2}), index) << markup;
        }
    }
    Arrange("一\n二", {.size = {42, 100}});
    EXPECT_EQ(layout.NearestCaret({500, 500}), 1);
    EXPECT_EQ(layout.NearestCaret({500, -500}), 3);
}

TEST_F(TextLayoutTest, TabularDigitsAllHaveTheSameWidth)
{
    const auto width = [&](const char* digits, bool tabular) {
        text.Set(digits, {.tabularDigits = tabular});
        return TextLayout::Measure(text, TextFrame::Endless, 1).x;
    };
    EXPECT_LT(width("111", false), width("808", false));
    EXPECT_EQ(width("111", true), width("808", true));
}

} // namespace
} // namespace Engine
