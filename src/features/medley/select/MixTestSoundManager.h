#pragma once

#include "live/sound/SoundManagerBase.h"

// Lets the player hear the transition from one song of a medley to the next.
class MixTestSoundManager : public SoundManagerBase {
public:
    // Plays from a few seconds before the transition to a few seconds after it. The menu's music stops meanwhile. It
    // starts again afterwards, even if the test fails or is cancelled.
    Task<> PlayAsync(MusicMixMaster prev, MusicMixMaster next);

private:
    Task<> FadeAsync(float from, float to);
};
