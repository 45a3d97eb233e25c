#include "engine/graphics/RenderTexture.h"

#include "core/Installation.h"
#include "core/testing/LogCapture.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/gl/GpuTexture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/gl/ShaderProgram.h"
#include "engine/graphics/testing/LooksLike.h"

namespace Engine {
namespace {

constexpr Color Red{1, 0, 0};
constexpr Color Blue{0, 0, 1};

std::shared_ptr<Texture> Square()
{
    Bitmap bitmap(16, 16);
    bitmap.Paste(Bitmap(8, 8, Color::White), 4, 4);
    return std::make_shared<Texture>(bitmap);
}

Bitmap Through(const std::shared_ptr<Material>& material, const std::shared_ptr<Texture>& source = Square())
{
    RenderTexture target(source->Width(), source->Height());
    Blit(source, target, material);
    return target.ReadPixels();
}

TEST(Texture, UploadingInPartsGivesTheSamePicture)
{
    Bitmap bitmap(3, 5, Red);
    bitmap.SetPixel(1, 4, Blue);
    const auto texture = std::make_shared<Texture>(bitmap);
    int parts = 1;
    for (int rows = 0; !texture->UploadAhead(rows); rows = 2)
        ++parts;
    EXPECT_EQ(parts, 4);
    EXPECT_TRUE(texture->Upload().IsOpaque());
    EXPECT_TRUE(Through(nullptr, texture) == bitmap);

    bitmap.SetPixel(0, 2, Color::Clear);
    texture->SetPixels(bitmap);
    EXPECT_FALSE(texture->Upload().IsOpaque());
}

TEST(RenderTexture, BlittingReplacesAllEarlierPixels)
{
    Bitmap bitmap(4, 4);
    bitmap.SetPixel(1, 0, Red.WithAlpha(0.5f));
    RenderTexture target(4, 4);
    target.Clear(Blue);

    Blit(std::make_shared<Texture>(bitmap), target);

    EXPECT_TRUE(target.ReadPixels() == bitmap);
}

TEST(RenderTexture, PixelsCanBeWrittenAfterATextureWasDrawn)
{
    const auto atlas = std::make_shared<Texture>(Bitmap(5, 8, PixelFormat::Alpha), TextureOptions{.readable = true});
    Through(nullptr, atlas);
    Bitmap glyph(1, 1, PixelFormat::Alpha);
    glyph.SetPixel(0, 0, Color::White);

    atlas->WritePixels(glyph, 3, 2);

    EXPECT_TRUE(LooksLike(Through(nullptr, atlas).Pixel(3, 2), Color::White));
    EXPECT_TRUE(LooksLike(Through(nullptr, atlas).Pixel(3, 5), Color::Clear));
}

TEST(RenderTexture, ATemporaryTextureIsReusedOnlyWhenFree)
{
    auto first = RenderTexture::Temporary(8, 8);
    const std::weak_ptr<RenderTexture> watched = first;
    const auto second = RenderTexture::Temporary(8, 8);
    EXPECT_NE(first, second);

    first.reset();
    EXPECT_EQ(RenderTexture::Temporary(8, 8), watched.lock());
    RenderTexture::TrimPool();
    EXPECT_TRUE(watched.expired());
    EXPECT_FALSE(GraphicsDevice::IsStarted());
}

TEST(Shaders, AllCompile)
{
    GraphicsDevice::Start();
    const std::filesystem::path folder = ContentFolder() / "shaders";
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        const std::string name = entry.path().lexically_relative(folder).replace_extension();
        if (entry.is_regular_file() && entry.path().extension() == ".glsl" && !name.starts_with("frame/"))
            EXPECT_NO_THROW(ShaderProgram(name, "#define TEXTURED 1\n#define ROUND_CLIPS 1\n#define STENCIL 0\n"))
                << name;
    }
}

TEST(Shaders, AnUnknownShaderDrawsThePictureUnchanged)
{
    LogCapture log;

    Through(std::make_shared<Material>("Nowhere"));
    const Bitmap drawn = Through(std::make_shared<Material>("Nowhere"));

    EXPECT_TRUE(drawn == Square()->ReadPixels());
    EXPECT_THAT(log.Lines(), testing::ElementsAre(testing::HasSubstr("Nowhere")));
}

TEST(Shaders, MaterialValuesOverrideGlobalValues)
{
    Material::SetGlobal("_From", Color::Black);
    Material::SetGlobal("_To", Blue);
    const auto white = std::make_shared<Texture>(Bitmap(64, 64, Color::White));

    const Bitmap drawn = Through(Material::Parse("Gradient _VERTICAL _From=#F00"), white);

    EXPECT_TRUE(LooksLike(drawn.ColorAt({63, 0}), Red));
    EXPECT_TRUE(LooksLike(drawn.ColorAt({0, 63}), Blue));
}

TEST(Shaders, AnOutlineCanLieInsideOrOutsideTheEdge)
{
    const Bitmap inner = Through(Material::Parse("QZV/SpriteOutline _OutlineColor=red _OutlineWidth=2 _OutlineType=0"));
    const Bitmap outer = Through(Material::Parse("QZV/SpriteOutline _OutlineColor=red _OutlineWidth=2 _OutlineType=1"));

    const std::tuple<int, Color, Color> columns[] = {{1, Color::Clear, Color::Clear},
                                                     {3, Color::Clear, Red},
                                                     {4, Red, Color::White},
                                                     {7, Color::White, Color::White}};
    for (const auto& [column, withInner, withOuter] : columns) {
        EXPECT_TRUE(LooksLike(inner.Pixel(column, 8), withInner)) << column;
        EXPECT_TRUE(LooksLike(outer.Pixel(column, 8), withOuter)) << column;
    }
}

} // namespace
} // namespace Engine
