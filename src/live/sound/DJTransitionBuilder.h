#pragma once

#include "live/sound/DJTransition.h"

// Chooses the transition between two songs. The better their tempos and keys fit together, the longer the songs
// overlap. When they must not overlap, the transition is a cut.
class DJTransitionBuilder {
public:
    static std::shared_ptr<DJTransitionBase> Create(const MusicMixMaster& prevSong, const MusicMixMaster& nextSong);
    // Returns the earliest time in `song` at which a transition to another song can begin. The actual transition may
    // begin later, depending on the other song.
    static float GetFastestMixBeginTime(const MusicMixMaster& song);
};
