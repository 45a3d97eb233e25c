#pragma once

#include "engine/audio/AudioPlayer.h"

namespace Orvel::Sound {

// A player that is bound to one cue sheet. While that sheet is missing it is silent.
class SingleAcbPlayerBase {
public:
    explicit SingleAcbPlayerBase(std::string cueSheetName, std::uint64_t encryptKey = 0);
    virtual ~SingleAcbPlayerBase() = default;

    // Reads the sheet's file anew, for a download may have replaced it.
    void ReloadAcb(std::uint64_t encryptKey = 0);

    void Stop() { _player.Stop(); }
    void TogglePause(bool isPause) { _player.Pause(isPause); }
    void SetVolume(float volume) { _player.SetVolume(volume); }

    // Falls silent for good and lets go of the sheet, as its end does too.
    virtual void Dispose();

protected:
    Playback PlayCue(std::string_view cueName, bool loop);
    Playback PlayCue(int cueId, bool loop);

    AudioPlayer _player;

private:
    std::shared_ptr<const CueSheet> _acb;
    std::string _cueSheetName;
};

// Plays the cues of its sheet by name.
class SingleAcbPlayer : public SingleAcbPlayerBase {
public:
    using SingleAcbPlayerBase::SingleAcbPlayerBase;

    Playback Play(std::string_view cueName, bool loop = false) { return PlayCue(cueName, loop); }
};

// Plays the cues of its sheet by an enumeration whose values are their ids.
template <class T> class SingleAcbCuePlayer : public SingleAcbPlayerBase {
public:
    using SingleAcbPlayerBase::SingleAcbPlayerBase;

    Playback Play(T cueId, bool loop = false) { return PlayCue(static_cast<int>(cueId), loop); }
};

} // namespace Orvel::Sound
