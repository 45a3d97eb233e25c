#pragma once

#include "live/sound/DJTransition.h"

// Chooses the transition that two sections' tempos and keys allow: the closer they are, the longer they overlap.
class DJTransitionBuilder {
public:
    static std::shared_ptr<DJTransitionBase> Create(const MusicMixMaster& prevSong, const MusicMixMaster& nextSong);
    // The earliest time at which any transition out of the section begins.
    static float GetFastestMixBeginTime(const MusicMixMaster& song);
};
