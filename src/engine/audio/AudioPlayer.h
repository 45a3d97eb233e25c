#pragma once

#include "engine/audio/Playback.h"
#include "engine/audio/VoiceParameters.h"

namespace Engine {

class CueSheet;
struct Cue;
struct MixerChannel;

enum class AudioPlayerStatus { Stop = 0, Prep = 1, Playing = 2, PlayEnd = 3, Error = 4 };

// Plays cues with the settings that it holds. Each start adds another sound (a voice) to those that are already
// playing. All of them stop when the player is destroyed.
class AudioPlayer {
public:
    // Plays on the game's mixer, Audio::GetMixer().
    AudioPlayer();
    explicit AudioPlayer(Mixer& mixer);
    AudioPlayer(const AudioPlayer&) = delete;
    AudioPlayer& operator=(const AudioPlayer&) = delete;
    ~AudioPlayer();

    // SetCue(), SetStartPositionMs() and SetLoop() apply to the next start. Nothing is played if the sheet is null or
    // has no such cue.
    void SetCue(std::shared_ptr<const CueSheet> sheet, int id);
    void SetCue(std::shared_ptr<const CueSheet> sheet, std::string_view name);
    void SetCue(std::shared_ptr<const Cue> cue);
    void SetStartPositionMs(int milliseconds);
    void SetLoop(bool loops) { _loops = loops; }
    // Puts the sounds that this AudioPlayer starts from now on into the stretch pool, which all AudioPlayers share. At
    // most three sounds of the pool play at a time: a fourth one stops the oldest. Playback reports their positions too
    // far ahead, see `Playback::StretchPoolLeadMs`. The name of the pool misleads: SetStretchRatio() also works for
    // sounds outside the pool.
    void UseStretchPool(bool uses = true) { _usesStretchPool = uses; }

    // These settings apply to the next start. Apply() also passes them to a sound that is already playing.
    void SetPan(float degrees) { _parameters.PanDegrees = degrees; } // -45 is left, 45 is right
    void SetSend(std::string_view bus, float level);                 // default: 1 for the master bus, 0 for all others
    void SetHighPass(float frequency, float quality = 1);            // logarithmic: 0 is 24 Hz, 1 is 24 kHz
    void SetStretchRatio(float ratio) { _parameters.StretchRatio = ratio; } // 2 plays half as fast, at the same pitch
    // Resets the four settings above.
    void ResetParameters() { _parameters = {}; }
    void Apply(const Playback& playback);

    // Volume and pause also affect the sounds of this AudioPlayer that are already playing. A sound that is started
    // during a pause begins when the pause ends.
    float Volume() const;
    void SetVolume(float volume);
    void Pause(bool isPaused = true);

    // From now on, each start fades the new sound in and the earlier ones out, and Stop() fades out.
    void SetFader(int fadeInMs, int fadeOutMs) { _fader = Fader{fadeInMs, fadeOutMs}; }

    Playback Start();
    // Starts the cue at the other sound's present position plus `offsetSeconds`, exact to the sample. The other sound
    // must already be playing.
    Playback StartInStepWith(const Playback& other, float offsetSeconds);
    void Stop();

    // Returns `Stop` as soon as Stop() has been called, even while the sound still fades out, and `Error` after a start
    // without a cue.
    AudioPlayerStatus Status() const;
    // The root mean square of all sounds that this player is playing now, before the category's volume is applied.
    // Channel 0 is left, 1 is right.
    float Loudness(int channel = 0) const;

private:
    struct Fader {
        int FadeInMs;
        int FadeOutMs;
    };

    // Null when there is nothing to play.
    std::shared_ptr<MixerVoice> MakeVoice(std::int64_t startSample);
    // AddVoice() and StopVoices() must be called under the mixer's lock.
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
    std::shared_ptr<MixerVoice> _lastVoice; // null before the first start and after Stop()
    bool _hasStartFailed = false;
};

} // namespace Engine
