#pragma once

#include "engine/audio/AudioPlayer.h"

namespace Engine {

class Recording;

// The sound track of a movie, which goes where the movie's time goes. It belongs to the category of music.
class MovieSound {
public:
    // Stops the former one. Null is silence.
    void SetTrack(std::shared_ptr<const Recording> track);
    // Called whenever time or speed have changed; a speed of 0 pauses.
    void Follow(std::int64_t timeUs, float speed);

    float Volume() const { return _player.Volume(); }
    void SetVolume(float volume) { _player.SetVolume(volume); }

private:
    AudioPlayer _player;
    std::optional<Playback> _playback;
    int _lengthMs = 0;
};

} // namespace Engine
