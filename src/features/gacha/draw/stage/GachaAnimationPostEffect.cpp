#include "features/gacha/draw/stage/GachaAnimationPostEffect.h"

#include "engine/graphics/Graphic.h"

REGISTER_COMPONENT(GachaAnimationPostEffect);
REGISTER_COMPONENT(BlockDistortionPostEffect, GachaAnimationPostEffect);
REGISTER_COMPONENT(BlockDistortionEffect, BlockDistortionPostEffect);

void BlockDistortionEffect::OnWake()
{
    GetNode()->Get<Graphic>()->SetMaterial(EffectMaterial());
}
