#include "assets/movie/MovieSong.h"

#include "assets/sound/players/RodArudizu.h"
#include "engine/movie/Movie.h"

MovieSong::MovieSong(std::string_view sheetName, std::uint64_t key, std::optional<int> previewMs)
    : _previewMs(previewMs)
{
    _player.SetCue(Orvel::Sound::RodArudizu::GetOrAddAcb(sheetName, key), 0);
}

bool MovieSong::FollowSong(Movie& movie)
{
    if (!_playback)
        _playback = _player.Start();
    const int songMs = _playback->PositionMs();
    movie.SetSpeed(SpeedFor(songMs, movie.TimeUs() / 1000));
    return (_previewMs && songMs > *_previewMs) || _playback->IsFinished();
}

float MovieSong::SpeedFor(int songMs, std::int64_t movieMs)
{
    return std::clamp(1 + 0.1f * (songMs - movieMs), 0.0f, Movie::TopSpeed);
}
