#pragma once

#include "live/sound/SoundManagerBase.h"

// Lets the player hear how one song of a medley passes into the next.
class MixTestSoundManager : public SoundManagerBase {
public:
    // From a few seconds before the seam to a few after it; the menu's music rests meanwhile, and comes back however
    // this ends.
    Task<> PlayAsync(MusicMixMaster prev, MusicMixMaster next);

private:
    Task<> FadeAsync(float from, float to);
};
