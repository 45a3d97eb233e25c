#pragma once

#include "engine/audio/mixer/BusEffect.h"

#include <array>
#include <string>
#include <vector>

namespace Engine {

// The mixer works in pieces of at most this many samples; changes of level are spread over one piece.
inline constexpr int MixBlockSamples = 256;

// Sums what voices send to it and runs that through its effects. It sleeps once its last echo has died away.
class MixerBus {
public:
    MixerBus(std::string name, std::span<const BusEffectKind> effects);

    const std::string& Name() const { return _name; }
    // False when the bus has no such effect.
    bool SetParameter(BusEffectKind kind, int index, float value);
    bool SetBypass(BusEffectKind kind, bool isBypassed);

    // Adds to the present block, with a level that moves from one value to the other.
    void Add(std::span<const StereoSample> samples, float firstLevel, float lastLevel);
    // Ends the present block, and adds what has become of it to `output`.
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
