#include "core/Strings.h"

#include "core/Utf8.h"

namespace Engine {
namespace {

TEST(Utf8, CountsAndCutsByCharacters)
{
    const std::string text = "aé夜🎧";
    EXPECT_EQ(Utf8::Decode(text), U"aé夜🎧");
    EXPECT_EQ(Utf8::Encode(U"aé夜🎧"), text);
    EXPECT_EQ(Utf8::Length(text), 4);
    EXPECT_EQ(Utf8::Substring(text, 1, 2), "é夜");
    EXPECT_EQ(Utf8::Substring(text, 9), "");
}

TEST(Utf8, InvalidBytesBecomeReplacementCharacters)
{
    EXPECT_EQ(Utf8::Decode("\xE5\xA4<"), U"\uFFFD\uFFFD<");
    for (const char* text : {"\x80", "\xE5\xA4", "\xC0\xBC", "\xED\xA0\x80", "\xF4\x90\x80\x80"})
        EXPECT_FALSE(Utf8::IsValid(text));
}

TEST(Strings, ParsingANumberFailsOnExtraCharacters)
{
    EXPECT_EQ(Trim("\u3000 a b\n"), "a b");
    EXPECT_EQ(Trim("  "), "");
    EXPECT_EQ(ParseInt(" +12 "), 12);
    EXPECT_EQ(ParseFloat("-.5"), -0.5f);
    for (const char* text : {"", "1x", "+-1", "1.0", "2147483648"})
        EXPECT_EQ(ParseInt(text), std::nullopt) << text;
    EXPECT_EQ(ParseFloat("nan"), std::nullopt);
}

} // namespace
} // namespace Engine
