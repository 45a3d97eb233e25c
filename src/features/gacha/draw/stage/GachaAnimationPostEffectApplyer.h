#pragma once

#include "engine/base/OnExit.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffect.h"

// While enabled, applies CurrentEffect to the picture that the camera on this node draws.
class GachaAnimationPostEffectApplyer : public Component {
public:
    Ref<GachaAnimationPostEffect> CurrentEffect;

    // Applies the effect until the returned object is destroyed.
    [[nodiscard]] auto Apply(Ref<GachaAnimationPostEffect> effect)
    {
        CurrentEffect = effect;
        SetEnabled(true);
        return OnExit([self = Ref(this)] { self->SetEnabled(false); });
    }

protected:
    void OnWake() override;
};
