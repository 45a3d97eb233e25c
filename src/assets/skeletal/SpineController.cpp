#include "assets/skeletal/SpineController.h"

#include "assets/skeletal/AttachableSpineInitializer.h"
#include "engine/skeleton/SkeletonGraphic.h"

namespace Orvel::Spine {

REGISTER_COMPONENT(SpineControllerBase);
REGISTER_COMPONENT(SpineController, SpineControllerBase);
REGISTER_COMPONENT(UISpineController, SpineControllerBase);

Task<> SpineControllerBase::InitializeAsync(std::shared_ptr<IAssetLoader> loader, std::string spineName,
                                            Names motionListFileNames, float scale)
{
    return std::make_shared<SpineInitializer>(loader, GetGraphic(), _defaultSkinName, scale * _defaultScale)
        ->InitializeAsync(spineName, motionListFileNames);
}

Task<> SpineControllerBase::InitializeWithPartsAsync(std::shared_ptr<IAssetLoader> loader, std::string spineName,
                                                     std::string defaultSkinName, Names motionListFileNames,
                                                     float scale, Names partsName)
{
    const auto initializer =
        std::make_shared<AttachableSpineInitializer>(loader, GetGraphic(), _defaultSkinName, scale * _defaultScale);
    const auto skeleton =
        co_await initializer->InitializeWithPartsAsync(spineName, defaultSkinName, motionListFileNames, partsName);
    GetGraphic()->SetSkeleton(skeleton);
}

void SpineControllerBase::SetAnimation(std::string_view animationName, int trackNumber, bool isLoop)
{
    GetGraphic()->Tracks().Set(trackNumber, animationName, isLoop);
}

void SpineControllerBase::AddAnimation(std::string_view animationName, int trackNumber, bool isLoop, float delay)
{
    GetGraphic()->Tracks().Add(trackNumber, animationName, isLoop, delay);
}

Task<> SpineControllerBase::WaitUntilPlayAnimationAsync()
{
    co_await GetGraphic()->Tracks().OnComplete.Next(this);
}

void SpineControllerBase::SetSkin(std::string_view skinName)
{
    const std::shared_ptr<Skeleton>& skeleton = GetGraphic()->GetSkeleton();
    if (!skeleton)
        throw std::logic_error(fmt::format("The skin '{}' cannot be set before the figure is loaded", skinName));
    skeleton->SetSkin(skinName);
    GetGraphic()->UpdateNow();
}

} // namespace Orvel::Spine
