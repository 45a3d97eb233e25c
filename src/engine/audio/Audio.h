#pragma once

#include "engine/audio/VoiceParameters.h"
#include "engine/audio/mixer/BusEffect.h"
#include "engine/audio/mixer/Spectrum.h"
#include "engine/base/Subscription.h"

#include <functional>
#include <vector>

namespace Engine {

class Mixer;

// The game's only mixer, and its output. Both start at the first use. The sound is played by the machine's audio
// device. Without a device, and under the stepped clock of tests, the mixer is rendered frame by frame instead, so that
// songs still advance.
class Audio {
public:
    static constexpr int CaptureBlockSamples = 512;
    using CaptureBlock = std::span<const StereoSample>;

    // Starts the mixer and its output. Does nothing if they have already been started.
    static void Start() { GetMixer(); }
    static bool IsStarted();
    static Mixer& GetMixer();

    // The volume of one SoundCategory, as a linear factor. A new volume takes effect at once. If there is no such
    // category, CategoryVolume() returns 0, and SetCategoryVolume() does nothing.
    static float CategoryVolume(int category);
    static void SetCategoryVolume(int category, float volume);

    // Adds a bus to the final mix, besides those of `BusName`. Does nothing if there is already a bus of that name.
    static void AddBus(std::string_view name, const std::vector<BusEffectKind>& effects);
    // Logs an error if there is no such bus, or no such effect on it.
    static void SetEffectParameter(std::string_view bus, BusEffectKind effect, int index, float value);
    // Switches the effect off or on. Either way the effect forgets the sound that it has stored. So
    // BusEffectKind::Roll, which records a piece of sound and repeats it, records a new piece.
    static void SetEffectBypass(std::string_view bus, BusEffectKind effect, bool isBypassed);

    // How many samples have been heard up to this frame. The number also rises while the game's time is slowed down or
    // stopped by Clock::SetScale().
    static std::int64_t HeardSamples();
    // The spectrum of the part of the final mix that is heard in this frame.
    static Spectrum MasterSpectrum();
    // From now on, calls `receiver` at the start of each frame with the new samples of the final mix, in blocks of
    // CaptureBlockSamples.
    static Subscription Capture(Owner* owner, std::function<void(CaptureBlock)> receiver);
};

} // namespace Engine
