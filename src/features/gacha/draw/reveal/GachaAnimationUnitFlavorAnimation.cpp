#include "features/gacha/draw/reveal/GachaAnimationUnitFlavorAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/reveal/GachaAnimationFlavorText.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(GachaAnimationUnitFlavorAnimation, GachaAnnouncementBase);

void GachaAnimationUnitFlavorAnimation::SetData(const GachaAnimationModel& model)
{
    SetSpeech(model);
    // The sounds for the bands' logos are in the same order as the bands' ImageIndex().
    _cue = OutgameSE(int(OutgameSE::GachaLogoCommon) + model.Card.Master()->Character()->Unit()->ImageIndex());
}

void GachaAnimationUnitFlavorAnimation::SetFlavorText(std::string text)
{
    _flavor->SetFlavorText(std::move(text));
}

Task<> GachaAnimationUnitFlavorAnimation::PlayAsync(CancelToken token)
{
    SoundPlayer::SE().Play(_cue);
    SetActive(true);
    co_await PlayUntilFadedAsync(std::move(token));
    SetActive(false);
}

Task<> GachaAnimationUnitFlavorAnimation::PlayTextAsync()
{
    return _flavor->PlayAsync({});
}
