#pragma once

#include "assets/skeletal/SpineModelData.h"

namespace Engine {
class SkeletonGraphic;
}

namespace Orvel::Spine {

// Builds one figure from downloaded files and shows it in a graphic. Must be held by a std::shared_ptr.
class SpineInitializer : public std::enable_shared_from_this<SpineInitializer> {
public:
    using Names = std::vector<std::string>;

    SpineInitializer(std::shared_ptr<IAssetLoader> loader, Ref<SkeletonGraphic> graphic, std::string defaultSkinName,
                     float scale);
    // For callers that only load data, and have no graphic to show the figure in. Without a graphic, the task of
    // InitializeAsync() ends as cancelled after everything has been loaded.
    SpineInitializer(std::shared_ptr<IAssetLoader> loader, float scale)
        : SpineInitializer(std::move(loader), nullptr, "", scale)
    {
    }

    Task<> InitializeAsync(std::string spineName, Names motionListFileNames = {});

    Task<> LoadBaseModelAsync(std::string spineName)
    {
        return _baseModelData->InitializeAsync(_assetLoader, spineName);
    }
    // Adds the events that all figures share to the base model. Call it after LoadBaseModelAsync(), and before the
    // SkeletonData is created from the model.
    Task<> LoadCommonEventAsync();
    Task<> LoadAnimationsFromFileNameAsync(std::shared_ptr<SkeletonData> data, Names motionListFileNames);
    // Adds the named motions to the figure. Each motion is read only once and then shared by all figures that use it,
    // so all these figures must have the same bones, slots and scale.
    Task<> LoadAnimationsFromAnimationNameAsync(std::shared_ptr<SkeletonData> data, Names animationNames);

    static void ClearAnimationCache();
    static void ClearModelDataCache() { SpineModelData::ClearCache(); }

protected:
    // Ends as cancelled when the graphic has been destroyed while the files were loading.
    Task<> ShowAsync(std::shared_ptr<SkeletonData> data, std::string spineName);

    std::shared_ptr<SpineModelData> _baseModelData = std::make_shared<SpineModelData>();
    std::shared_ptr<IAssetLoader> _assetLoader;
    float _scale;

private:
    Ref<SkeletonGraphic> _graphic;
    std::string _initialSkinName;
};

} // namespace Orvel::Spine
