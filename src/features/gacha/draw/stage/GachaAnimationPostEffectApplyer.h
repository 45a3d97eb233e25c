#pragma once

#include "engine/base/OnExit.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffect.h"

// Draws what the camera of its node has drawn through the present effect, while it is enabled.
class GachaAnimationPostEffectApplyer : public Component {
public:
    Ref<GachaAnimationPostEffect> CurrentEffect;

    // Enabled for as long as the result is held.
    [[nodiscard]] auto Apply(Ref<GachaAnimationPostEffect> effect)
    {
        CurrentEffect = effect;
        SetEnabled(true);
        return OnExit([self = Ref(this)] { self->SetEnabled(false); });
    }

protected:
    void OnWake() override;
};
