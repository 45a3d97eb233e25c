#include "framework/appbase/InSceneLoading.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/EngineTest.h"

namespace {

using InSceneLoadingTest = EngineTest;

TEST_F(InSceneLoadingTest, AnInterruptedOverlayFadesOutFromItsCurrentOpacity)
{
    Ref<Node> overlay;
    {
        const auto loading = InSceneLoading::ShowWithUsing(106);
        overlay = FindFirst<InSceneLoading>()->GetNode();
        EXPECT_EQ(overlay->Get<Canvas>()->SortingOrder(), 106);
        Step(6);
    }
    Step(3);
    EXPECT_NEAR(CanvasGroup::AlphaOf(*overlay), 0.5f * 0.75f, 0.01f);
    StepSeconds(InSceneLoading::Duration);
    EXPECT_FALSE(overlay);
    EXPECT_TRUE(InSceneLoading::HideAsync().IsDone());
}

TEST_F(InSceneLoadingTest, ASecondOverlayReplacesTheFirst)
{
    const Task<> first = InSceneLoading::ShowAsync(Owner::Program());
    Await(WhenAll(first, InSceneLoading::ShowAsync(Owner::Program())));
    Await(InSceneLoading::HideAsync());
    EXPECT_FALSE(FindFirst<InSceneLoading>());
}

TEST_F(InSceneLoadingTest, TheOverlayDisappearsWhenItsOwnerIsDestroyed)
{
    const Ref<Node> screen = Node::New();
    Await(InSceneLoading::ShowAsync(screen));
    Destroy(screen);
    StepSeconds(2 * InSceneLoading::Duration);
    EXPECT_FALSE(FindFirst<InSceneLoading>());
}

} // namespace
