#pragma once

#include "engine/audio/AudioPlayer.h"

namespace Orvel::Sound {

// The base of players that play the cues of a single cue sheet. When the sheet's file is missing, they play nothing.
class SingleAcbPlayerBase {
public:
    explicit SingleAcbPlayerBase(std::string cueSheetName, std::uint64_t encryptKey = 0);
    virtual ~SingleAcbPlayerBase() = default;

    // Reads the sheet's file again, because a download may have replaced it.
    void ReloadAcb(std::uint64_t encryptKey = 0);

    void Stop() { _player.Stop(); }
    void TogglePause(bool isPause) { _player.Pause(isPause); }
    void SetVolume(float volume) { _player.SetVolume(volume); }

    // Stops all sounds at once and releases the cue sheet, so that the player can play nothing more. The destructor
    // does the same.
    virtual void Dispose();

protected:
    Playback PlayCue(std::string_view cueName, bool loop);
    Playback PlayCue(int cueId, bool loop);

    AudioPlayer _player;

private:
    std::shared_ptr<const CueSheet> _acb;
    std::string _cueSheetName;
};

// Plays the cues of its sheet by their names.
class SingleAcbPlayer : public SingleAcbPlayerBase {
public:
    using SingleAcbPlayerBase::SingleAcbPlayerBase;

    Playback Play(std::string_view cueName, bool loop = false) { return PlayCue(cueName, loop); }
};

// Plays the cues of its sheet by their ids, which are the values of the enumeration T.
template <class T> class SingleAcbCuePlayer : public SingleAcbPlayerBase {
public:
    using SingleAcbPlayerBase::SingleAcbPlayerBase;

    Playback Play(T cueId, bool loop = false) { return PlayCue(static_cast<int>(cueId), loop); }
};

} // namespace Orvel::Sound
