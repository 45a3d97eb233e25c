#pragma once

#include "assets/sound/testing/HeardSounds.h"
#include "assets/testing/LocalResources.h"
#include "engine/graphics/TextureImage.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "framework/popup/testing/PopupTest.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

#include <gmock/gmock.h>

// The fixture for tests that show items. It loads the game's tables and creates a player who owns nothing. Each picture
// that a test publishes has a different width, so the test can recognize it.
class ItemsTest : public PopupTest {
protected:
    ItemsTest()
    {
        UsePackedTables();
        SampleWorld::StartPlayer();
    }

    // Errors about missing pictures are ignored, because tests only have the pictures that they publish.
    void TearDown() override
    {
        for (const std::string& error : TakeErrors())
            EXPECT_THAT(error, testing::ContainsRegex("MultiAssetLoader:.*\\.(png|jpg)"));
        PopupTest::TearDown();
    }

    // Publishes pictures that PictureWidth() can tell apart: the first is 1 pixel wide, the second 2 pixels, and so on.
    void PublishPictures(const std::vector<std::string>& paths)
    {
        LocalResources::Changes files;
        for (const std::string& path : paths) {
            const int width = static_cast<int>(files.size()) + 1;
            files[path] = LocalResources::Png(width, 50);
        }
        _resources.Publish(files);
    }

    // Returns the width of the texture in the active image with this name, or 0 when there is none.
    static int PictureWidth(Target target, std::string_view name = "picture")
    {
        for (const Ref<TextureImage>& image : target.node->FindAll<TextureImage>())
            if (image->GetNode()->Name() == name && image->GetTexture())
                return image->GetTexture()->Width();
        return 0;
    }

    static void Give(int stockId, int amount) { Player::Data->Inventory.Stocks[stockId] = amount; }

    HeardSounds _sounds;

private:
    LocalResources _resources;
};
