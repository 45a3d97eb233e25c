#include "engine/audio/Audio.h"

#include "core/Log.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/app/FrameMoment.h"
#include "engine/audio/device/SoundOutput.h"
#include "engine/audio/mixer/Mixer.h"

namespace Engine {
namespace {

// Never destroyed, because some AudioPlayers live as long as the program. The audio device belongs to the function that
// KeepRunning() adds to each frame, and is closed when this function is destroyed.
Mixer* theMixer = nullptr;

void KeepRunning(Mixer& mixer)
{
    const auto advance = [output = std::make_shared<SoundOutput>(mixer)] {
        if (Clock::IsStepped())
            output->Step(SampleRate / Clock::TargetRate());
        else
            output->FollowRealTime(FrameMoment::Get());
    };
    Frame::Hook(FrameStep::Collect, Owner::Program(), advance, Frame::First);
}

} // namespace

bool Audio::IsStarted()
{
    return theMixer != nullptr;
}

Mixer& Audio::GetMixer()
{
    if (!theMixer) {
        theMixer = new Mixer;
        KeepRunning(*theMixer);
    }
    return *theMixer;
}

float Audio::CategoryVolume(int category)
{
    return GetMixer().CategoryVolume(category);
}

void Audio::SetCategoryVolume(int category, float volume)
{
    GetMixer().SetCategoryVolume(category, volume);
}

void Audio::AddBus(std::string_view name, const std::vector<BusEffectKind>& effects)
{
    GetMixer().AddBus(name, effects);
}

void Audio::SetEffectParameter(std::string_view bus, BusEffectKind effect, int index, float value)
{
    if (!GetMixer().SetEffectParameter(bus, effect, index, value))
        LOG_ERROR(
            "Parameter {1} of an effect cannot be set, because the bus {0} does not exist or does not have this effect",
            bus, index);
}

void Audio::SetEffectBypass(std::string_view bus, BusEffectKind effect, bool isBypassed)
{
    if (!GetMixer().SetEffectBypass(bus, effect, isBypassed))
        LOG_ERROR("An effect cannot be switched, because the bus {} does not exist or does not have it", bus);
}

std::int64_t Audio::HeardSamples()
{
    return GetMixer().HeardTime();
}

Spectrum Audio::MasterSpectrum()
{
    std::array<StereoSample, Spectrum::WindowSamples> window;
    const std::int64_t end = std::min(HeardSamples(), GetMixer().RenderedTime());
    GetMixer().ReadOutput(end - Spectrum::WindowSamples, window);
    return Spectrum::Of(window);
}

Subscription Audio::Capture(Owner* owner, std::function<void(CaptureBlock)> receiver)
{
    // The receiver may end its own subscription. Then it must not get the remaining blocks of the current frame.
    const auto subscription = std::make_shared<Subscription>();
    auto handOver = [subscription, receiver = std::move(receiver), next = GetMixer().RenderedTime()]() mutable {
        std::array<StereoSample, CaptureBlockSamples> block;
        const std::int64_t end = GetMixer().RenderedTime();
        while (next + CaptureBlockSamples <= end && subscription->IsActive()) {
            GetMixer().ReadOutput(std::exchange(next, next + CaptureBlockSamples), block);
            receiver(block);
        }
    };
    return *subscription = Frame::Hook(FrameStep::Collect, owner, std::move(handOver));
}

} // namespace Engine
