#pragma once

#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"

namespace Engine {
class Particles;
}
class ShiftHSBImage;

// The lightning and sparks that appear when a card rises to a higher rarity.
class GachaAnimationRankUpAnimation : public GachaAnimationCommonPlayable, public IGachaRaritySettable {
public:
    void SetRarity(int rarityId) override;
    // `hue` is from 0 to 1.
    void SetColor(float hue, Color particleColor);
    Task<> PlayAsync(CancelToken token) override;

private:
    void ShiftThunder(float degrees);

    Wired<ShiftHSBImage> _rankUpThunder{this, "_rankUpThunder"};
    Wired<Particles> _particle{this, "_particle"};
    // The next two settings are indexed by rarity.
    Setting<std::vector<float>> _thunderHueShifts{this, "_thunderHueShifts"};
    Setting<std::vector<Color>> _particleColors{this, "_particleColors"};
};
