#pragma once

#include "assets/skeletal/SpineInitializer.h"

namespace Engine {
class Skeleton;
}

namespace Orvel::Spine {

// Builds a figure from a base and parts such as hair and clothes, all drawn from one packed texture.
class AttachableSpineInitializer : public SpineInitializer {
public:
    using SpineInitializer::SpineInitializer;

    // Gives a skeleton that wears the named skin with the parts put on; the caller shows it.
    Task<std::shared_ptr<Skeleton>> InitializeWithPartsAsync(std::string spineName, std::string defaultSkinName,
                                                             Names motionListFileNames, Names partsNames);

    // For looking at a packed texture: writes it to "test.png" in the data folder.
    static void DebugWriteSprite(Texture& texture);

private:
    Task<> LoadPartsDataAsync(Names partsNames);
    Atlas CreateMixAtlasAsset() const;
    std::shared_ptr<Skin> CreateCustomSkin(const Skin& defaultSkin, const Atlas& atlas) const;

    std::vector<std::shared_ptr<SpineModelData>> _partsDataList;
};

} // namespace Orvel::Spine
