#include "app/start/GlobalInitializer.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "debug/play/SilentLogin.h"
#include "net/testing/TestServer.h"

namespace {

// Logs in, loads the master tables, and opens every page of the gallery, as ./play does for a developer. An error in
// the log fails the test.
TEST_F(GalleryTest, EveryPageOpensWithoutErrors)
{
    GlobalInitializer::Initialize();
    const TestServer server;
    Await(LogInSilentlyAsync());

    for (const std::string& name : Gallery::PageNames()) {
        OpenPage(name);
        StepSeconds(0.5f);
        for (const std::string& error : TakeErrors()) {
            // Errors about missing pictures are ignored, because downloadable pictures are rendered only for ./play and
            // not for tests.
            const bool isMissingFile = error.contains("MultiAssetLoader") || error.contains("picture is missing");
            if (!isMissingFile || !(error.contains(".png") || error.contains(".jpg")))
                ADD_FAILURE() << name << ": " << error;
        }
    }
}

} // namespace
