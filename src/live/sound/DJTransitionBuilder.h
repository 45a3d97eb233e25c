#pragma once

#include "live/sound/DJTransition.h"

// Chooses the transition between two songs by their tempos and keys. The closer these are, the longer the songs
// overlap.
class DJTransitionBuilder {
public:
    static std::shared_ptr<DJTransitionBase> Create(const MusicMixMaster& prevSong, const MusicMixMaster& nextSong);
    // The earliest time in the song at which a transition can begin, whatever song comes next.
    static float GetFastestMixBeginTime(const MusicMixMaster& song);
};
