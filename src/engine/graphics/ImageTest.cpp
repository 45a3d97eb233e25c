#include "engine/graphics/Image.h"

#include "engine/graphics/TextureImage.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

class ImageTest : public DrawingTest {
protected:
    // A green texture of 40 × 20 pixels. Its left edge is red and its top edge blue, each 5 pixels wide.
    static std::shared_ptr<Texture> Flag()
    {
        Bitmap bitmap(40, 20, Green);
        bitmap.Paste(Bitmap(40, 5, Blue), 0, 0);
        bitmap.Paste(Bitmap(5, 20, Red), 0, 0);
        return std::make_shared<Texture>(bitmap, TextureOptions{.filter = TextureFilter::Point});
    }

    Ref<Image> image = Put<Image>(WholeScreen);
};

TEST_F(ImageTest, APictureStretchesFitsOrCoversItsArea)
{
    image->SetPicture(Picture::From(Flag()));
    EXPECT_TRUE(ScreenShows({{{10, 10}, Red}, {{50, 80}, Blue}, {{50, 70}, Green}}));
    image->SetAspect(Aspect::Contain);
    EXPECT_TRUE(ScreenShows({{{10, 10}, Color::Black}, {{10, 30}, Red}, {{50, 80}, Color::Black}, {{50, 70}, Blue}}));
    image->SetAspect(Aspect::Cover);
    EXPECT_TRUE(ScreenShows({{{1, 10}, Green}, {{50, 80}, Blue}}));
}

TEST_F(ImageTest, ABorderKeepsItsWidthWhileThereIsSpace)
{
    image->SetPicture(Picture::From(Flag(), {.border = {5, 5, 15, 5}}));
    EXPECT_TRUE(ScreenShows({{{4, 50}, Red}, {{5, 50}, Green}, {{50, 95}, Blue}, {{50, 94}, Green}}));

    image->GetRect()->SetWidth(8);
    EXPECT_TRUE(ScreenShows({{{45, 50}, Color::Black}, {{47, 50}, Red}, {{48, 50}, Green}, {{54, 50}, Color::Black}}));
}

TEST_F(ImageTest, APartialFillStartsAtTheChosenOrigin)
{
    const struct {
        const char* origin;
        float amount;
        Vector2 filled, empty;
    } cases[] = {
        {"left", 0.3f, {29, 50}, {30, 50}},           {"right", 0.3f, {70, 50}, {69, 50}},
        {"bottom", 0.3f, {50, 29}, {50, 30}},         {"top", 0.3f, {50, 70}, {50, 69}},
        {"clock", 0.125f, {80, 85}, {85, 80}},        {"clock", 0.875f, {15, 80}, {20, 85}},
        {"counterClock", 0.375f, {15, 20}, {20, 15}}, {"counterClock", 0.75f, {10, 90}, {90, 60}},
    };
    for (const auto& [origin, amount, filled, empty] : cases) {
        Set(image, {{"fillFrom", origin}});
        image->SetFillAmount(amount);
        EXPECT_TRUE(ScreenShows({{filled, Color::White}, {empty, Color::Black}})) << origin << " " << amount;
    }
}

TEST_F(ImageTest, ARemovedOrMissingPictureShowsNothing)
{
    EXPECT_FALSE(image->GetMesh().IsEmpty());
    image->SetPicture(nullptr);
    EXPECT_TRUE(image->GetMesh().IsEmpty());

    for (const char* name : {"ui/nowhere", "../pictures/ui/icons/home"}) {
        const auto other = Put<Image>(WholeScreen);
        Set(other, {{"picture", name}});
        EXPECT_TRUE(other->GetMesh().IsEmpty());
        ExpectError(name);
    }
}

TEST_F(ImageTest, APictureKeepsItsDrawnSizeWhenItsTextureIsLarger)
{
    Set(image, {{"picture", "gallery/ticket"}});
    image->NativeSize();

    EXPECT_EQ(image->GetPicture(), Picture::Load("gallery/ticket"));
    EXPECT_EQ(image->GetRect()->Size(), (Vector2{96, 72}));
    EXPECT_EQ(image->GetPicture()->GetTexture()->Size(), (Vector2{192, 144}));
    EXPECT_EQ(image->GetPicture()->Border(), (Margins{40, 28, 28, 28}));
    EXPECT_FALSE(GraphicsDevice::IsStarted());
    EXPECT_TRUE(ScreenShows({{{60, 50}, Color::FromHex(0xFFD166)}}));
}

TEST_F(ImageTest, ATextureImageShowsAPartOfATexture)
{
    const auto texture = Flag();
    texture->SetWrap(TextureWrap::Repeat);
    const auto part = Put<TextureImage>(WholeScreen);
    part->SetTexture(texture);
    part->SetUv({0.5f, 0, 1, 0.5f});

    EXPECT_TRUE(ScreenShows({{{10, 95}, Green}, {{55, 95}, Red}}));
    part->NativeSize();
    EXPECT_EQ(part->GetRect()->Size(), (Vector2{40, 10}));
}

} // namespace
} // namespace Engine
