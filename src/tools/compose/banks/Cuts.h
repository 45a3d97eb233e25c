#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// The finished sound of a cue.
struct Cut {
    Stereo Sound;
    // Only for an endless cue: the position from which the sound continues after its end.
    std::optional<Frame> LoopStart;
};

Cut RenderCue(const Score& score, const ScoreCue& cue);

} // namespace Compose
