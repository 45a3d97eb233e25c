#include "app/start/GlobalInitializer.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "debug/play/SilentLogin.h"
#include "net/testing/TestServer.h"

namespace {

// As ./play shows them: awake, with a player and the tables. An error in the log fails the test.
TEST_F(GalleryTest, EveryPageOpensRunsAndGivesWayToTheNext)
{
    GlobalInitializer::Initialize();
    const TestServer server;
    Await(LogInSilentlyAsync());

    for (const std::string& name : Gallery::PageNames()) {
        OpenPage(name);
        StepSeconds(0.5f);
        for (const std::string& error : TakeErrors()) {
            // Pictures for download are rendered for ./play alone.
            const bool isMissingFile = error.contains("MultiAssetLoader") || error.contains("picture is missing");
            if (!isMissingFile || !(error.contains(".png") || error.contains(".jpg")))
                ADD_FAILURE() << name << ": " << error;
        }
    }
}

} // namespace
