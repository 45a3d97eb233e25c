#pragma once

#include "engine/audio/Playback.h"
#include "engine/base/Owner.h"

// Ticks while it lives, for numbers that count up. Those stand still when the player looks away, and so it is silent
// until they go on.
class CountingSound : public Owner {
public:
    CountingSound();
    ~CountingSound() override { _ticking.Stop(); }

private:
    Playback _ticking;
};
