#pragma once

#include "tools/compose/dsp/Units.h"

namespace Compose {

// How a note swells and fades, curved like the charge of a capacitor. Times are seconds.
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

    // How long it sounds on after the note.
    float Tail() const { return 1.6f * Release; }

    float WhileHeld(float time) const
    {
        if (time < Attack)
            return (1 - Decay(time, Attack / 2.2f)) / (1 - std::exp(-2.2f));
        return Sustain + (1 - Sustain) * Decay(time - Attack, DecayTime / 4);
    }
};

} // namespace Compose
