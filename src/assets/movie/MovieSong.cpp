#include "assets/movie/MovieSong.h"

#include "assets/sound/players/RodArudizu.h"
#include "engine/audio/CueSheets.h"
#include "engine/movie/Movie.h"

MovieSong::MovieSong(std::string sheetName, std::uint64_t key, std::optional<int> previewMs)
    : _sheetName(std::move(sheetName)), _previewMs(previewMs)
{
    const auto sheet = Orvel::Sound::RodArudizu::UseAcb(_sheetName, key);
    _usesSheet = sheet != nullptr;
    _player.SetCue(sheet, 0);
}

MovieSong::~MovieSong()
{
    if (_usesSheet)
        CueSheets::Release(_sheetName);
}

bool MovieSong::Lead(Movie& movie)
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
