#pragma once

#include "live/sound/SoundManagerBase.h"

// Lets the player hear the transition from one song of a medley to the next.
class MixTestSoundManager : public SoundManagerBase {
public:
    // Plays the end of one song, the transition, and the beginning of the next song. The music or preview that was
    // playing before is stopped meanwhile. It starts again afterwards, even if this task fails or is cancelled.
    Task<> PlayAsync(MusicMixMaster prev, MusicMixMaster next);

private:
    Task<> FadeAsync(float from, float to);
};
