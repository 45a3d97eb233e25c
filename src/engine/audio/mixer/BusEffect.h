#pragma once

#include "engine/audio/AudioFormat.h"

#include <memory>
#include <span>

namespace Engine {

// What can stand on a bus, with its numbered parameters and their first values.
enum class BusEffectKind {
    Echo,     // 0 delay in ms (250), 1 feedback (0.4), 2 level of the undelayed sound (1)
    Reverb,   // 0 time to die away in ms (1200); gives the room's answer alone
    Roll,     // 0 length in ms (250) of the piece that it takes and repeats; begins bypassed
    LowPass,  // 0 cutoff in Hz (24000, open), 1 quality (1.4); the cutoff glides to each new value
    HighPass, // 0 cutoff in Hz (24, open), 1 quality (1.4); likewise
};

class BusEffect {
public:
    static constexpr int LongestDelayMs = 2000;

    static std::unique_ptr<BusEffect> Create(BusEffectKind kind);
    virtual ~BusEffect() = default;

    // Unknown numbers are ignored, values are held to what the effect can do.
    virtual void SetParameter(int index, float value) = 0;
    // Forgets all that it has heard.
    virtual void Restart() = 0;
    virtual void Process(std::span<StereoSample> samples) = 0;
};

} // namespace Engine
