#pragma once

#include "engine/audio/VoiceParameters.h"
#include "engine/audio/mixer/BusEffect.h"
#include "engine/audio/mixer/Spectrum.h"
#include "engine/base/Subscription.h"

#include <functional>
#include <vector>

namespace Engine {

class Mixer;

// The game's sound as a whole. Any use starts it. It plays through the machine's device; without one, and under the
// stepped clock, the same mixer is rendered by the frame.
class Audio {
public:
    static constexpr int CaptureBlockSamples = 512;
    using CaptureBlock = std::span<const StereoSample>;

    // Does nothing the second time.
    static void Start() { GetMixer(); }
    static bool IsStarted();
    static Mixer& GetMixer();

    // Linear, acting at once. Numbers outside 0..8 are ignored.
    static float CategoryVolume(int category);
    static void SetCategoryVolume(int category, float volume);

    // Adds to those of `BusName`; its output goes to the master. A bus that is there already stays as it is.
    static void AddBus(std::string_view name, const std::vector<BusEffectKind>& effects);
    // A bus or an effect that is not there is an error in the log.
    static void SetEffectParameter(std::string_view bus, BusEffectKind effect, int index, float value);
    // Either way the effect begins afresh: a roll takes a new piece.
    static void SetEffectBypass(std::string_view bus, BusEffectKind effect, bool isBypassed);

    // How many samples have been heard up to this frame. It runs whatever the time scale is.
    static std::int64_t HeardSamples();
    // Of the final mix, as it is heard in this frame.
    static Spectrum MasterSpectrum();
    // Hands over the final mix from now on, in whole blocks, at the start of each frame.
    static Subscription Capture(Owner* owner, std::function<void(CaptureBlock)> receiver);
};

} // namespace Engine
