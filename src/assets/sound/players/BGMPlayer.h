#pragma once

#include "core/Enum.h"
#include "engine/audio/AudioPlayer.h"
#include "engine/base/Subscription.h"

namespace Orvel::Sound {

// Plays one piece of background music at a time, and cross-fades to the next one. A piece that does not loop by itself
// is started again shortly before its end, also with a cross-fade.
class BGMPlayer : public Owner {
public:
    struct CueInfo {
        std::string SheetName;
        int Id = 0;
        std::uint64_t EncryptKey = 0;
    };

    BGMPlayer();

    // Returns false and changes nothing when the cue does not exist, or when it is already playing.
    bool Play(std::string cueSheetName, int cueId, std::uint64_t encryptKey = 0);
    bool Play(CueInfo cueInfo);
    // Starts the current cue from its beginning, unless it is still playing.
    void Replay() { Play(_currentCue); }
    void Stop();
    void TogglePause(bool isPause) { _player.Pause(isPause); }

    void SetFadeTime(int milliseconds);
    float FadeTime() const { return static_cast<float>(_fadeTime); }
    void SetVolume(float volume) { _player.SetVolume(volume); }

    const CueInfo& CurrentCue() const { return _currentCue; }
    AudioPlayerStatus GetStatus() const { return _player.Status(); }

    // Stops the music at once, without fading out. The cue sheets stay open.
    void Dispose();

private:
    void LoopWhenDue(int periodMs);

    AudioPlayer _player;
    CueInfo _currentCue;
    std::shared_ptr<const CueSheet> _sheet;
    std::shared_ptr<const CueSheet> _previousSheet; // stays open, so that its music can fade out
    int _fadeTime = 0;
    Playback _playback;
    Subscription _loopDisposable;
};

// A BGMPlayer for cue sheets that are named after the members of an enumeration.
template <DescribedEnum T> class BGMPlayerOf : public BGMPlayer {
public:
    using BGMPlayer::Play;
    bool Play(T cueSheetName, int cueId) { return Play(EnumName(cueSheetName), cueId); }
};

} // namespace Orvel::Sound
