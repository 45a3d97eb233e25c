#include "features/gacha/draw/reveal/GachaAnnouncementBase.h"

#include "assets/sound/SoundPlayer.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/reveal/GachaAnimationFadeOut.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(GachaAnnouncementBase);

void GachaAnnouncementBase::SetSpeech(const GachaAnimationModel& model)
{
    _voice.SetSheet(model.Acb);
    SetFlavorText(model.Card.Master()->GachaMessage);
}

Task<> GachaAnnouncementBase::PlayUntilFadedAsync(CancelToken token)
{
    _fadeOuted = false;
    _playableDirector->Play();
    co_await CatchCancel(Until(this, [this] { return _fadeOuted; }, std::move(token)));
    _playableDirector->Stop();
}

Task<> GachaAnnouncementBase::PlayVoiceAsync()
{
    // `_fadeOuted` must become true even if the voice or the text fails. Otherwise the animation would never go on.
    const OnExit end([this] { _fadeOuted = true; });
    SoundPlayer::SE().Play(OutgameSE::GachaMessageFadein);
    co_await WhenAll(PlayTextAsync(), _voice.SpeakAsync());
    co_await _fadeOut->PlayAsync({});
}
