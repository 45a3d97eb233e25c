#pragma once

#include "engine/graphics/LensFlare.h"
#include "engine/motion/Curve.h"

#include <vector>

// A ring of lens flares, one for each drawn card. The colour of a flare shows the rarity with which its card first
// appears.
class GachaCircularFlare : public Component {
public:
    // The names of two nodes in the template of a flare: where its light is, and where the centre of the lens is.
    static constexpr std::string_view PositionObjectName = "Position";
    static constexpr std::string_view CenterObjectName = "Center";

    void Initialize(std::vector<int> rarityIds);
    // Lights up the flares one after the other. When the token is cancelled, the remaining ones light up at once.
    Task<> PlayAsync(CancelToken token);

    const std::vector<Ref<LensFlare>>& Flares() const { return _flares; }

private:
    Setting<float> _radius{this, "_radius"};
    Setting<float> _interval{this, "_interval"};
    Setting<float> _duration{this, "_duration"};
    Setting<Curve> _scaleAnimationCurve{this, "_scaleAnimationCurve"};
    Wired<LensFlare> _controllerBase{this, "_controllerBase"};
    Wired<FlareImage> _flareGlow{this, "_flareGlow"};
    Wired<FlareImage> _flareStreak{this, "_flareStreak"};
    Wired<FlareImage> _flareShimmer{this, "_flareShimmer"};
    Wired<Node> _flareAnimationDirector{this, "_flareAnimationDirector"}; // active only for high rarities
    // The next three are indexed by rarity.
    Setting<std::vector<Color>> _colors{this, "_colors"};
    Setting<std::vector<float>> _intensities{this, "_intensities"};
    Setting<std::vector<float>> _scales{this, "_scales"};
    std::vector<Ref<LensFlare>> _flares;
    std::vector<int> _rarities;
};
