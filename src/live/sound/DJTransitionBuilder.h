#pragma once

#include "live/sound/DJTransition.h"

// Chooses the transition between two songs by their tempos and keys. The closer these are, the longer the songs
// overlap.
class DJTransitionBuilder {
public:
    static std::shared_ptr<DJTransitionBase> Create(const MusicMixMaster& prevSong, const MusicMixMaster& nextSong);
    // The earliest time of the song at which a transition to any other song can begin.
    static float GetFastestMixBeginTime(const MusicMixMaster& song);
};
