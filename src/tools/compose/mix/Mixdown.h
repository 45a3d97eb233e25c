#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// Renders all voices of a song with their effects and the shared rooms, and mixes them. The same song always gives the
// same samples.
Stereo MixDown(const Song& song);

} // namespace Compose
