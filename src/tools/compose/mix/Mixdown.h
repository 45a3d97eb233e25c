#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// Renders all voices of a song with their effects, adds the reverb and the echo that the voices share, and mixes
// everything. The same song always gives the same samples.
Stereo MixDown(const Song& song);

} // namespace Compose
