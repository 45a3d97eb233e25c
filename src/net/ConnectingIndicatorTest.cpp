#include "assets/testing/ResourceServer.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/layout/Layouts.h"
#include "engine/testing/EngineTest.h"
#include "framework/input/InputBlockController.h"

namespace {

using ConnectingIndicatorTest = EngineTest;

TEST_F(ConnectingIndicatorTest, AppearsOnlyForADownloadThatBlocksInput)
{
    ResourceServer server;
    server.Publish({{"picture", ToBytes("a")}, {"batch", ToBytes("b")}});
    const auto revisions = RevisionManager::Create();
    Await(server.AnnounceAsync());
    const Ref<Canvas> canvas = Instantiate(Layouts::Load("ConnectingCanvas"))->Get<Canvas>();
    const auto isShown = [canvas] { return canvas->IsEnabled() && CanvasGroup::AlphaOf(*canvas->GetNode()) == 1; };

    server.Process().Command("file picture slow 4");
    const Task<bool> picture = revisions->DownloadAsync("picture");
    StepSeconds(1);
    EXPECT_FALSE(isShown());
    const auto block = InputBlockController::BlockWithUsing();
    StepSeconds(0.5f);
    EXPECT_FALSE(isShown()) << "the indicator must not appear within the time in which a popup opens";
    StepSeconds(1);
    EXPECT_TRUE(isShown());
    Await(picture);
    StepSeconds(0.5f);
    EXPECT_FALSE(isShown());

    server.Process().Command("file batch slow 4");
    const Task<bool> followed = revisions->DownloadAsync("batch", {.OnProgress = [](float) {}});
    StepSeconds(2);
    EXPECT_TRUE(followed.IsRunning());
    EXPECT_FALSE(isShown()) << "a download with its own progress display must not show the indicator";
    Await(followed);
}

} // namespace
