#pragma once

#include "core/Enum.h"
#include "engine/audio/AudioPlayer.h"
#include "engine/base/Subscription.h"

namespace Orvel::Sound {

// Plays one piece of background music at a time and cross-fades from one to the next. A piece that would end is
// faded over into its own beginning.
class BGMPlayer : public Owner {
public:
    struct CueInfo {
        std::string SheetName;
        int Id = 0;
        std::uint64_t EncryptKey = 0;
    };

    BGMPlayer();

    // False, with nothing changed, when the cue does not exist or is the one that plays already.
    bool Play(std::string cueSheetName, int cueId, std::uint64_t encryptKey = 0);
    bool Play(CueInfo cueInfo);
    // Starts the current cue again if the player was stopped.
    void Replay() { Play(_currentCue); }
    void Stop();
    void TogglePause(bool isPause) { _player.Pause(isPause); }

    void SetFadeTime(int milliseconds);
    float FadeTime() const { return static_cast<float>(_fadeTime); }
    void SetVolume(float volume) { _player.SetVolume(volume); }

    const CueInfo& CurrentCue() const { return _currentCue; }
    AudioPlayerStatus GetStatus() const { return _player.Status(); }

    // Silences the player at once. The sheets stay open.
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

// A music player whose sheets are named after the members of an enumeration.
template <DescribedEnum T> class BGMPlayerOf : public BGMPlayer {
public:
    using BGMPlayer::Play;
    bool Play(T cueSheetName, int cueId) { return Play(EnumName(cueSheetName), cueId); }
};

} // namespace Orvel::Sound
