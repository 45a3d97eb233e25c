#include "app/start/GlobalInitializer.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "debug/play/SilentLogin.h"
#include "net/testing/TestServer.h"

namespace {

// Before the pages open, the test logs in and loads the master tables, as ./play does before it opens the gallery.
TEST_F(GalleryTest, EveryPageOpensWithoutErrors)
{
    GlobalInitializer::Initialize();
    const TestServer server;
    Await(LogInSilentlyAsync());

    for (const std::string& name : Gallery::PageNames()) {
        OpenPage(name);
        StepSeconds(0.5f);
        for (const std::string& error : TakeErrors()) {
            // Errors about missing pictures are ignored, because the build makes the downloadable pictures only for
            // ./play and not for tests.
            const bool isMissingFile = error.contains("MultiAssetLoader") || error.contains("picture is missing");
            if (!isMissingFile || !(error.contains(".png") || error.contains(".jpg")))
                ADD_FAILURE() << name << ": " << error;
        }
    }
}

} // namespace
