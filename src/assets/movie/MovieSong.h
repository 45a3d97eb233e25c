#pragma once

#include "engine/audio/AudioPlayer.h"

#include <optional>
#include <string>

namespace Engine {
class Movie;
}

// The song to a music video. The song leads and the movie follows: faster when it lags, slower when it is ahead.
class MovieSong {
public:
    MovieSong(std::string_view sheetName, std::uint64_t key, std::optional<int> previewMs);

    // For every frame; the first call starts the song. True when the song or the preview is over.
    bool Lead(Movie& movie);
    // The movie comes to a stand by itself.
    void Pause(bool isPaused) { _player.Pause(isPaused); }

    static float SpeedFor(int songMs, std::int64_t movieMs);

private:
    std::optional<int> _previewMs;
    AudioPlayer _player;
    std::optional<Playback> _playback;
};
