#include "engine/text/Font.h"

#include "engine/text/DistanceField.h"

namespace Engine {
namespace {

TEST(Font, ContainsLatinJapaneseAndChineseCharacters)
{
    for (const char* name : {"bold", "regular"}) {
        const Font* font = Font::Find(name);
        ASSERT_TRUE(font);
        EXPECT_TRUE(font->HasCharacters("Aé9\nかカ體鬱Ａ！\u00A0\u3000※・→↑〜×［］"));
        EXPECT_FALSE(font->HasCharacters("a😀"));
    }
    EXPECT_FALSE(Font::Find("no such font"));
}

TEST(Font, LatinLettersAndChineseCharactersUseDifferentFaces)
{
    const Font& font = Font::Default();
    EXPECT_NE(&font.FaceFor('7'), &font.FaceFor(U'夜'));
    EXPECT_EQ(&font.FaceFor(U'…'), &font.FaceFor(U'夜'));
    EXPECT_TRUE(font.HasCharacter(U'Ł'));
    EXPECT_FALSE(font.HasCharacter(U'Ł', Font::Search::MainOnly));
}

TEST(DistanceField, StoresTheDistanceToTheGlyphsOutline)
{
    constexpr int Spread = 4;
    for (const int left : {-3, 0, 5}) {
        const GlyphBitmap square{left, 21, 24, 24, std::vector<uint8_t>(24 * 24, 255)};
        const GlyphBitmap field = ToDistanceField(square, Spread);

        const float edge = static_cast<float>(left) / DistanceFieldFineness;
        for (int x = 0; x < 2 * Spread; ++x) {
            const float inside = static_cast<float>(field.left + x) + 0.5f - edge;
            const float stored = (field.pixels[field.height / 2 * field.width + x] / 127.5f - 1) * Spread;
            EXPECT_NEAR(stored, std::max<float>(inside, -Spread), 0.3f) << left << " " << x;
        }
    }
}

} // namespace
} // namespace Engine
