#pragma once

#include "assets/loaders/IAssetLoader.h"
#include "framework/adv/ADVAssetLoader.h"

// Replaces the scripts of all stories. Each story then has two messages, except the one named by `Broken`, whose script
// contains a mistake.
struct ShortStories : IAssetLoader {
    static std::shared_ptr<ShortStories> Install()
    {
        const auto stories = std::make_shared<ShortStories>();
        Orvel::ADV::ADVAssetLoader::SetLoader(stories);
        return stories;
    }

    Task<Asset> LoadAssetAsync(std::string path, AssetKind) override
    {
        if (!path.contains("sce_"))
            return DoneTask(Asset());
        return DoneTask(Asset(std::string(path.contains(Broken) ? "{ Main\n［踊る：］\n}" : "{ Main\n一\n\n二\n}")));
    }

    std::string Broken = "none";
};
