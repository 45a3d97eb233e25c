#include "engine/movie/MovieSound.h"

#include "engine/audio/mixer/TimeStretcher.h"

namespace Engine {
namespace {

constexpr float SlowestAudibleSpeed = 1 / TimeStretcher::LargestRatio;

bool HasDrifted(const Playback& playback, int timeMs, float speed)
{
    constexpr float LargestDriftMs = 80;
    const int heardMs = playback.PositionMs();
    return heardMs > 0 && static_cast<float>(std::abs(heardMs - timeMs)) > LargestDriftMs * std::max(speed, 1.0f);
}

} // namespace

void MovieSound::SetTrack(std::shared_ptr<const Recording> track)
{
    _player.Stop();
    _playback.reset();
    _lengthMs = track ? static_cast<int>(track->Length() / SamplesPerMs) : 0;
    _player.SetCue(track ? std::make_shared<Cue>(Cue{{.LengthMs = _lengthMs}, track}) : nullptr);
}

void MovieSound::Follow(std::int64_t timeUs, float speed)
{
    _player.Pause(speed < SlowestAudibleSpeed);
    const auto timeMs = static_cast<int>(timeUs / 1000);
    if (speed < SlowestAudibleSpeed || timeMs >= _lengthMs)
        return;

    _player.SetStretchRatio(1 / speed);
    if (!_playback || HasDrifted(*_playback, timeMs, speed)) {
        _player.Stop();
        _player.SetStartPositionMs(timeMs);
        _playback = _player.Start();
    }
    _player.Apply(*_playback);
}

} // namespace Engine
