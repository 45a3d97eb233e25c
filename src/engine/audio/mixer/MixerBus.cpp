#include "engine/audio/mixer/MixerBus.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// How many samples a bus must be silent before it is skipped. An echo may pause for as long as its delay, so this is a
// little longer than the longest delay.
constexpr int SilenceBeforeSleep = BusEffect::LongestDelayMs * SamplesPerMs + MixBlockSamples;

bool IsAudible(StereoSample sample)
{
    return std::abs(sample.Left) + std::abs(sample.Right) > 1e-5f;
}

} // namespace

MixerBus::MixerBus(std::string name, std::span<const BusEffectKind> effects) : _name(std::move(name))
{
    for (const BusEffectKind kind : effects)
        _slots.push_back({kind, BusEffect::Create(kind), kind == BusEffectKind::Roll});
}

bool MixerBus::SetParameter(BusEffectKind kind, int index, float value)
{
    Slot* slot = Find(kind);
    if (slot && std::isfinite(value))
        slot->Effect->SetParameter(index, value);
    return slot != nullptr;
}

bool MixerBus::SetBypass(BusEffectKind kind, bool isBypassed)
{
    Slot* slot = Find(kind);
    if (!slot)
        return false;
    slot->IsBypassed = isBypassed;
    slot->Effect->Restart();
    return true;
}

void MixerBus::Add(std::span<const StereoSample> samples, float firstLevel, float lastLevel)
{
    const float step = (lastLevel - firstLevel) / static_cast<float>(samples.size());
    for (std::size_t i = 0; i < samples.size(); ++i)
        _block[i] += samples[i] * (firstLevel + step * static_cast<float>(i + 1));
    _samplesUntilSleep = SilenceBeforeSleep;
}

void MixerBus::Drain(std::span<StereoSample> output)
{
    if (_samplesUntilSleep <= 0)
        return;

    const auto block = std::span(_block).first(output.size());
    for (Slot& slot : _slots)
        if (!slot.IsBypassed)
            slot.Effect->Process(block);
    for (std::size_t i = 0; i < block.size(); ++i)
        output[i] += block[i];

    _samplesUntilSleep =
        std::ranges::any_of(block, IsAudible) ? SilenceBeforeSleep : _samplesUntilSleep - std::ssize(block);
    std::ranges::fill(block, StereoSample{});
}

MixerBus::Slot* MixerBus::Find(BusEffectKind kind)
{
    const auto slot = std::ranges::find(_slots, kind, &Slot::Kind);
    return slot == _slots.end() ? nullptr : &*slot;
}

} // namespace Engine
