#pragma once

#include "engine/audio/mixer/BusEffect.h"

#include <array>
#include <string>
#include <vector>

namespace Engine {

// The greatest number of samples in one block of the mixer. A change of level is spread over one block.
inline constexpr int MixBlockSamples = 256;

// Adds up what voices send to it, and runs the sum through its effects. When the last echo has died away, the bus is
// skipped until a voice sends something again.
class MixerBus {
public:
    MixerBus(std::string name, std::span<const BusEffectKind> effects);

    const std::string& Name() const { return _name; }
    // False when the bus has no such effect.
    bool SetParameter(BusEffectKind kind, int index, float value);
    bool SetBypass(BusEffectKind kind, bool isBypassed);

    // Mixes samples into the current block. Their level moves evenly from `firstLevel` to `lastLevel`.
    void Add(std::span<const StereoSample> samples, float firstLevel, float lastLevel);
    // Runs the current block through the effects, mixes the result into `output`, and begins a new block.
    void Drain(std::span<StereoSample> output);

private:
    struct Slot {
        BusEffectKind Kind;
        std::unique_ptr<BusEffect> Effect;
        bool IsBypassed;
    };

    Slot* Find(BusEffectKind kind);

    std::string _name;
    std::vector<Slot> _slots;
    std::array<StereoSample, MixBlockSamples> _block{};
    std::int64_t _samplesUntilSleep = 0;
};

} // namespace Engine
