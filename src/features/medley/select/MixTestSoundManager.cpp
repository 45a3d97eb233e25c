#include "features/medley/select/MixTestSoundManager.h"

#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/RodArudizu.h"
#include "core/Numbers.h"
#include "live/sound/DJTransitionBuilder.h"
#include "shared/helpers/AsyncTaskHelper.h"

REGISTER_COMPONENT(MixTestSoundManager, SoundManagerBase);

namespace {

constexpr float SecondsOfSilence = 0.5f;
constexpr float SecondsBeforeSeam = 3;
constexpr float SecondsAfterSeam = 2.5f;
constexpr float FadeSeconds = 0.5f;

Task<std::shared_ptr<const CueSheet>> OpenSongAsync(const MusicMaster* music)
{
    const std::uint64_t key = co_await music->GetEncryptKeyAsync();
    const auto sheet = Orvel::Sound::RodArudizu::GetOrAddAcb(music->MusicFileName(), key);
    if (!sheet)
        throw std::runtime_error(fmt::format("The song {} is missing", music->MusicFileName()));
    co_return sheet;
}

} // namespace

Task<> MixTestSoundManager::PlayAsync(MusicMixMaster prev, MusicMixMaster next)
{
    if (!_bgmPlayer)
        Initialize();
    SoundPlayer::BGM().Stop();
    const OnExit finish([this] {
        _playback.Stop();
        _mixPlayback.Stop();
        _isMixing = false;
        SoundPlayer::BGM().Replay();
    });
    co_await Delay(SecondsOfSilence);
    // Stops the music once more: if the player had selected a song just before the test, its preview may have begun
    // during the pause.
    SoundPlayer::BGM().Stop();

    const auto transition = DJTransitionBuilder::Create(prev, next);
    _bgmPlayer->SetCue(co_await OpenSongAsync(prev.Music()), 0);
    const auto nextSong = co_await OpenSongAsync(next.Music());
    StartAt(std::max(0.f, transition->TransitionStartTime() - SecondsBeforeSeam));
    co_await FadeAsync(0, 1);
    co_await MixAsync(nextSong, transition);
    co_await Delay(SecondsAfterSeam);
    co_await FadeAsync(1, 0);
}

Task<> MixTestSoundManager::FadeAsync(float from, float to)
{
    return AsyncTaskHelper::SetIntervalAsync(
        *this, FadeSeconds, [=, this](float progress) { _bgmPlayer->SetVolume(Lerp(from, to, progress)); });
}
