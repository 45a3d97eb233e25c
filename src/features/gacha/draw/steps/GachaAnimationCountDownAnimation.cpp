#include "features/gacha/draw/steps/GachaAnimationCountDownAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/math/Hue.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffect.h"
#include "features/gacha/draw/stage/GachaCircularFlare.h"

REGISTER_COMPONENT(GachaAnimationCountDownAnimation, GachaAnimationCommonPlayable);

void GachaAnimationCountDownAnimation::SetRarityIds(std::vector<int> rarityIds)
{
    constexpr std::size_t LeastForRing = 3;
    if (rarityIds.size() >= LeastForRing)
        _circularFlare->Initialize(std::move(rarityIds));
}

Task<> GachaAnimationCountDownAnimation::PlayAsync(CancelToken token)
{
    _director->Mute(ToRainbowTrackName, !_isRainbow);
    return GachaAnimationCommonPlayable::PlayAsync(std::move(token));
}

void GachaAnimationCountDownAnimation::PlayCircularFlare()
{
    _circularFlare->PlayAsync({}).Forget();
}

// Only mutes the music, which goes on playing.
void GachaAnimationCountDownAnimation::StopBGM()
{
    SoundPlayer::BGM().SetVolume(0);
}

void GachaAnimationCountDownAnimation::ChangeFlareColor()
{
    _flare->SetHue(HueOf(_flareColorAfter));
}

void GachaAnimationCountDownAnimation::PlaySEShutdown()
{
    SoundPlayer::SE().Play(OutgameSE::GachaShutdown);
}
