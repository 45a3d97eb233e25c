#pragma once

#include "tools/compose/dsp/Units.h"

namespace Compose {

// The loudness of a note over time, from 0 to 1. It rises during the attack, decays to the sustain level, and fades out
// after the end of the note. These curves are exponential. In its last quarter, the fade-out is also multiplied by a
// straight line, so that it ends at 0. Times are in seconds.
struct Envelope {
    float Attack;
    float DecayTime;
    float Sustain;
    float Release;

    float At(float time, float noteLength) const
    {
        if (time < noteLength)
            return WhileHeld(time);
        const float sinceRelease = time - noteLength;
        return WhileHeld(noteLength) * Decay(sinceRelease, Release / 4.5f) * FadeIn(Tail() - sinceRelease, Tail() / 4);
    }

    // How long the sound goes on after the end of the note.
    float Tail() const { return 1.6f * Release; }

    float WhileHeld(float time) const
    {
        if (time < Attack)
            return (1 - Decay(time, Attack / 2.2f)) / (1 - std::exp(-2.2f));
        return Sustain + (1 - Sustain) * Decay(time - Attack, DecayTime / 4);
    }
};

} // namespace Compose
