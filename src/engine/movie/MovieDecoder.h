#pragma once

#include "core/Bytes.h"
#include "engine/audio/sheet/Recording.h"
#include "engine/graphics/Bitmap.h"
#include "engine/movie/MediaStream.h"

struct SwsContext;

namespace Engine {

struct MoviePicture {
    std::int64_t TimeUs = 0;
    Bitmap Pixels;
};

// Reads a movie file from its start to its end. The constructor and Next() take long, so they are meant for a worker
// thread. Only one thread may use the decoder at a time.
class MovieDecoder {
public:
    // Throws when the file is missing, is no movie or has no pictures. The constructor also decodes the whole sound.
    explicit MovieDecoder(const std::filesystem::path& file);
    MovieDecoder(const MovieDecoder&) = delete;
    ~MovieDecoder();

    std::int64_t DurationUs() const { return _durationUs; }
    // Null for a silent movie.
    const std::shared_ptr<const Recording>& Sound() const { return _sound; }

    // Returns the next picture, or nothing at the end. Skips pictures whose time is before `timeUs`, but never the last
    // one of the movie.
    std::optional<MoviePicture> Next(std::int64_t timeUs);

private:
    MoviePicture Convert(const AVFrame& frame);

    std::unique_ptr<MediaStream> _pictures;
    std::shared_ptr<const Recording> _sound;
    std::int64_t _durationUs = 0;
    SwsContext* _converter = nullptr;
    Bytes _converted;
};

} // namespace Engine
