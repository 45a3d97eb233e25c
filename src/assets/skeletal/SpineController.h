#pragma once

#include "assets/loaders/IAssetLoader.h"
#include "engine/scene/Component.h"

namespace Engine {
class SkeletonGraphic;
}

namespace Orvel::Spine {

// Shows a figure: builds it from its files, plays its motions and changes its skin. When the figure does not have the
// requested motion or skin, throws std::invalid_argument.
class SpineControllerBase : public Component {
public:
    using Names = std::vector<std::string>;

    Task<> InitializeAsync(std::shared_ptr<IAssetLoader> loader, std::string spineName, Names motionListFileNames = {},
                           float scale = 1);
    Task<> InitializeWithPartsAsync(std::shared_ptr<IAssetLoader> loader, std::string spineName,
                                    std::string defaultSkinName, Names motionListFileNames, float scale,
                                    Names partsName);

    void SetAnimation(std::string_view animationName, int trackNumber = 0, bool isLoop = true);
    void AddAnimation(std::string_view animationName, int trackNumber = 0, bool isLoop = true, float delay = 0);
    // Waits for the next end of a motion on any track. A looping motion ends once in each round.
    Task<> WaitUntilPlayAnimationAsync();
    // Changes the skin at once, so that the new one is already visible in the current frame.
    void SetSkin(std::string_view skinName);

    virtual Ref<SkeletonGraphic> GetGraphic() const = 0;

private:
    Setting<std::string> _defaultSkinName{this, "_defaultSkinName"};
    Setting<float> _defaultScale{this, "_defaultScale", 1};
};

// For a figure in the world rather than in a canvas. Its _defaultScale converts pixels to world units.
class SpineController : public SpineControllerBase {
public:
    Ref<SkeletonGraphic> GetGraphic() const override { return _skeletonAnimation; }

private:
    Wired<SkeletonGraphic> _skeletonAnimation{this, "_skeletonAnimation"};
};

// For a figure in a canvas.
class UISpineController : public SpineControllerBase {
public:
    Ref<SkeletonGraphic> GetGraphic() const override { return _skeletonGraphic; }

private:
    Wired<SkeletonGraphic> _skeletonGraphic{this, "_skeletonGraphic"};
};

} // namespace Orvel::Spine
