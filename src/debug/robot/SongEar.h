#pragma once

#include "engine/audio/sheet/Recording.h"

struct LiveSection;

// Finds by ear which moment of a song is playing: it compares what the speakers give with the recording.
class SongEar {
public:
    // Remembers what is heard now, and the song's time that is claimed for it.
    void Listen(const LiveSection& section, double songTime);

    // How far the claims were off, in milliseconds. Moments that silence, effects or other sounds hide are left out.
    std::vector<double> ErrorsMs() const;

private:
    struct Moment {
        std::shared_ptr<const Recording> Song;
        std::int64_t Start;
        std::vector<float> Heard;
    };

    static std::optional<int> FindShift(const Moment& moment);

    std::vector<Moment> _moments;
};
