#include "engine/graphics/Pack.h"

#include "engine/graphics/Texture.h"
#include "engine/graphics/testing/LooksLike.h"

namespace Engine {
namespace {

Color ColorNumber(std::size_t index)
{
    return Color::FromHsv(float(index) / 5, 1, 1);
}

std::vector<std::shared_ptr<Texture>> TexturesOf(std::vector<std::pair<int, int>> sizes)
{
    std::vector<std::shared_ptr<Texture>> textures;
    for (const auto& [width, height] : sizes)
        textures.push_back(std::make_shared<Texture>(Bitmap(width, height, ColorNumber(textures.size()))));
    return textures;
}

void ExpectEachInItsPlace(const PackedTextures& packed)
{
    const Bitmap sheet = packed.texture->ReadPixels();
    for (std::size_t index = 0; index < packed.places.size(); ++index) {
        for (const Vector2 corner : {Vector2{0.02f, 0.02f}, Vector2{0.98f, 0.98f}}) {
            const Vector2 point = packed.places[index].PointAt(corner) * packed.texture->Size();
            EXPECT_TRUE(LooksLike(sheet.ColorAt(point), ColorNumber(index))) << index;
        }
    }
}

TEST(Pack, FillsTheSheetWithoutGaps)
{
    const PackedTextures packed = Pack(TexturesOf({{32, 16}, {64, 48}, {32, 16}}), 64);

    EXPECT_EQ(packed.texture->Size(), (Vector2{64, 64}));
    EXPECT_EQ(packed.places[1].Size(), (Vector2{1, 0.75f}));
    ExpectEachInItsPlace(packed);
}

TEST(Pack, ShrinksAllTexturesEquallyWhenTheyDoNotFit)
{
    const PackedTextures packed = Pack(TexturesOf({{200, 100}, {100, 50}, {100, 100}}), 100);

    EXPECT_LE(std::max(packed.texture->Width(), packed.texture->Height()), 100);
    EXPECT_NEAR(packed.places[0].width / packed.places[1].width, 2, 0.1f);
    EXPECT_NEAR(packed.places[2].height / packed.places[1].height, 2, 0.1f);
    ExpectEachInItsPlace(packed);

    EXPECT_LE(Pack(TexturesOf({{200, 10}}), 100).texture->Width(), 100);
}

} // namespace
} // namespace Engine
