#pragma once

#include "assets/skeletal/SpineModelData.h"

namespace Engine {
class SkeletonGraphic;
}

namespace Orvel::Spine {

// Builds one figure from downloaded files into a graphic. Held by std::shared_ptr.
class SpineInitializer : public std::enable_shared_from_this<SpineInitializer> {
public:
    using Names = std::vector<std::string>;

    SpineInitializer(std::shared_ptr<IAssetLoader> loader, Ref<SkeletonGraphic> graphic, std::string defaultSkinName,
                     float scale);
    // For loading only.
    SpineInitializer(std::shared_ptr<IAssetLoader> loader, float scale)
        : SpineInitializer(std::move(loader), nullptr, "", scale)
    {
    }

    Task<> InitializeAsync(std::string spineName, Names motionListFileNames = {});

    Task<> LoadBaseModelAsync(std::string spineName)
    {
        return _baseModelData->InitializeAsync(_assetLoader, spineName);
    }
    // Gives the base model the events that all figures share. Call it before its data is made.
    Task<> LoadCommonEventAsync();
    Task<> LoadAnimationsFromFileNameAsync(std::shared_ptr<SkeletonData> data, Names motionListFileNames);
    // A motion is read once, and then shared by all figures that name it: they need the same bones, slots and scale.
    Task<> LoadAnimationsFromAnimationNameAsync(std::shared_ptr<SkeletonData> data, Names animationNames);

    static void ClearAnimationCache();
    static void ClearModelDataCache() { SpineModelData::ClearCache(); }

protected:
    // Ends as cancelled when the graphic has gone meanwhile.
    Task<> ShowAsync(std::shared_ptr<SkeletonData> data, std::string spineName);

    std::shared_ptr<SpineModelData> _baseModelData = std::make_shared<SpineModelData>();
    std::shared_ptr<IAssetLoader> _assetLoader;
    float _scale;

private:
    Ref<SkeletonGraphic> _graphic;
    std::string _initialSkinName;
};

} // namespace Orvel::Spine
