#include "core/Format.h"

#include "core/testing/LogCapture.h"

namespace Engine {
namespace {

enum class Mood { Calm = 1, Quiet = 1, Wild = 2 };

const EnumTable& DescribeEnum(Mood)
{
    static const EnumTable table{{Mood::Calm, "Calm", "靜"}, {Mood::Quiet, "Quiet"}, {Mood::Wild, "Wild"}};
    return table;
}

TEST(Format, FormatsNumbersDatesAndEnumsByPattern)
{
    const Date date(2024, 3, 9, 0, 5, 7);
    const std::tuple<const char*, FormatArgument, const char*> cases[] = {
        {"{0}", 5.0f, "5"},
        {"{0}", 0.1f, "0.1"},
        {"{0}", -2.5, "-2.5"},
        {"{0}", 1e10f, "10000000000"},
        {"{0}", NAN, "NaN"},
        {"{0}", true, "True"},
        {"{0}", std::optional<int>(), ""},
        {"{0:D3}", 7, "007"},
        {"{0:D3}", -7, "-007"},
        {"{0:000}", 12345, "12345"},
        {"{0:+#;-#;0}", 7, "+7"},
        {"{0:+#;-#;0}", -7, "-7"},
        {"{0:+#;-#;0}", 0, "0"},
        {"{0:+#;-#;0}", -0.2, "0"},
        {"{0:#,0}", 1234567, "1,234,567"},
        {"{0:#,##0}", 0, "0"},
        {"{0:N0}", INT64_MIN, "-9,223,372,036,854,775,808"},
        {"{0:F1}", 2.25, "2.3"},
        {"{0:F1}", -2.25f, "-2.3"},
        {"{0:F2}", 1.005f, "1.01"},
        {"{0:F1}", -0.04, "0.0"},
        {"{0:F0}", 0.5, "1"},
        {"{0:0.000}", 3, "3.000"},
        {"{0:#,0.0}", 999.95, "1,000.0"},
        {"{0:0.##}", 1.5, "1.5"},
        {"{0:0.0%}", 0.1234f, "12.3%"},
        {"{0:X2}", 11, "0B"},
        {"{0,6:D3}", 7, "   007"},
        {"{0,-3}|", "夜", "夜  |"},
        {"{{{0}}}", 1, "{1}"},
        {"{0:yyyy/MM/dd HH:mm:ss}", date, "2024/03/09 00:05:07"},
        {"{0:yy年M月d日 h:m:s}", date, "24年3月9日 12:5:7"},
        {"{0}", TimeSpan::FromSeconds(-90061), "-1.01:01:01"},
        {R"({0:mm\:ss})", TimeSpan::FromSeconds(125.9), "02:05"},
        {"{0} {0:D}", Mood::Quiet, "Calm 1"},
        {"{0}", Mood{7}, "7"},
    };
    for (const auto& [text, argument, expected] : cases)
        EXPECT_EQ(Format(text, argument), expected) << text;
}

TEST(Format, AnInvalidPatternStaysUnchangedAndIsLoggedOnce)
{
    for (const char* text : {"{1:D3}", "a {", "} b", "{}", "{name}", "{-1}", "{0,999999999}", "{99999999999}"}) {
        const LogCapture log;
        EXPECT_FALSE(IsFormat(text, 1)) << text;
        EXPECT_EQ(Format(text, 5), text);
        Format(text, 5);
        EXPECT_EQ(log.Lines().size(), 1) << text;
    }
    EXPECT_TRUE(IsFormat("{1} {{2}}", 2));
}

TEST(Enum, AValueWithoutTextShowsItsNameOrNumber)
{
    EXPECT_EQ(EnumText(Mood::Quiet), "靜");
    EXPECT_EQ(EnumText(Mood::Wild), "Wild");
    EXPECT_EQ(EnumText(Mood{-3}), "-3");
    EXPECT_EQ(ParseEnum<Mood>("Quiet"), Mood::Calm);
    EXPECT_EQ(ParseEnum<Mood>("wild"), std::nullopt);
}

} // namespace
} // namespace Engine
