#include "engine/graphics/Image.h"
#include "engine/testing/EngineTest.h"
#include "framework/extensions/AnimationExtensions.h"
#include "framework/extensions/GraphicExtensions.h"
#include "framework/extensions/SceneObjectExtensions.h"
#include "framework/extensions/TextureExtensions.h"
#include "framework/extensions/TimelinePlayerExtensions.h"
#include "framework/extensions/TransformExtensions.h"
#include "framework/extensions/UiRectExtensions.h"

namespace Orvel::Extensions {
namespace {

using testing::ElementsAre;

class ExtensionsTest : public EngineTest {
protected:
    ExtensionsTest()
    {
        MotionFiles::Define("Sample", R"(<Clips>
            <Clip name="Slide"><Move x="0: 0, 1: 100"/></Clip>
            <Timeline name="Show"><ClipTrack><Play clip="Sample.Slide"/></ClipTrack></Timeline>
          </Clips>)");
    }

    Ref<Node> root = Node::New();
    Ref<Node> node = Node::New("", root);
    Ref<Rect> rect = node->GetRect();
};

TEST_F(ExtensionsTest, SettingAnAxisLeavesTheOtherAxesUnchanged)
{
    root->GetRect()->SetLocalPosition({100, 0, 0});
    rect->SetWorldPosition({5, 5, 5});
    TransformExtensions::AddPositionXY(node, 1, 2);
    EXPECT_EQ(rect->WorldPosition(), Vector3(6, 7, 5));
    TransformExtensions::SetLocalScaleXZ(rect, 2, 3);
    EXPECT_EQ(rect->Scale(), Vector3(2, 1, 3));

    root->GetRect()->SetTurn(30);
    TransformExtensions::SetEulerAnglesZ(node, 50);
    EXPECT_NEAR(rect->Turn(), 20, 0.01f);

    rect->SetSizeDelta({10, 20});
    UiRectExtensions::AddSizeDeltaY(node, 5);
    EXPECT_EQ(rect->SizeDelta(), Vector2(10, 25));
}

TEST_F(ExtensionsTest, ChildrenAreListedDepthFirstIncludingInactiveNodes)
{
    const Ref<Node> sibling = Node::New("", root);
    const Ref<Node> leaf = Node::NewInactive("", node);
    EXPECT_THAT(TransformExtensions::GetChildren(root), ElementsAre(node, leaf, sibling));
    EXPECT_THAT(TransformExtensions::GetChildren(leaf, true), ElementsAre(leaf));

    SceneObjectExtensions::SetLayerRecursively(node, "Portrait");
    EXPECT_EQ(leaf->Layer(), LayerNamed("Portrait"));
    EXPECT_NE(leaf->Layer(), LayerNamed("Stage"));
    EXPECT_EQ(sibling->Layer(), LayerNamed("Default"));
}

TEST_F(ExtensionsTest, ChangingTheColourKeepsTheOpacity)
{
    const Ref<Image> image = node->Add<Image>();
    GraphicExtensions::SetAlpha(image, -0.2f);
    GraphicExtensions::SetRGB(image, Color::Gray);
    EXPECT_EQ(image->GetColor(), Color::Gray.WithAlpha(0));
}

TEST_F(ExtensionsTest, AClipCanBeSkippedReversedAndReset)
{
    const Ref<ClipPlayer> animation = node->Add<ClipPlayer>();
    animation->SetClips(MotionFiles::FindClips("Sample"));
    node->SetActive(false);
    const Task<> playing = AnimationExtensions::PlayAndWaitFinishedAsync(animation);
    AnimationExtensions::Skip(animation);
    Await(playing, 0.05f);
    EXPECT_EQ(rect->Position().x, 100);

    AnimationExtensions::PlayReverse(animation);
    StepSeconds(0.25f);
    EXPECT_NEAR(rect->Position().x, 75, 0.01f);
    AnimationExtensions::Reset(animation);
    StepSeconds(0.25f);
    EXPECT_NEAR(rect->Position().x, 25, 0.01f);
}

TEST_F(ExtensionsTest, WaitingForAnIdleTimelineEndsAtOnce)
{
    const Ref<TimelinePlayer> director = node->Add<TimelinePlayer>();
    director->SetTimeline("Sample");
    EXPECT_TRUE(TimelinePlayerExtensions::WaitFinishedAsync(director).IsDone());

    const Task<> playing = TimelinePlayerExtensions::PlayAndWaitFinishedAsync(director);
    EXPECT_TRUE(playing.IsRunning());
    TimelinePlayerExtensions::Skip(director);
    Await(playing, 0.05f);
    EXPECT_EQ(rect->Position().x, 100);
}

TEST_F(ExtensionsTest, ResizingATextureInterpolatesItsPixels)
{
    Bitmap column(1, 2, Color::Black);
    column.SetPixel(0, 0, Color::White);
    Texture texture(column, {.readable = true});
    TextureExtensions::Resize(texture, 2);

    const Bitmap resized = texture.ReadPixels();
    EXPECT_EQ(texture.Size(), Vector2(2, 4));
    EXPECT_EQ(resized.Pixel(1, 3), Color::Black);
    EXPECT_NEAR(resized.Pixel(1, 0).r, 0.75f, 0.01f);
    EXPECT_EQ(resized.Pixel(1, 0).a, 1);
}

} // namespace
} // namespace Orvel::Extensions
