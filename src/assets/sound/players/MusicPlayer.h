#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/tasks/Completion.h"

namespace Orvel::Sound {

// Plays a song. `Time` is the position in the song that is heard now.
class MusicPlayer : public Owner {
public:
    // The task ends when the song is over, or has been stopped or replaced by another one. Until then, `Time` advances
    // at the start of each frame.
    Task<> Play(std::string_view cueSheetName, int cueId, float startTime = 0, std::uint64_t encryptKey = 0);
    void Stop() { _playback.Stop(); }

    float NormalizedTime() const;

    // In seconds. `Time` is the position of the playback minus `Latency`. While a song plays, `Time` never goes back,
    // even when `Latency` grows.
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
