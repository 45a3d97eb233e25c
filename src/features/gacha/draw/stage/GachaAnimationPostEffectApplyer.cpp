#include "features/gacha/draw/stage/GachaAnimationPostEffectApplyer.h"

#include "engine/graphics/world/Camera.h"

REGISTER_COMPONENT(GachaAnimationPostEffectApplyer);

void GachaAnimationPostEffectApplyer::OnWake()
{
    GetNode()->Get<Camera>()->OnDrawn.Add(this, [this](const std::shared_ptr<RenderTexture>& picture) {
        if (!IsActiveAndEnabled() || !CurrentEffect || !CurrentEffect->EffectMaterial()
            || !CurrentEffect->ChangesPicture())
            return;
        CurrentEffect->UpdateMaterial();
        picture->Apply(CurrentEffect->EffectMaterial());
    });
}
