#include "engine/audio/mixer/Mixer.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

bool IsCategory(int category)
{
    return category >= 0 && category < SoundCategory::Count;
}

} // namespace

Mixer::Mixer()
{
    constexpr int MostAtOnce = 256;
    for (auto* voices : {&_voices, &_endedVoices, &_unneededVoices})
        voices->reserve(MostAtOnce);
    _categoryVolumes.fill(1);
    AddBus(BusName::Master, {});
    AddBus(BusName::MixEcho, std::array{BusEffectKind::Echo});
    AddBus(BusName::VoiceReverb, std::array{BusEffectKind::Reverb});
    // Songs are sent to this echo and also to the master bus. The undelayed sound is already on the master bus, so the
    // echo must not add it again.
    SetEffectParameter(BusName::MixEcho, BusEffectKind::Echo, 2, 0);
}

void Mixer::Render(std::span<StereoSample> output)
{
    const auto lock = Lock();
    for (std::size_t done = 0; done < output.size(); done += MixBlockSamples)
        RenderBlock(output.subspan(done, std::min<std::size_t>(MixBlockSamples, output.size() - done)));
}

void Mixer::RenderBlock(std::span<StereoSample> output)
{
    const auto count = static_cast<int>(output.size());

    // The measured loudness of each channel decays once per block, even if several voices of the channel are playing.
    const float kept = 1 - MixerChannel::MeterShare(static_cast<float>(count));
    for (auto voice = _voices.begin(); voice != _voices.end(); ++voice) {
        MixerChannel& channel = (*voice)->Channel();
        if (std::none_of(_voices.begin(), voice, [&](const auto& older) { return &older->Channel() == &channel; }))
            channel.MeanSquare = channel.MeanSquare * kept;
    }

    // A voice that has just ended stays for one more block, in which its last sample fades to zero. Then the voice is
    // moved to `_endedVoices`, or stays here until there is room in that list.
    std::erase_if(_voices, [&](const std::shared_ptr<MixerVoice>& voice) {
        const bool wasOver = voice->IsOver();
        voice->Render(_renderedTime, count, _categoryVolumes[voice->PlayedCue().Category]);
        if (!wasOver || _endedVoices.size() == _endedVoices.capacity())
            return false;
        _endedVoices.push_back(voice);
        return true;
    });

    std::ranges::fill(output, StereoSample{});
    for (const auto& bus : _buses)
        bus->Drain(output);
    for (StereoSample& sample : output) {
        sample = {std::clamp(sample.Left, -1.0f, 1.0f), std::clamp(sample.Right, -1.0f, 1.0f)};
        _remembered[_renderedTime++ % RememberedSamples] = sample;
    }
}

std::int64_t Mixer::RenderedTime() const
{
    const auto lock = Lock();
    return _renderedTime;
}

void Mixer::SetHeardTime(std::int64_t time)
{
    const std::int64_t rendered = RenderedTime();
    _heardTime = std::max(_heardTime, std::min(time, rendered + LongestLead));
    _heardLead = std::max<std::int64_t>(_heardTime - rendered, 0);
    FreeEndedVoices();
}

void Mixer::FreeEndedVoices()
{
    {
        const auto lock = Lock();
        std::swap(_endedVoices, _unneededVoices);
    }
    _unneededVoices.clear();
}

void Mixer::ReadOutput(std::int64_t time, std::span<StereoSample> samples) const
{
    const auto lock = Lock();
    const std::int64_t oldest = std::max<std::int64_t>(_renderedTime - RememberedSamples, 0);
    for (StereoSample& sample : samples) {
        sample = time >= oldest && time < _renderedTime ? _remembered[time % RememberedSamples] : StereoSample{};
        ++time;
    }
}

float Mixer::CategoryVolume(int category) const
{
    const auto lock = Lock();
    return IsCategory(category) ? _categoryVolumes[category] : 0;
}

void Mixer::SetCategoryVolume(int category, float volume)
{
    const auto lock = Lock();
    if (IsCategory(category))
        _categoryVolumes[category] = std::fmax(volume, 0.0f);
}

void Mixer::AddBus(std::string_view name, std::span<const BusEffectKind> effects)
{
    auto bus = std::make_unique<MixerBus>(std::string(name), effects);
    const auto lock = Lock();
    if (!FindBus(name))
        _buses.push_back(std::move(bus));
}

bool Mixer::SetEffectParameter(std::string_view bus, BusEffectKind effect, int index, float value)
{
    const auto lock = Lock();
    MixerBus* found = FindBus(bus);
    return found && found->SetParameter(effect, index, value);
}

bool Mixer::SetEffectBypass(std::string_view bus, BusEffectKind effect, bool isBypassed)
{
    const auto lock = Lock();
    MixerBus* found = FindBus(bus);
    return found && found->SetBypass(effect, isBypassed);
}

void Mixer::StopAllOf(const Cue& cue)
{
    const auto lock = Lock();
    for (const auto& voice : _voices)
        if (&voice->PlayedCue() == &cue)
            voice->Stop();
}

void Mixer::Add(std::shared_ptr<MixerVoice> voice)
{
    MixerChannel& channel = voice->Channel();
    if (std::ranges::none_of(_voices, [&](const auto& other) { return &other->Channel() == &channel; }))
        channel.MeanSquare = {};

    MakeRoom(VoicesPerPlayer, [&](const MixerVoice& other) { return &other.Channel() == &channel; });
    if (voice->UsesStretchPool())
        MakeRoom(StretchPoolVoices, &MixerVoice::UsesStretchPool);
    _voices.push_back(std::move(voice));
}

// Stops the oldest voices for which `competes` is true, until fewer than `limit` of them are left. So there is room for
// a new one.
void Mixer::MakeRoom(int limit, const std::function<bool(const MixerVoice&)>& competes)
{
    int taken = 0;
    for (auto voice = _voices.rbegin(); voice != _voices.rend(); ++voice)
        if (!(*voice)->IsOver() && competes(**voice) && ++taken >= limit)
            (*voice)->Stop();
}

MixerBus* Mixer::FindBus(std::string_view name)
{
    const auto bus = std::ranges::find(_buses, name, &MixerBus::Name);
    return bus == _buses.end() ? nullptr : bus->get();
}

} // namespace Engine
