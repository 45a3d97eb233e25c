#pragma once

#include "live/sound/DJTransition.h"

// Chooses the transition between two songs. The better their tempos and keys fit together, the longer the songs
// overlap. When they must not overlap, the transition is a cut.
class DJTransitionBuilder {
public:
    static std::shared_ptr<DJTransitionBase> Create(const MusicMixMaster& prevSong, const MusicMixMaster& nextSong);
    // The earliest time in the song at which a transition can begin, whatever song comes next.
    static float GetFastestMixBeginTime(const MusicMixMaster& song);
};
