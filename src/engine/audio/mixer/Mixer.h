#pragma once

#include "engine/audio/mixer/MixerVoice.h"

#include <mutex>

namespace Engine {

// Mixes voices into the final output. It knows neither an audio device nor a clock: whatever needs samples calls
// Render(), on any thread. All times here are numbers of samples since the first one that was rendered.
class Mixer {
public:
    static constexpr int StretchPoolVoices = 3;
    static constexpr int VoicesPerPlayer = 32;
    // How many of the latest output samples ReadOutput() can return.
    static constexpr int RememberedSamples = 1 << 16;

    Mixer();

    void Render(std::span<StereoSample> output);
    std::int64_t RenderedTime() const;

    // The most by which HeardTime() may get ahead of RenderedTime(). HeardTime() is only an estimate. When a device
    // requests its next samples a little late, the estimate goes on, so that the positions of songs advance evenly.
    static constexpr std::int64_t LongestLead = 20 * SamplesPerMs;

    // The time of the sample that is heard at this moment. All positions are calculated from it. It never goes back.
    std::int64_t HeardTime() const { return _heardTime; }
    // How far HeardTime() was ahead of RenderedTime() when SetHeardTime() was last called. This is usually 0, but
    // HeardTime() is an estimate and can be too high, see `LongestLead`.
    std::int64_t HeardLead() const { return _heardLead; }
    // Call this once per frame. It also frees the voices that have ended.
    void SetHeardTime(std::int64_t time);

    // Copies the output from `time` on. Samples that are not rendered yet, or no longer stored, are silence.
    void ReadOutput(std::int64_t time, std::span<StereoSample> samples) const;

    float CategoryVolume(int category) const;
    void SetCategoryVolume(int category, float volume);

    // Does nothing if there is already a bus of that name.
    void AddBus(std::string_view name, std::span<const BusEffectKind> effects);
    // SetEffectParameter() and SetEffectBypass() return false when there is no such bus, or no such effect on the bus.
    bool SetEffectParameter(std::string_view bus, BusEffectKind effect, int index, float value);
    bool SetEffectBypass(std::string_view bus, BusEffectKind effect, bool isBypassed);

    void StopAllOf(const Cue& cue);

    // Hold this lock while you use a MixerVoice, MixerChannel or MixerBus, or call one of the three functions below.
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
    // The audio device's thread must not wait for the heap, so it never frees a voice. It only moves voices that have
    // ended to `_endedVoices`, whose capacity never changes. Once a frame, the main thread swaps this list with
    // `_unneededVoices`, and frees the voices there.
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
