#pragma once

#include "engine/audio/AudioFormat.h"

#include <memory>

namespace Engine {

class Mixer;
class MixerVoice;

enum class PlaybackStatus { Prep = 1, Playing = 2, Removed = 3 };

// A handle to one sound that has been started. Copies refer to the same sound. Destroying a handle does not stop the
// sound.
class Playback {
public:
    // For a sound in the stretch pool (see AudioPlayer::UseStretchPool), PositionMs() does not return the position that
    // is heard, but one that is this many milliseconds ahead. The difference is the same on every device.
    static constexpr int StretchPoolLeadMs = 66;

    Playback() = default;

    PlaybackStatus Status() const;
    bool IsFinished() const { return Status() == PlaybackStatus::Removed; }

    // The position in the cue that is heard in this frame, counted from the beginning of the cue. It is 0 until the
    // sound is first heard, counts on when the cue loops, and stands still during a pause and after the end. At the
    // moment when the sound is paused or slowed down, the position can jump back by up to Mixer::LongestLead. For a
    // sound in the stretch pool, the result is too high by `StretchPoolLeadMs`.
    int PositionMs() const { return static_cast<int>(PlayedSamples() / SamplesPerMs); }
    std::int64_t PlayedSamples() const;
    int SamplingRate() const { return SampleRate; }

    bool IsPaused() const;
    void Pause(bool isPaused = true) const;
    // Stops the sound at once, without the fade-out that AudioPlayer::SetFader() may have set.
    void Stop() const;

private:
    friend class AudioPlayer;

    Playback(Mixer& mixer, std::shared_ptr<MixerVoice> voice) : _mixer(&mixer), _voice(std::move(voice)) {}

    Mixer* _mixer = nullptr;
    std::shared_ptr<MixerVoice> _voice;
};

} // namespace Engine
