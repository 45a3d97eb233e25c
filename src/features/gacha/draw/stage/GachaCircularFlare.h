#pragma once

#include "engine/graphics/LensFlare.h"
#include "engine/motion/Curve.h"

#include <vector>

// A ring with one flare for each drawn card, in the colour of the rarity at which it will first show.
class GachaCircularFlare : public Component {
public:
    // Nodes of the template: where its lamp is, and the middle of the lens.
    static constexpr std::string_view PositionObjectName = "Position";
    static constexpr std::string_view CenterObjectName = "Center";

    void Initialize(std::vector<int> rarityIds);
    // The flares light up one after the other. A cancelled token lights the remaining ones at once.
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
    Wired<Node> _flareAnimationDirector{this, "_flareAnimationDirector"}; // for the high rarities
    // These three by rarity.
    Setting<std::vector<Color>> _colors{this, "_colors"};
    Setting<std::vector<float>> _intensities{this, "_intensities"};
    Setting<std::vector<float>> _scales{this, "_scales"};
    std::vector<Ref<LensFlare>> _flares;
    std::vector<int> _rarities;
};
