#pragma once

#include "engine/audio/mixer/MixerVoice.h"

#include <mutex>

namespace Engine {

// Turns voices into the samples of the output. It knows neither device nor clock: whoever needs samples calls
// `Render`, from any thread, and its time is the number of samples rendered.
class Mixer {
public:
    static constexpr int StretchPoolVoices = 3;
    static constexpr int VoicesPerPlayer = 32;
    // How much of the latest output can still be read.
    static constexpr int RememberedSamples = 1 << 16;

    Mixer();

    void Render(std::span<StereoSample> output);
    std::int64_t RenderedTime() const;

    // A device that asks for its next samples a little late must not make the songs' positions stumble. So the time
    // that is heard may run ahead of the mix by this much.
    static constexpr std::int64_t LongestLead = 20 * SamplesPerMs;

    // The time that reaches the ear now, by which all positions are told. It never goes back. Setting it, once per
    // frame, also frees what has ended since.
    std::int64_t HeardTime() const { return _heardTime; }
    // By how much it was ahead of the mix when it was set.
    std::int64_t HeardLead() const { return _heardLead; }
    void SetHeardTime(std::int64_t time);

    // The output from `time` on. What has not been rendered, or is no longer remembered, is silence.
    void ReadOutput(std::int64_t time, std::span<StereoSample> samples) const;

    float CategoryVolume(int category) const;
    void SetCategoryVolume(int category, float volume);

    // A bus of that name that is already there stays as it is.
    void AddBus(std::string_view name, std::span<const BusEffectKind> effects);
    // False when there is no such bus, or no such effect on it.
    bool SetEffectParameter(std::string_view bus, BusEffectKind effect, int index, float value);
    bool SetEffectBypass(std::string_view bus, BusEffectKind effect, bool isBypassed);

    void StopAllOf(const Cue& cue);

    // Voices and channels, and the three calls below, may be used only while holding this.
    [[nodiscard]] std::unique_lock<std::mutex> Lock() const { return std::unique_lock(_mutex); }
    void Add(std::shared_ptr<MixerVoice> voice);
    std::span<const std::shared_ptr<MixerVoice>> Voices() const { return _voices; }
    std::span<const std::unique_ptr<MixerBus>> Buses() const { return _buses; }

private:
    void RenderBlock(std::span<StereoSample> output);
    void FreeEndedVoices();
    void MakeRoom(int limit, const std::function<bool(const MixerVoice&)>& competes);
    MixerBus* FindBus(std::string_view name);

    mutable std::mutex _mutex;
    std::vector<std::shared_ptr<MixerVoice>> _voices; // oldest first
    // The device must not wait for the heap. So it only lays aside the voices that have ended, in one list of a fixed
    // size, which is exchanged for the other to be emptied.
    std::vector<std::shared_ptr<MixerVoice>> _endedVoices;
    std::vector<std::shared_ptr<MixerVoice>> _unneededVoices;
    std::vector<std::unique_ptr<MixerBus>> _buses;
    std::array<float, SoundCategory::Count> _categoryVolumes;
    std::vector<StereoSample> _remembered = std::vector<StereoSample>(RememberedSamples);
    std::int64_t _renderedTime = 0;
    std::int64_t _heardTime = 0;
    std::int64_t _heardLead = 0;
};

} // namespace Engine
