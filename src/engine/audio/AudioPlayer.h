#pragma once

#include "engine/audio/Playback.h"
#include "engine/audio/VoiceParameters.h"

namespace Engine {

class CueSheet;
struct Cue;
struct MixerChannel;

enum class AudioPlayerStatus { Stop = 0, Prep = 1, Playing = 2, PlayEnd = 3, Error = 4 };

// Starts cues with the settings it holds. Each start adds a voice; all of them end with the player.
class AudioPlayer {
public:
    // On the game's mixer.
    AudioPlayer();
    explicit AudioPlayer(Mixer& mixer);
    AudioPlayer(const AudioPlayer&) = delete;
    AudioPlayer& operator=(const AudioPlayer&) = delete;
    ~AudioPlayer();

    // What the next start plays, and how. Without a sheet, or with a cue that it lacks, the player is silent.
    void SetCue(std::shared_ptr<const CueSheet> sheet, int id);
    void SetCue(std::shared_ptr<const CueSheet> sheet, std::string_view name);
    void SetCue(std::shared_ptr<const Cue> cue);
    void SetStartPositionMs(int milliseconds);
    void SetLoop(bool loops) { _loops = loops; }
    // The pool has three voices, of which the oldest gives way; see also `Playback::StretchPoolLeadMs`.
    void UseStretchPool(bool uses = true) { _usesStretchPool = uses; }

    // These act on the next start, and through `Apply` on a sound that is running.
    void SetPan(float degrees) { _parameters.PanDegrees = degrees; } // -45 is left, 45 is right
    void SetSend(std::string_view bus, float level);                 // at first 1 to the master, 0 to the others
    void SetHighPass(float frequency, float quality = 1);            // 0..1 spans the octaves from 24 Hz to 24 kHz
    void SetStretchRatio(float ratio) { _parameters.StretchRatio = ratio; } // factor on the length; same pitch
    // Takes back the four above.
    void ResetParameters() { _parameters = {}; }
    void Apply(const Playback& playback);

    // These act at once on all of the player's sounds. While it is paused, new ones wait too.
    float Volume() const;
    void SetVolume(float volume);
    void Pause(bool isPaused = true);

    // With a fader each start fades in and fades the former sounds out, and `Stop` fades out.
    void SetFader(int fadeInMs, int fadeOutMs) { _fader = Fader{fadeInMs, fadeOutMs}; }

    Playback Start();
    // Starts at the place that lies so many seconds from the other sound's own, to the sample. That one must be heard.
    Playback StartInStepWith(const Playback& other, float offsetSeconds);
    void Stop();

    // `Stop` from the moment of the call, also while the sound still fades; `Error` after a start without a cue.
    AudioPlayerStatus Status() const;
    // The root mean square of what it plays just now, whatever the category's volume. Channel 0 is left, 1 right.
    float Loudness(int channel = 0) const;

private:
    struct Fader {
        int FadeInMs;
        int FadeOutMs;
    };

    // Null when there is nothing to play.
    std::shared_ptr<MixerVoice> MakeVoice(std::int64_t startSample);
    // Under the mixer's lock.
    Playback AddVoice(std::shared_ptr<MixerVoice> voice);
    void StopVoices(int fadeOutMs);

    Mixer& _mixer;
    std::shared_ptr<MixerChannel> _channel;
    std::shared_ptr<const CueSheet> _sheet;
    std::shared_ptr<const Cue> _cue;
    std::int64_t _startSample = 0;
    bool _loops = false;
    bool _usesStretchPool = false;
    VoiceParameters _parameters;
    std::optional<Fader> _fader;
    std::shared_ptr<MixerVoice> _lastVoice; // none once stopped
    bool _hasStartFailed = false;
};

} // namespace Engine
