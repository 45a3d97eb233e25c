#pragma once

#include "engine/audio/AudioPlayer.h"

#include <optional>
#include <string>

namespace Engine {
class Movie;
}

// The song to which a music video plays. The song runs at its normal speed, and the movie follows it: the movie plays
// faster when it is behind the song, and slower when it is ahead.
class MovieSong {
public:
    MovieSong(std::string_view sheetName, std::uint64_t key, std::optional<int> previewMs);

    // Adjusts the movie's speed to the song. Call it in every frame; the first call starts the song. Returns true when
    // the song or the preview is over.
    bool FollowSong(Movie& movie);
    // Pauses only the song. The movie then stops by itself, because FollowSong() does not let it run ahead.
    void Pause(bool isPaused) { _player.Pause(isPaused); }

    static float SpeedFor(int songMs, std::int64_t movieMs);

private:
    std::optional<int> _previewMs;
    AudioPlayer _player;
    std::optional<Playback> _playback;
};
