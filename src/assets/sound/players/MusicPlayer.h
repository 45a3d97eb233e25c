#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/tasks/Completion.h"

namespace Orvel::Sound {

// Plays a song and keeps a clock that follows what is heard of it.
class MusicPlayer : public Owner {
public:
    // Done when the song is over or has been stopped. The clock moves at the start of each frame until then.
    Task<> Play(std::string_view cueSheetName, int cueId, float startTime = 0, std::uint64_t encryptKey = 0);
    void Stop() { _playback.Stop(); }

    float NormalizedTime() const;

    // Both in seconds. The clock stays `Latency` behind the song, and never goes back by itself.
    float Time = 0;
    float Latency = 0;

protected:
    virtual void OnUpdate();

private:
    AudioPlayer _player;
    Playback _playback;
    float _length = 0;
    Subscription _updates;
    Completion<> _finished{this};
};

} // namespace Orvel::Sound
