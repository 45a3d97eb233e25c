#pragma once

#include "engine/audio/sheet/Recording.h"

#include <string>

namespace Engine {

struct CueDescription {
    static constexpr int Endless = -1;

    int Id = 0;
    std::string Name;
    int LengthMs = 0; // `Endless` for a cue that loops by itself
    int Category = SoundCategory::Music;
    // The loop, in samples. Playing returns from `LoopEnd` to `LoopStart` when the cue is endless or its player loops.
    std::int64_t LoopStart = 0;
    std::int64_t LoopEnd = 0;

    bool IsEndless() const { return LengthMs < 0; }
};

// One sound that an AudioPlayer can play.
struct Cue : CueDescription {
    std::shared_ptr<const Recording> Sound;
};

} // namespace Engine
