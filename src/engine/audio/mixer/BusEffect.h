#pragma once

#include "engine/audio/AudioFormat.h"

#include <memory>
#include <span>

namespace Engine {

// The effects that a bus can have. The comment behind each effect lists its parameters as "index: meaning (default
// value)".
enum class BusEffectKind {
    Echo,     // 0: delay in ms (250), 1: feedback (0.4), 2: level of the undelayed sound (1)
    Reverb,   // 0: time in ms until the sound has died away (1200); the output does not contain the original sound
    Roll,     // 0: length in ms (250) of the piece that it records and then repeats; bypassed by default
    LowPass,  // 0: cutoff in Hz (24000, lets everything pass), 1: quality (1.4); the cutoff glides to a new value
    HighPass, // 0: cutoff in Hz (24, lets everything pass), 1: quality (1.4); the cutoff glides to a new value
};

class BusEffect {
public:
    static constexpr int LongestDelayMs = 2000;

    static std::unique_ptr<BusEffect> Create(BusEffectKind kind);
    virtual ~BusEffect() = default;

    // Ignores an unknown index, and clamps the value to what the effect can do.
    virtual void SetParameter(int index, float value) = 0;
    // Forgets all sound that the effect has stored. The effect Roll does not fall silent at once: its last sample fades
    // to zero, because a sudden end would click.
    virtual void Restart() = 0;
    virtual void Process(std::span<StereoSample> samples) = 0;
};

} // namespace Engine
