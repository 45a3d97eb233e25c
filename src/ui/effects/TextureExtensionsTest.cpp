#include "ui/effects/TextureExtensions.h"

#include "core/Files.h"
#include "engine/graphics/TextureDecoder.h"
#include "engine/graphics/testing/DrawingTest.h"

using namespace TextureExtensions;

namespace {

using Load = Completion<std::shared_ptr<Texture>>;

// Returns a task that ends when Cancel() is called on it. The task of a Completion would ignore this call.
Task<std::shared_ptr<Texture>> LoadAsync(Load load)
{
    co_return co_await load.Get();
}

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

TEST_F(TextureExtensionsTest, ImagesOfEqualSizeShareALoadingPlaceholder)
{
    const auto other = Put<Image>({0, 0, 200, 100});
    const Task<> bind = BindAsync(load.Get(), image);
    ShowTexture(load.Get(), other, LoadingLook::Transparent);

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

TEST_F(TextureExtensionsTest, AStoppedLoadRestoresTheImagesAppearance)
{
    ShowTexture(load.Get(), image, LoadingLook::Transparent);
    StopLoading(image);
    EXPECT_TRUE(HasOwnLook());
    load.Complete(texture);
    EXPECT_FALSE(image->GetTexture());
}

TEST_F(TextureExtensionsTest, ANewLoadCancelsTheEarlierLoad)
{
    const Task<std::shared_ptr<Texture>> slow = LoadAsync(load);
    const Task<> first = BindAsync(slow, image);
    ShowTexture(DoneTask(texture), image);

    EXPECT_TRUE(slow.IsCancelled());
    EXPECT_TRUE(first.IsDone());
    EXPECT_TRUE(HasOwnLook());
    EXPECT_EQ(image->GetTexture(), texture);
}

TEST_F(TextureExtensionsTest, AFailedLoadRestoresTheImagesAppearance)
{
    const Task<> bind = BindAsync(load.Get(), image, LoadingLook::Transparent);
    load.Fail(std::make_exception_ptr(std::runtime_error("offline")));
    EXPECT_THROW(Await(bind), std::runtime_error);
    EXPECT_TRUE(HasOwnLook());

    const Load second(Owner::Program());
    ShowTexture(second.Get(), image, LoadingLook::Transparent);
    second.Cancel();
    EXPECT_TRUE(HasOwnLook());
}

TEST_F(TextureExtensionsTest, AnImageShowsTheTextureThatWasRequestedLast)
{
    const Load early(Owner::Program());
    const Load late(Owner::Program());
    ShowTexture(early.Get(), image, LoadingLook::Transparent);
    ShowTexture(late.Get(), image, LoadingLook::Transparent);
    for (int other = 0; other < 150; ++other)
        ShowTexture(late.Get(), Put<Image>(WholeScreen));
    ShowTexture(load.Get(), image);

    early.Complete(std::make_shared<Texture>(Bitmap(1, 1)));
    EXPECT_EQ(image->GetMaterial(), GetLoadingMaterial(*image));
    EXPECT_EQ(image->Alpha(), 0.5f);
    load.Complete(texture);
    late.Complete(nullptr);

    EXPECT_TRUE(HasOwnLook());
    EXPECT_EQ(image->GetTexture(), texture);
}

TEST_F(TextureExtensionsTest, AnImageCanBeDestroyedWhileItsTextureLoads)
{
    const Task<> bind = BindAsync(load.Get(), image);
    Destroy(image);
    load.Complete(texture);
    EXPECT_TRUE(bind.IsDone());
}

TEST_F(TextureExtensionsTest, RenderTargetsCanBeCopiedAndSaved)
{
    RenderTexture target(6, 3);
    target.Clear(Green);
    const auto copy = ToTexture2D(target);
    target.Clear(Red);
    const TemporaryFolder folder;

    SaveFile(*copy, folder.Path() / "thumbnails" / "1.png");

    const auto saved = DecodeTexture(*ReadFile(folder.Path() / "thumbnails" / "1.png"));
    EXPECT_TRUE(saved->ReadPixels() == Bitmap(6, 3, Green));
}

} // namespace
