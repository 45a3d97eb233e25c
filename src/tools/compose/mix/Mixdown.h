#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// All voices through their strips and the shared rooms. The same song always gives the same samples.
Stereo MixDown(const Song& song);

} // namespace Compose
