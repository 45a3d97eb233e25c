#pragma once

#include "assets/loaders/IAssetLoader.h"
#include "engine/skeleton/Atlas.h"
#include "engine/skeleton/SkeletonData.h"

namespace Orvel::Spine {

// The loaded files of one figure, or of one part that a figure can wear.
class SpineModelData : public std::enable_shared_from_this<SpineModelData> {
public:
    // Fails when a file is missing.
    Task<> InitializeAsync(std::shared_ptr<IAssetLoader> loader, std::string name);

    Atlas CreateAtlasAsset() const { return Atlas::Parse(AtlasTextAsset, Texture); }
    std::shared_ptr<SkeletonData> CreateDataAsset(const Atlas& atlas, float scale) const;
    // Inserts the text directly after the opening brace of the figure's JSON description.
    void InsertToJsonTextAsset(std::string_view text);

    // Releases all loaded models and their textures. Until then, every model stays in memory, even if no figure uses
    // it.
    static void ClearCache();

    std::string AtlasTextAsset;
    std::shared_ptr<Engine::Texture> Texture;

private:
    Task<> LoadSkeletonAsync(std::shared_ptr<IAssetLoader> loader, std::string name);
    Task<> LoadAtlasAndTextureAsync(std::shared_ptr<IAssetLoader> loader, std::string name);

    std::string _jsonText;
};

Task<std::string> LoadRequiredTextAsync(std::shared_ptr<IAssetLoader> loader, std::string path);

} // namespace Orvel::Spine
