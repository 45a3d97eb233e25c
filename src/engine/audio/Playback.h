#pragma once

#include "engine/audio/AudioFormat.h"

#include <memory>

namespace Engine {

class Mixer;
class MixerVoice;

enum class PlaybackStatus { Prep = 1, Playing = 2, Removed = 3 };

// A handle on one started sound. Copies mean the same sound, and letting go of it does not stop it.
class Playback {
public:
    // Playbacks of the stretch pool tell a position that is this much ahead of what is heard, on every device.
    static constexpr int StretchPoolLeadMs = 66;

    Playback() = default;

    PlaybackStatus Status() const;
    bool IsFinished() const { return Status() == PlaybackStatus::Removed; }

    // The place in the cue that is heard in this frame, start position included. It is 0 until the first sound
    // is heard and never goes back: it counts on through loops, and stays when the sound is paused or over.
    int PositionMs() const { return static_cast<int>(PlayedSamples() / SamplesPerMs); }
    std::int64_t PlayedSamples() const;
    int SamplingRate() const { return SampleRate; }

    bool IsPaused() const;
    void Pause(bool isPaused = true) const;
    // At once, whatever fader its player has.
    void Stop() const;

private:
    friend class AudioPlayer;

    Playback(Mixer& mixer, std::shared_ptr<MixerVoice> voice) : _mixer(&mixer), _voice(std::move(voice)) {}

    Mixer* _mixer = nullptr;
    std::shared_ptr<MixerVoice> _voice;
};

} // namespace Engine
