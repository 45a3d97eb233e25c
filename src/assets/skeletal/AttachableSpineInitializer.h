#pragma once

#include "assets/skeletal/SpineInitializer.h"

namespace Engine {
class Skeleton;
}

namespace Orvel::Spine {

// Builds a figure from a base model and from parts such as hair and clothes. All of them are drawn from one packed
// texture.
class AttachableSpineInitializer : public SpineInitializer {
public:
    using SpineInitializer::SpineInitializer;

    // Returns a skeleton that wears the skin `defaultSkinName` and the parts. The SkeletonGraphic that was passed to
    // the constructor shows the figure without the parts, until the caller passes the returned skeleton to
    // SkeletonGraphic::SetSkeleton().
    Task<std::shared_ptr<Skeleton>> InitializeWithPartsAsync(std::string spineName, std::string defaultSkinName,
                                                             Names motionListFileNames, Names partsNames);

    // For debugging. Writes a packed texture to the file "test.png" in the data folder.
    static void DebugWriteSprite(Texture& texture);

private:
    Task<> LoadPartsDataAsync(Names partsNames);
    Atlas CreateMixAtlasAsset() const;
    std::shared_ptr<Skin> CreateCustomSkin(const Skin& defaultSkin, const Atlas& atlas) const;

    std::vector<std::shared_ptr<SpineModelData>> _partsDataList;
};

} // namespace Orvel::Spine
