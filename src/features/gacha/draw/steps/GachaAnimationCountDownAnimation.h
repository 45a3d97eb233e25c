#pragma once

#include "engine/graphics/LensFlare.h"
#include "engine/scene/Operation.h"
#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"

class GachaCircularFlare;

// The count-down to the pressing, with a light for each card that is about to come.
class GachaAnimationCountDownAnimation : public GachaAnimationCommonPlayable, public IHasPostEffect {
public:
    static constexpr std::string_view ToRainbowTrackName = "ToRainbow";

    // In the order of the draw. The ring stays dark for one or two cards.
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
