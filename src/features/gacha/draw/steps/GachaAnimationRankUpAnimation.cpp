#include "features/gacha/draw/steps/GachaAnimationRankUpAnimation.h"

#include "core/Numbers.h"
#include "engine/graphics/particles/Particles.h"
#include "ui/effects/ShiftHSBImage.h"

REGISTER_COMPONENT(GachaAnimationRankUpAnimation, GachaAnimationCommonPlayable);

void GachaAnimationRankUpAnimation::SetRarity(int rarityId)
{
    ShiftThunder(At(*_thunderHueShifts, rarityId));
    _particle->SetStartColor(At(*_particleColors, rarityId));
}

void GachaAnimationRankUpAnimation::SetColor(float hue, Color particleColor)
{
    constexpr float HueOfPicture = 240;
    ShiftThunder(360 * hue - HueOfPicture);
    _particle->SetStartColor(particleColor);
}

Task<> GachaAnimationRankUpAnimation::PlayAsync(CancelToken token)
{
    constexpr int Sparks = 300;
    Task<> play = GachaAnimationCommonPlayable::PlayAsync(std::move(token));
    _particle->Emit(Sparks);
    return play;
}

void GachaAnimationRankUpAnimation::ShiftThunder(float degrees)
{
    const Vector3 present = _rankUpThunder->Hsb();
    _rankUpThunder->SetHsb({degrees, present.y, present.z});
}
