#pragma once

#include "engine/audio/sheet/Recording.h"

struct LiveSection;

// Finds out which moment of a song is being heard, by comparing the mixer's output with the song's recording.
class SongEar {
public:
    // Stores a piece of sound that has just been heard. `songTime` is the present position in the song according to the
    // live's clock.
    void Listen(const LiveSection& section, double songTime);

    // Returns by how many milliseconds the live's clock differed from the song that was heard, for each call of
    // Listen(). Calls at which silence, effects or other sounds hid the song are left out, and also differences of more
    // than 12 ms.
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
