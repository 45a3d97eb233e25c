#pragma once

#include "engine/graphics/Texture.h"
#include "engine/puppet/testing/TestPuppet.h"
#include "framework/adv/character/Live2DAssetLoader.h"

// Replaces the character models, because tests have no real ones. After Install(), every model is a red square with the
// motions from TestPuppetText. Each model has two assets, and loading each of them takes one frame. Models whose name
// contains "missing" do not exist.
class TestModels : public IAssetLoader {
public:
    static void Install() { Orvel::Addons::Live2D::Live2DAssetLoader::SetLoader(std::make_shared<TestModels>()); }

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override
    {
        co_await NextFrame();
        if (path.contains("missing"))
            co_return Asset();
        if (kind == AssetKind::Texture)
            co_return std::make_shared<Texture>(Bitmap(2, 2, Color{1, 0, 0}));
        co_return std::string(TestPuppetText);
    }
};
