#include "engine/audio/Playback.h"

#include "engine/audio/mixer/Mixer.h"

#include <cmath>

namespace Engine {

PlaybackStatus Playback::Status() const
{
    if (!_voice)
        return PlaybackStatus::Removed;
    const auto lock = _mixer->Lock();
    if (_voice->IsOver())
        return PlaybackStatus::Removed;
    return _voice->GetState() == MixerVoice::State::Waiting ? PlaybackStatus::Prep : PlaybackStatus::Playing;
}

std::int64_t Playback::PlayedSamples() const
{
    if (!_voice)
        return 0;
    const auto lock = _mixer->Lock();
    const std::optional<double> position = _voice->PositionAt(_mixer->HeardTime(), _mixer->HeardLead());
    if (!position)
        return 0;
    return std::llround(*position) + (_voice->UsesStretchPool() ? StretchPoolLeadMs * SamplesPerMs : 0);
}

bool Playback::IsPaused() const
{
    if (!_voice)
        return false;
    const auto lock = _mixer->Lock();
    return !_voice->IsOver() && _voice->IsPaused();
}

void Playback::Pause(bool isPaused) const
{
    if (!_voice)
        return;
    const auto lock = _mixer->Lock();
    _voice->Pause(isPaused);
}

void Playback::Stop() const
{
    if (!_voice)
        return;
    const auto lock = _mixer->Lock();
    _voice->Stop();
}

} // namespace Engine
