#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// The finished sound of a cue.
struct Cut {
    Stereo Sound;
    // Of an endless one: from its end it goes on here.
    std::optional<Frame> LoopStart;
};

Cut RenderCue(const Score& score, const ScoreCue& cue);

} // namespace Compose
