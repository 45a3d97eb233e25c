#pragma once

#include "engine/graphics/LensFlare.h"
#include "engine/scene/Operation.h"
#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"

class GachaCircularFlare;

// The count-down before the first card, with a light for each drawn card.
class GachaAnimationCountDownAnimation : public GachaAnimationCommonPlayable, public IHasPostEffect {
public:
    static constexpr std::string_view ToRainbowTrackName = "ToRainbow";

    // Takes the rarities with which the drawn cards first appear, in the order of the draw. The ring of lights is shown
    // only for three cards or more.
    void SetRarityIds(std::vector<int> rarityIds);
    Task<> PlayAsync(CancelToken token) override;
    Ref<GachaAnimationPostEffect> PostEffect() const override { return _effect; }

private:
    static void StopBGM();
    static void PlaySEShutdown();
    void PlayCircularFlare();
    void ChangeFlareColor();

    Wired<GachaAnimationPostEffect> _effect{this, "_effect"};
    Wired<LensFlare> _flare{this, "_flare"};
    Wired<GachaCircularFlare> _circularFlare{this, "_circularFlare"};
    Setting<Color> _flareColorAfter{this, "_flareColorAfter"};
    Setting<bool> _isRainbow{this, "_isRainbow"};

    Operation _playCircularFlare{this, "PlayCircularFlare", [this] { PlayCircularFlare(); }};
    Operation _stopBGM{this, "StopBGM", StopBGM};
    Operation _changeFlareColor{this, "ChangeFlareColor", [this] { ChangeFlareColor(); }};
    Operation _playSEShutdown{this, "PlaySEShutdown", PlaySEShutdown};
};
