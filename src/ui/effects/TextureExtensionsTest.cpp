#include "ui/effects/TextureExtensions.h"

#include "core/Files.h"
#include "engine/graphics/TextureDecoder.h"
#include "engine/graphics/testing/DrawingTest.h"

using namespace TextureExtensions;

namespace {

using Load = Completion<std::shared_ptr<Texture>>;

class TextureExtensionsTest : public DrawingTest {
protected:
    TextureExtensionsTest()
    {
        image->SetMaterial(ownMaterial);
        image->SetAlpha(0.5f);
    }

    bool HasOwnLook() const { return image->GetMaterial() == ownMaterial && image->Alpha() == 0.5f; }

    std::shared_ptr<Texture> texture = std::make_shared<Texture>(Bitmap(4, 4, Red));
    std::shared_ptr<Material> ownMaterial = std::make_shared<Material>("Additive");
    Ref<TextureImage> image = Put<TextureImage>({0, 0, 200, 100});
    Load load{Owner::Program()};
};

TEST_F(TextureExtensionsTest, GraphicsOfOneSizeShareAPlaceholderUntilTheTextureArrives)
{
    const auto other = Put<Image>({0, 0, 200, 100});
    const Task<> bind = BindAsync(load.Get(), image);
    BindAsync(load.Get(), other, {}, true).Forget();

    EXPECT_EQ(image->GetMaterial(), other->GetMaterial());
    EXPECT_EQ(image->GetMaterial()->GetFloat("_ScaleX"), 0.5f);
    EXPECT_EQ(image->GetMaterial()->GetFloat("_ScaleY"), 1);
    EXPECT_EQ(other->Alpha(), 0);
    EXPECT_FALSE(ScreenShows({{{50, 50}, Color::Black}}));

    load.Complete(texture);

    EXPECT_TRUE(bind.IsDone());
    EXPECT_TRUE(HasOwnLook());
    EXPECT_EQ(image->GetTexture(), texture);
    EXPECT_TRUE(ScreenShows({{{50, 50}, Red}}));
}

TEST_F(TextureExtensionsTest, ACancelledTokenGivesTheLookBackWithoutTheTexture)
{
    CancelSource cancelling;
    BindAsync(load.Get(), image, cancelling.Token(), true).Forget();
    cancelling.Cancel();
    load.Complete(texture);

    EXPECT_TRUE(HasOwnLook());
    EXPECT_FALSE(image->GetTexture());
}

TEST_F(TextureExtensionsTest, ALoadThatFailsOrIsCancelledGivesTheLookBack)
{
    const Task<> bind = BindAsync(load.Get(), image, {}, true);
    load.Fail(std::make_exception_ptr(std::runtime_error("offline")));
    EXPECT_THROW(Await(bind), std::runtime_error);
    EXPECT_TRUE(HasOwnLook());

    const Load second(Owner::Program());
    BindAsync(second.Get(), image, {}, true).Forget();
    second.Cancel();
    EXPECT_TRUE(HasOwnLook());
}

TEST_F(TextureExtensionsTest, OfSeveralBindsTheLatestCountsHoweverManyOthersAreLoading)
{
    const Load early(Owner::Program());
    const Load late(Owner::Program());
    BindAsync(early.Get(), image, {}, true).Forget();
    BindAsync(late.Get(), image, {}, true).Forget();
    for (int other = 0; other < 150; ++other)
        BindAsync(late.Get(), Put<Image>(WholeScreen)).Forget();
    BindAsync(load.Get(), image).Forget();

    early.Complete(std::make_shared<Texture>(Bitmap(1, 1)));
    EXPECT_EQ(image->GetMaterial(), GetLoadingMaterial(*image));
    EXPECT_EQ(image->Alpha(), 0.5f);
    load.Complete(texture);
    late.Complete(nullptr);

    EXPECT_TRUE(HasOwnLook());
    EXPECT_EQ(image->GetTexture(), texture);
}

TEST_F(TextureExtensionsTest, TheImageMayGoWhileItLoads)
{
    const Task<> bind = BindAsync(load.Get(), image);
    Destroy(image);
    load.Complete(texture);
    EXPECT_TRUE(bind.IsDone());
}

TEST_F(TextureExtensionsTest, ACopyOfATargetCanBeSavedIntoANewFolder)
{
    RenderTexture target(6, 3);
    target.Clear(Green);
    const auto copy = ToTexture2D(target);
    target.Clear(Red);
    const TemporaryFolder folder;

    SaveFile(*copy, folder.Path() / "thumbnails" / "1.png");

    const auto saved = Await(DecodeTextureAsync(*ReadFile(folder.Path() / "thumbnails" / "1.png")));
    EXPECT_TRUE(saved->ReadPixels() == Bitmap(6, 3, Green));
}

} // namespace
