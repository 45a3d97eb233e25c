#pragma once

#include "engine/audio/AudioPlayer.h"

namespace Engine {

class Recording;

// The sound track of a movie. It follows the time of the movie. Besides SetVolume(), the volume of SoundCategory::Music
// applies to it.
class MovieSound {
public:
    // Stops the present sound and sets the next one. Null for a movie without sound.
    void SetTrack(std::shared_ptr<const Recording> track);
    // Call this in every frame while the movie plays, and whenever its speed has changed. A speed of 0 pauses the
    // sound.
    void Follow(std::int64_t timeUs, float speed);

    float Volume() const { return _player.Volume(); }
    void SetVolume(float volume) { _player.SetVolume(volume); }

private:
    AudioPlayer _player;
    std::optional<Playback> _playback;
    int _lengthMs = 0;
};

} // namespace Engine
