#include "features/gacha/draw/stage/GachaAnimationPostEffect.h"

REGISTER_COMPONENT(GachaAnimationPostEffect);
REGISTER_COMPONENT(BlockDistortionPostEffect, GachaAnimationPostEffect);
REGISTER_COMPONENT(BlockDistortionEffect, BlockDistortionPostEffect);
