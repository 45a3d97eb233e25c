#pragma once

#include "engine/audio/VoiceParameters.h"
#include "engine/audio/mixer/MixerBus.h"
#include "engine/audio/mixer/TimeStretcher.h"
#include "engine/audio/mixer/TwoPoleFilter.h"

#include <vector>

namespace Engine {

// What all voices of one AudioPlayer share.
struct MixerChannel {
    float Volume = 1;
    bool IsPaused = false;
    // The mean square of what the AudioPlayer has played in the last few hundredths of a second, before the category's
    // volume is applied.
    StereoSample MeanSquare;

    // The weight, from 0 to 1, that a new block with this number of samples gets in `MeanSquare`.
    static float MeterShare(float samples);
};

// One sound that the mixer plays. It may be used only under the mixer's lock. Render() allocates no memory, because the
// audio device's thread must not wait for the heap.
class MixerVoice {
public:
    enum class State { Waiting, Playing, Ended, Stopped };

    struct Start {
        std::shared_ptr<MixerChannel> Channel;
        std::int64_t Sample = 0;
        bool Loops = false;
        bool UsesStretchPool = false;
        int FadeInSamples = 0;
    };

    MixerVoice(std::shared_ptr<const Cue> cue, Start start);

    const Cue& PlayedCue() const { return *_cue; }
    MixerChannel& Channel() const { return *_channel; }
    bool UsesStretchPool() const { return _usesStretchPool; }
    State GetState() const { return _state; }
    bool IsOver() const { return _state == State::Ended || _state == State::Stopped; }
    bool IsPaused() const { return _isPaused || _channel->IsPaused; }

    // If `parameters` send the sound to a bus that is not in `buses`, this bus is ignored.
    void Apply(const VoiceParameters& parameters, std::span<const std::unique_ptr<MixerBus>> buses);
    void Pause(bool isPaused) { _isPaused = isPaused; }
    void Stop(int fadeOutSamples = 0);

    // Renders the block that begins at the mixer's time `now`, and mixes it into the buses.
    void Render(std::int64_t now, int count, float categoryVolume);
    // Returns the position in the cue that is heard at the mixer's time `time`. Empty before the first sound.
    //
    // If `time` has not been rendered yet, returns the position at the end of the rendered sound. To get an estimate
    // from the pace of the last block instead, pass as `lead` how many samples `time` is ahead of the rendered sound.
    std::optional<double> PositionAt(std::int64_t time, std::int64_t lead = 0) const;

private:
    struct Send {
        MixerBus* Bus;
        float Level;
        float LastLevel;
    };

    struct RenderedBlock {
        std::int64_t Time;
        int Count;
        double FirstPosition;
        double LastPosition;
    };

    void Produce(std::int64_t now, std::span<StereoSample> block);
    void Remember(const RenderedBlock& block);
    void ApplyHighPass(std::span<StereoSample> block);
    void ApplyGain(std::span<StereoSample> block);
    void RingOut(std::span<StereoSample> block);

    std::shared_ptr<const Cue> _cue;
    std::shared_ptr<MixerChannel> _channel;
    bool _usesStretchPool;
    TimeStretcher _source;
    State _state = State::Waiting;
    bool _isPaused = false;

    std::optional<TwoPoleFilter> _highPass;
    bool _isHighPassOn = false;
    float _highPassShare = 0;
    StereoSample _panGains{1, 1};
    std::vector<Send> _sends;
    float _fade;     // 0 silent, 1 full
    float _fadeStep; // change of `_fade` per sample
    float _lastGain = 0;
    StereoSample _lastSample;
    std::int64_t _firstSoundTime = 0;
    // The constructor reserves the full capacity. The device's thread adds to this list, and must not allocate memory.
    std::vector<RenderedBlock> _history;
};

} // namespace Engine
